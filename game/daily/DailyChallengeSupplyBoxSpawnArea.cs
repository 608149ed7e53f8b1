namespace Drossen;

/// Supply boxes land within its radius.
public sealed class DailyChallengeSupplyBoxSpawnArea : Component
{
    internal float _radius = 10;

    public float Radius => _radius;
}
