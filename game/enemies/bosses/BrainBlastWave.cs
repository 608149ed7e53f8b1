namespace Drossen;

/// <summary>The brain's explosion when a new phase begins.</summary>
public sealed class BrainBlastWave : BlastWave
{
    public const string NAME = "BrainBlastWave";
}
