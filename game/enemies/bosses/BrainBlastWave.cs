namespace Drossen;

/// The brain's explosion when a new phase begins.
public sealed class BrainBlastWave : BlastWave
{
    public const string NAME = "BrainBlastWave";
}
