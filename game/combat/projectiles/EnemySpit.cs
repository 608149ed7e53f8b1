namespace Drossen;

/// <summary>Spat by enemies; each template sets its speed. It flies through other enemies.</summary>
public sealed class EnemySpit : FlyingProjectile
{
    private const float AUTO_DESTROY_DELAY = 3, ENEMIES_SPEED_MULTIPLIER = 0.75f;

    internal float _fullSpeed = 30;
    private int _damageDealt;

    protected override float Life => AUTO_DESTROY_DELAY;

    /// <summary>Fires `count` of them at once, each turned by `step` degrees from the one before: a fan or a ring.</summary>
    /// <param name="kind">The template: "SpiderSaliva" and its like.</param>
    /// <param name="maxRandomness">Degrees to either side.</param>
    public static void Spray(IShooter owner, string kind, int damage, float firstAngle, float step, int count, float maxRandomness = 0)
    {
        for (int i = 0; i < count; i++)
            ProjectilesPool.Instance.GetFromPool<EnemySpit>(kind)?.Init(owner, firstAngle + i * step, maxRandomness, damage);
    }

    public void Init(IShooter owner, float customAngle, float maxRandomness, int damageDealt)
    {
        _damageDealt = damageDealt;
        Launch(owner, customAngle + Rng.Range(-maxRandomness, maxRandomness), _fullSpeed);
        _speed = _ownerLayer == Layers.Number("Enemies") ? _fullSpeed * ENEMIES_SPEED_MULTIPLIER : _fullSpeed;
    }

    protected override void OnMeet(Collider collider)
    {
        int layer = collider.Object.Layer;
        if (IsStoppedBy(collider))
            CreateDebris(collider);
        else if (CollidingWithKillable(layer) && layer != _ownerLayer)
            Damage(collider, _damageDealt, 0);
        else
            return;
        Return();
    }
}
