namespace Drossen;

/// What a brain would do that loses its temper.
public sealed class BrainBlastWave : BlastWave
{
    public const string NAME = "BrainBlastWave";
}
