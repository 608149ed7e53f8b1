namespace Drossen;

/// The one blast of everything that explodes: it hurts its owner too.
public sealed class Explosion : Component
{
    private const float
        HEIGHT_FROM_GROUND = 1, EYE_HEIGHT = 3, DRAWN_RADIUS = 12, CHAIN_DELAY = 0.1f,
        CHARACTERS_FORCE_MULTIPLIER = 50, ENVIRONMENT_FORCE_MULTIPLIER = 100, MAX_EXPLOSION_FORCE = 50000;

    internal ParticleSystem _smokePS = null!;
    internal AudioSource _audioSource = null!;

    private readonly List<Collider> _victims = [];

    /// What is left of it there: all at its centre, nothing at its radius.
    internal static int DamageAt(Vector3 place, float maxDamage, Vector3 origin, float radius) =>
        (int)(Math.Max((radius - Vector3.Distance(origin, place)) / radius, 0) * maxDamage);

    /// <param name="stopsAtWalls">Whoever stands behind one is safe.</param>
    public void Init(Vector3 position, SceneObject owner, int maxDamage, float radius, bool contributeToAccuracy, bool stopsAtWalls = false)
    {
        Transform.Position = position with { Y = HEIGHT_FROM_GROUND };
        Transform.LocalScale = new(radius / DRAWN_RADIUS);
        _smokePS.Play();
        SfxManager.Instance.PlayOneShot(_audioSource, "explosion" + Rng.Range(0, 2));
        Run(AutoDestroy());
        HitAll(owner, maxDamage, radius, stopsAtWalls);
        if (MiscPool.Instance.GetFromPool<RadialDebris>("RadialDebris") is { } debris)
        {
            debris.Transform.Position = Transform.Position;
            debris.Init(0.5f, 5);
        }
        EventManager.OnShakeRequest.Dispatch(0.5f, 2);
        if (!contributeToAccuracy)
            return;
        PlayerStats.CountOptimalDamage(maxDamage);
    }

    /// One blast may set off another within its own pass.
    private void HitAll(SceneObject owner, int maxDamage, float radius, bool stopsAtWalls)
    {
        var place = Transform.Position;
        float chainDelay = 0;
        Physics.OverlapSphere(place, radius, Layers.All, _victims);
        foreach (var collider in _victims)
        {
            var o = collider.Object;
            if (o.Layer == Layers.Number("Environment"))
                o.Get<Body>()?.PushFrom(place, Math.Min(maxDamage * ENVIRONMENT_FORCE_MULTIPLIER, MAX_EXPLOSION_FORCE), radius);
            if (o.Get<IKillable>() is not { } victim || stopsAtWalls && IsSheltered(place, o))
                continue;
            if (o.Get<IExplosive>() is { } explosive)
                explosive.explodeDelay = chainDelay += CHAIN_DELAY;
            float damage = o.Layer == Layers.Number("Player") ? maxDamage : maxDamage * 2;
            victim.HitByExplosion(damage, Math.Min(damage * CHARACTERS_FORCE_MULTIPLIER, MAX_EXPLOSION_FORCE), place, radius);
            if (o == owner && victim is ShootingEnemyWithWeapon { _weaponId: "RocketLauncher" })
                Run(CheckIfOwnerSelfKilled(victim));
        }
    }

    /// Something else than itself stands before it.
    internal static bool IsSheltered(Vector3 origin, SceneObject victim)
    {
        Vector3 from = origin with { Y = EYE_HEIGHT }, to = victim.Transform.Position with { Y = EYE_HEIGHT };
        return Physics.Ray(from, Misc.Direction(from, to), Vector3.Distance(from, to), Layers.Mask("Environment"), out var wall) && wall.Collider.Object != victim;
    }

    private static IEnumerator<Wait> CheckIfOwnerSelfKilled(IKillable victim)
    {
        yield return Wait.Frame;
        if (victim.life <= 0)
            SteamAchievementsManager.Instance.UnlockAchievement(SteamAchievementsManager.Ach_RocketSelfKill);
    }

    private IEnumerator<Wait> AutoDestroy()
    {
        yield return Wait.Seconds(_smokePS.Duration);
        MiscPool.Instance.AddToPool(Object);
    }
}
