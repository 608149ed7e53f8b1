/*
 * Keeps a firearm aimed at the player, fires it in bursts and drops ammunition when it dies.
 * OnCreate builds the weapon and gives it this enemy as its shooter. Each frame Live moves the
 * aim, tests distance and sight, starts the Attack coroutine when it may shoot, and decides
 * whether to stand or walk on. Attacking covers the warning, the burst and the rest after it, so
 * bursts never overlap. The trigger can also be released from outside the coroutine, by the end of
 * the game or by death.
 */
namespace Drossen;

/// <summary>An enemy with one of the player's firearms. A line that gets narrower warns of each burst.</summary>
public sealed class ShootingEnemyWithWeapon : AbstractEnemy, IShooter
{
    private const float LINE_WIDTH = 0.2f, WIDE_LINE = 4, SIGHT_WIDTH = 0.25f, PLAYER_WIDTH = 2, TURN_INTERVAL = 5 / 60f, DEAD_TENTACLES_SPEED = 0.2f, AMMO_DROP_DISTANCE = 2;

    /// <summary>Class of the weapon, its record and its model.</summary>
    internal string _weaponId = "";
    internal SceneObject _weaponContainer = null!;
    internal Line _shootingLr = null!;
    internal float _maxShootingDistance = 20, _acquiringTargetDuration = 0.35f, _averagePullTriggerDuration = 0.5f, _shootingCooldownDuration = 0.5f, _findingPlayerSpeedWhileShooting = 5;
    internal bool _dontRotateBody, _keepFollowingPlayerWhileShooting, _useAlternateWalking;
    internal int _minAmmoDrop, _maxAmmoDrop;
    internal Animator? _tentaclesAnimator;

    private IWeapon _weapon = null!;
    private float _originalFindingPlayerSpeed, _standOff, _angle;
    /// <summary>
    /// Where the player was in the previous frame; Aim uses it during an attack.
    /// </summary>
    private Vector3 _lastStoredPlayerHitPointPosition;
    private Countdown _turned;
    private bool _isResting;

    public Transform ShootStartPoint { get; private set; } = null!;
    /// <summary>
    /// The angle last taken by TakeAim, which can differ from the rotation of the body.
    /// </summary>
    public override float Heading => _angle;
    public Vector3 AimingDirection { get; private set; }
    public bool IsAnnounced => StrikesHard;

    private static Vector3 HitPoint => Player.HitPoint.Position;
    /// <summary>
    /// Turrets and the player's shield don't block its view in HasInLine.
    /// </summary>
    private static int SeenLayers => Layers.Seen & ~Layers.Mask("Turrets", "PlayerShield");

    protected override void OnCreate()
    {
        base.OnCreate();
        // The values set up in the scene are kept here, because both change during play.
        _shootingLr.StartWidth = LINE_WIDTH;
        (_originalFindingPlayerSpeed, _standOff) = (_findingPlayerSpeed, _agent.StoppingDistance);
        var model = Templates.Create<PlayerWeaponModel>("Objects/WeaponsCarried/" + _weaponId, _weaponContainer)!;
        model.Get<Renderer>()!.Mark = ClassMark.Enemy;
        // Set before Init, which receives this enemy as the shooter.
        ShootStartPoint = model.ShootStartPoint;
        _weapon = Registry<IWeapon>.Attach(Object, _weaponId)!;
        _weapon.Init(this, ammo: -1, isPlayerPrimaryWeapon: false);
        _weapon.OnShoot.Add(model.ShootSparks.Play);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        // Death can cut a burst short before it puts the speed back.
        _findingPlayerSpeed = _originalFindingPlayerSpeed;
        _shootingLr.Enabled = _isResting = false;
        _animator.Set("alternateWalking", _useAlternateWalking);
        if (_tentaclesAnimator != null)
            _tentaclesAnimator.Speed = 1;
    }

    protected internal override void Step() => Tread("Enemies/shooting-drossen-step", 3);

    public override void Activate()
    {
        base.Activate();
        Play("Enemies/shooting-drossen-scream");
    }

    protected override void Live()
    {
        base.Live();
        Aim();
        // The aim is still moved without the agent, but no burst is begun and no standing is
        // decided.
        if (!_agent.Enabled)
            return;
        float distance = DistanceFromPlayer() - PLAYER_WIDTH;
        // It shoots only while it is visible, so that the player can shoot back.
        bool mayShoot = CanGetDamage && distance <= _maxShootingDistance && HasInLine();
        if (mayShoot && !Attacking)
            Run(Attack());
        // Standing needs a clear shot as well as nearness. The distance is already less
        // PLAYER_WIDTH, so it stops up to 2 units farther out than _standOff.
        StandsStill = mayShoot && distance <= _standOff && !(IsNightmare && _isResting);        // on nightmare it comes nearer after each burst
        _agent.StoppingDistance = StandsStill ? _standOff : 0;        // walk on until nothing is in the way
    }

    /// <summary>Nothing stands between them.</summary>
    private bool HasInLine()
    {
        // Cast from the height at which projectiles fly, so that low things in the way count only
        // if they reach the thin sphere.
        var from = Transform.Position + new Vector3(0, GameData.PROJECTILES_HEIGHT_FROM_GROUND, 0);
        // The first thing met must be the player; hitting nothing at all counts as no view.
        return Physics.SphereCast(from, SIGHT_WIDTH, _direction, _maxShootingDistance, SeenLayers, out var hit) && hit.Collider.Object.Layer == Player.Object.Layer;
    }

