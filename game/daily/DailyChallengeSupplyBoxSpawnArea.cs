namespace Drossen;

/// <summary>Supply boxes land within its radius.</summary>
public sealed class DailyChallengeSupplyBoxSpawnArea : Component
{
    internal float _radius = 10;

    public float Radius => _radius;
}
