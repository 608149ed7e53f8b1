/*
 * The owner's weapon starts and stops the jet, and two paths lead to Burn: particles that hit
 * something, and a sphere check close to the owner, repeated at a fixed rate while the jet runs.
 * Burn deals the contact damage and hands the victim to _enemyBurningPS, which goes on hurting it
 * by itself and reports back through OnBurn, so that both kinds of damage reach the same
 * statistic. Init must come before StartExecution, because aiming needs the owner.
 */
namespace Drossen;

/// <summary>Flames that hurt at each touch and leave their victims burning.</summary>
public sealed class FlamethrowerJet : Component
{
    private const float CLOSEST_SPHERE_RADIUS = 1, CONTACTS_PER_SECOND = 60, RECIPE_DRAG = 0.075f;

    internal ParticleSystem _particles = null!;
    private readonly List<Collider> _closestColliders = [];
    private FlamethrowerEnemyBurningPS _enemyBurningPS = null!;
    private IShooter _owner = null!;
    private int _damagePerFrame, _layerMask;
    /// <summary>
    /// The fraction of a contact carried over to the next frame; below 1 after each pass of the
    /// loop.
    /// </summary>
    private float _contactsOwed;
    private Spread _speed;

    private bool _executing;

    private bool IsPlayers => _owner.Object.Layer == Layers.Number("Player");

    protected override void OnCreate()
    {
        // Kept unscaled, so that calling Init again doesn't multiply the speed twice.
        _speed = _particles.Speed;
        _particles.OnHit += o => Burn(o.GetAbove<IKillable>());
        _enemyBurningPS = Templates.Create<FlamethrowerEnemyBurningPS>("Objects/WeaponsExtra/FlamethrowerEnemyBurningPS")!;
        _enemyBurningPS.OnBurn.Add(CountFireDamage);
    }

    /// <param name="burningInterval">Seconds between burns.</param>
    /// <param name="limitVelocityDrag">Less carries the flames further.</param>
    public void Init(IShooter owner, int damagePerFrame, int maxBurningTimes, float burningInterval, float limitVelocityDrag)
    {
        (_owner, _damagePerFrame) = (owner, damagePerFrame);
        // Only a jet that isn't the player's can hit the player.
        _layerMask = Layers.Mask("Enemies", "Environment", "FloorRoof", "Destructible", "CollidingWithFloor") | (IsPlayers ? 0 : Layers.Mask("Player"));
        _particles.CollidesWith = _layerMask;
        // A drag of 0.075 leaves the speed as it is; a quarter of that, 0.01875, doubles it.
        _particles.Speed = _speed * MathF.Sqrt(RECIPE_DRAG / limitVelocityDrag);
        _enemyBurningPS.Init(owner.Object, damagePerFrame * 2, maxBurningTimes, burningInterval);
    }

    public void StartExecution()
    {
        _executing = true;
        Aim();
        _particles.Play();
    }

    /// <summary>Sends no more flames; those in the air fly on.</summary>
    public void StopExecution()
    {
        _executing = false;
        _particles.Stop();
    }

    protected override void OnFrame()
    {
        if (!_executing || Time.Delta == 0)
            return;
        Aim();
        // Keeps the damage independent of the frame rate: a frame of 0.04 s owes 2.4 contacts, so
        // two happen now and 0.4 waits.
        for (_contactsOwed += Time.Delta * CONTACTS_PER_SECOND; _contactsOwed >= 1; _contactsOwed--)
        {
            BurnClosest();
            if (IsPlayers)
                PlayerStats.CountOptimalDamage(_damagePerFrame);
        }
    }

    private void Aim()
    {
        Transform.Position = Walls.Muzzle(_owner, _owner.ShootStartPoint.Position.Y);
        Transform.Rotation = Angle.Rotation(new(0, _owner.Heading, 0));
    }

    /// <summary>Burns enemies between the owner and the muzzle: the particles start in front of them and would miss.</summary>
    private void BurnClosest()
    {
        Vector3 from = _owner.Object.Transform.Position, to = Transform.Position with { Y = from.Y };
        // The sphere is centred halfway and reaches 1 beyond both ends: with the muzzle 4 away,
        // its radius is 3.
        Physics.OverlapSphere((from + to) / 2, CLOSEST_SPHERE_RADIUS + Vector3.Distance(from, to) / 2, _layerMask, _closestColliders);
        foreach (var collider in _closestColliders)
            if (!Walls.Shelter(collider.Object, from))
                Burn(collider.Object.Get<IKillable>());
    }

    private void Burn(IKillable? victim)
    {
        // Walls and other things without an IKillable end here, and so does the owner, who stands
        // inside the sphere.
        if (victim == null || victim.Object == _owner.Object)
            return;
        victim.Take(new(_damagePerFrame, _owner.Object.Transform.Position, Kind: BlowKind.Burn, CountsForAccuracy: true, By: _owner.Object));
        CountFireDamage(_damagePerFrame);
        _enemyBurningPS.Ignite(victim);
    }

    private static void CountFireDamage(int damage) => SteamAchievementsManager.Instance.IncreaseStat(SteamAchievementsManager.Stat_FireDamage, damage);

    /// <summary>
    /// The burning effect is an object of its own and has to be destroyed along with the jet.
    /// </summary>
    protected override void OnDestroy() => _enemyBurningPS.Object.Destroy();
}
