namespace Drossen;

/// <summary>Blinks and ticks, and explodes near the player or when it is killed. The explosion hurts other enemies too.</summary>
public sealed class KamikazeDrossen : AbstractSelfDestroyingEnemy
{
    private const float BLINK_INTERVAL = 0.35f, TRIGGERED_BLINK_INTERVAL = 0.09f;
    private const int GIBS = 5, GIBS_FORCE = 5;

    internal int _attackDamage;
    internal float _attackRadius;
    internal Light _light = null!;
    /// <summary>The reach of its explosion on the floor, shown while the countdown runs: in a crowd its quicker blinking is missed.</summary>
    internal SceneObject _ring = null!;

    protected override bool Gathers => true;
    protected override float AutoExplodeDuration => 1.5f;

    protected override void OnEnable()
    {
        base.OnEnable();
        _ring.Active = false;
        Run(Blink());
    }

    protected override void Attack()
    {
        base.Attack();
        _ring.Active = true;
    }

    private IEnumerator<Wait> Blink()
    {
        while (true)
        {
            _light.Enabled = !_light.Enabled;
            _skin.Glow(_light.Enabled);
            if (_light.Enabled)
                Play("Enemies/kamikaze-drossen-tick");
            yield return Wait.Seconds(Attacking ? TRIGGERED_BLINK_INTERVAL : BLINK_INTERVAL);
        }
    }

    protected override void OnDeath()
    {
        base.OnDeath();
        _ring.Active = false;
        CreateGibs(Misc.Direction(Player.Transform.Position, Transform.Position), GIBS, GIBS_FORCE);
        MiscPool.Instance.GetFromPool<Explosion>("Explosion")?.Init(Transform.Position, Object, _attackDamage, _attackRadius, contributeToAccuracy: false, stopsAtWalls: true, isAnnounced: true);
    }
}
