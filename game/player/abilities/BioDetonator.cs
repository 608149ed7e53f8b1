namespace Drossen;

/// <summary>Who dies near the volunteer explodes.</summary>
public sealed class BioDetonator() : FieldAbility("RadialIndicator", RADIUS, CHECK_INTERVAL, INDICATOR_ROTATION_SPEED, DURATION, COOLDOWN_TIME)
{
    private const float DURATION = 10, COOLDOWN_TIME = 50, RADIUS = 25, CHECK_INTERVAL = 0.25f, INDICATOR_ROTATION_SPEED = 20;
    private const float EXPLOSION_RADIUS = 9;
    private const int DAMAGE_DEALT = 75;

    /// <summary>Where each was last seen alive: the dead fall away from there.</summary>
    private readonly Dictionary<IKillable, Vector3> _enemiesInRange = [];

    protected override void StartEffect()
    {
        SfxManager.Instance.Play(_audioSource, "Abilities/generic-activation", volume: 2);
        base.StartEffect();
    }

    /// <summary>Finds enemies that have died since the last check, and lets them explode.</summary>
    protected override void BeginCheck()
    {
        foreach (var (enemy, place) in _enemiesInRange)
            if (IsAlive(enemy) && enemy.Life <= 0)
                MiscPool.Instance.GetFromPool<Explosion>("Explosion")?.Init(place, Object, DAMAGE_DEALT, EXPLOSION_RADIUS, false);
        _enemiesInRange.Clear();
    }

    protected override void Touch(IKillable victim)
    {
        if (victim.Life > 0)
            _enemiesInRange.TryAdd(victim, victim.Object.Transform.Position);
    }

    protected override void EndEffect()
    {
        base.EndEffect();
        _enemiesInRange.Clear();
    }
}