    /// <summary>During a burst the aim follows the player slowly, so that it misses him while he runs.</summary>
    private void Aim()
    {
        var muzzle = ShootStartPoint.Position;
        // Outside an attack it closes a part of the gap per frame: at speed 5 and 60 frames a
        // second, 0.075. In an attack it keeps 0.9 of the old aim per sixtieth of a second, 0.81
        // per thirtieth, so the lag doesn't depend on the frame rate.
        if (!Attacking)
            AimingDirection = Vector3.Lerp(AimingDirection, HitPoint - muzzle, Math.Clamp(Time.Delta * _findingPlayerSpeed * 0.9f, 0, 1));
        else
            AimingDirection = Vector3.Lerp(Misc.Direction(muzzle, _lastStoredPlayerHitPointPosition), AimingDirection, MathF.Pow(0.9f, Time.Delta * 60));
        // Stored after use, so that the next frame sees the position from this one.
        _lastStoredPlayerHitPointPosition = HitPoint;
        // Heading follows him during an attack only for those set to do so, and then at most once
        // per TURN_INTERVAL, about 0.083 seconds.
        if (!Attacking || !_keepFollowingPlayerWhileShooting || _turned.IsRunning)
            return;
        _turned.Start(TURN_INTERVAL);
        TakeAim();
    }

    private void TakeAim() => _angle = Misc.PositiveAngle(Angle.Of(HitPoint - ShootStartPoint.Position));

    private IEnumerator<Wait> Attack()
    {
        Attacking = true;
        _animator.Set("shooting", true);
        // Warns for _acquiringTargetDuration while t goes from 0 to 1; nothing is fired yet.
        for (float t = 0; t < 1; t += Time.Delta / _acquiringTargetDuration)
        {
            DrawLine(t);
            yield return Wait.Frame;
        }
        _shootingLr.Enabled = false;
        if (!_dontRotateBody)
            Transform.Rotation = Angle.Look(Player.Transform.Position - Transform.Position);
        // Taken right before the trigger. Without _keepFollowingPlayerWhileShooting this angle
        // holds for the whole burst.
        TakeAim();
        _findingPlayerSpeed = _findingPlayerSpeedWhileShooting;
        _weapon.PullTrigger();
        // The burst lasts between half and one and a half times the average: 0.25 to 0.75 seconds
        // for 0.5.
        yield return Wait.Seconds(_averagePullTriggerDuration * Rng.Range(0.5f, 1.5f));
        ReleaseTrigger();
        // Attacking stays true through the rest, which prevents a new burst, while this flag lets
        // Live walk on in nightmare.
        _isResting = true;
        yield return Wait.Seconds(_shootingCooldownDuration);
        _isResting = false;
        _findingPlayerSpeed = _originalFindingPlayerSpeed;
        Attacking = false;
    }

    private void DrawLine(float t)
    {
        _shootingLr.Enabled = true;
        // The end at the player narrows from 4 through 2.1 at half time to 0.2, the width of the
        // start.
        _shootingLr.EndWidth = WIDE_LINE + t * (LINE_WIDTH - WIDE_LINE);
        _shootingLr.Points.Clear();
        _shootingLr.Points.Add(ShootStartPoint.Position);
        _shootingLr.Points.Add(HitPoint);
    }

    private void ReleaseTrigger()
    {
        // Called at the end of a burst, at the end of the game and at death, so the trigger may
        // not be pulled at all.
        if (_weapon.TriggerPulled)
            _weapon.ReleaseTrigger();
        _animator.Set("shooting", false);
    }

    protected override void OnGameOver()
    {
        base.OnGameOver();
        ReleaseTrigger();
    }

    protected override void OnDeath()
    {
        ReleaseTrigger();
        _shootingLr.Enabled = false;
        // The coroutine may not reach its own end after death.
        Attacking = false;
        if (_tentaclesAnimator != null)
            _tentaclesAnimator.Speed = DEAD_TENTACLES_SPEED;
        // Both limits must be above zero, so leaving either at 0 means no drop.
        if (_minAmmoDrop > 0 && _maxAmmoDrop > 0 && !GameData.PlayingDailyChallenge)
            DropAmmo();
    }

    private void DropAmmo()
    {
        // The factor is applied before the cast cuts off the fraction: 7 rounds on medium give
        // 10.5 and so 10.
        var ammo = new InventoryLootItemVO(InventoryLootItemVO.ItemType.AMMO, GameData.GetWeaponData(_weaponId)!.ammoType, (int)(Rng.Range(_minAmmoDrop, _maxAmmoDrop) * AmmoFactor));
        var place = Transform.Position + AMMO_DROP_DISTANCE * Misc.Direction(Transform.Position, Player.Transform.Position);
        // Useful rounds are first offered to EnemyMagnetAmmo. A box is made when they are of no
        // use now or when Leave returns false; if no box can be created, nothing is dropped.
        if (!(IsUseful(ammo) && EnemyMagnetAmmo.Leave(place, ammo)) && Templates.Create<EnemyDroppedAmmo>("Objects/Misc/EnemyDroppedAmmo") is { } box)
        {
            box.Transform.Position = place;
            box.Fill(ammo, fromJson: false);
        }
    }

    private static float AmmoFactor => GameData.Difficulty switch { GameData.DifficultyLevel.EASY => 2, GameData.DifficultyLevel.MEDIUM => 1.5f, _ => 1 };

    /// <summary>Whether the player can use these rounds now.</summary>
    private static bool IsUseful(InventoryLootItemVO ammo)
    {
        var inventory = Inventory.Instance;
        // Either he already carries this ammunition, or he has room for it and a weapon that fires
        // it.
        return inventory.ContainsItem(ammo.id)
            || inventory.SpaceAvailable(ammo) && inventory.InventoryItems.Exists(item => item.itemType == InventoryLootItemVO.ItemType.SHOOTING_WEAPON && GameData.GetWeaponData(item.id)?.ammoType == ammo.id);
    }
}
