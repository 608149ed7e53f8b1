namespace Drossen;

/// What a heart can do that has held its breath for three seconds.
public sealed class HeartBlastWave : BlastWave
{
    public const string NAME = "HeartBlastWave";
}
