/*
 * OnMeet never calls Return, so the flight ends when the base class has used up Life. On the way
 * OnMeet gathers the victims, and a delayed routine counts the dead among them for an achievement.
 * Init must clear what the last flight left behind, since the object is pooled.
 */
namespace Drossen;

/// <summary>Flies on through walls and victims until its time is up.</summary>
public sealed class RailgunBullet : FlyingProjectile
{
    /// <summary>
    /// At 250 for one second it reaches about 250 units, or half of that when an enemy fires.
    /// </summary>
    private const float AUTO_DESTROY_DELAY = 1, SPEED = 250, SMALL = 0.4f, COUNT_DELAY = 0.5f;
    private const int ACHIEVEMENT_ENEMIES_IN_A_ROW = 4;

    internal ParticleSystem _trail = null!;

    private readonly List<IKillable> _enemiesHits = [];
    private int _damageDealt;
    private float _bulletForce;
    private BlowKind _kind;
    private Routine? _checkVictimsInARow;

    protected override float Life => AUTO_DESTROY_DELAY;

    public void Init(IShooter owner, int damageDealt, float maxRandomness, float bulletForce, BlowKind kind = BlowKind.Plain, bool smaller = false)
    {
        (_damageDealt, _bulletForce, _kind) = (damageDealt, bulletForce, kind);
        Launch(owner, owner.Heading + Rng.Range(-maxRandomness, maxRandomness), SPEED);
        // Otherwise victims of an earlier flight would count toward this one's achievement.
        _enemiesHits.Clear();
        _trail.Transform.LocalScale = new(smaller ? SMALL : 1);
        _trail.Play();
    }

    protected override void OnMeet(Collider collider)
    {
        if (IsStoppedBy(collider))
        {
            Whistle();
            CreateDebris(collider);
        }
        else if (MayDamage(collider) && Damage(collider, (int)(_damageDealt * BulletsDamageIncreaser.MultiplierValue), _bulletForce, _kind) is { } victim and not PlayerMain)
        {
            // The condition above has already dealt the damage. The player is hurt by it as well,
            // but then fails its last test, so he neither bleeds nor counts.
            DrawBlood(victim);
            _enemiesHits.Add(victim);
            // Each hit starts the wait anew, so the count comes half a second after the last
            // victim, not once for each.
            Stop(_checkVictimsInARow);
            _checkVictimsInARow = Run(CheckVictimsInARow());
        }
    }

    private IEnumerator<Wait> CheckVictimsInARow()
    {
        yield return Wait.Seconds(COUNT_DELAY);
        if (_enemiesHits.Count(victim => victim.Life <= 0) >= ACHIEVEMENT_ENEMIES_IN_A_ROW)
            SteamAchievementsManager.Instance.UnlockAchievement(SteamAchievementsManager.Ach_XRay);
    }

    protected override void OnDisable()
    {
        // The base class forgets the colliders it has met; without that the next flight would pass
        // through them.
        base.OnDisable();
        _trail.Stop();
    }
}
