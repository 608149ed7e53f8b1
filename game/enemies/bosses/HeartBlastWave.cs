namespace Drossen;

/// <summary>The large explosion that the heart charges in its last phase.</summary>
public sealed class HeartBlastWave : BlastWave
{
    public const string NAME = "HeartBlastWave";
}
