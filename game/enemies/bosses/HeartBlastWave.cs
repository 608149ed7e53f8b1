namespace Drossen;

/// The large explosion that the heart charges in its last phase.
public sealed class HeartBlastWave : BlastWave
{
    public const string NAME = "HeartBlastWave";
}
