/*
 * Derives its aim each frame from where the muzzle lies relative to the gun, and lets one of two
 * attached weapons fire along it. OnStart must have attached the weapons before StartShooting. The
 * heart calls TakeAim, StartShooting and StopShooting in that order, and the sight line shows
 * between the first two.
 */
namespace Drossen;

/// <summary>One of those on the heart's belt. It fires wherever the belt carries its muzzle; a line shows where, before the first shot.</summary>
public sealed class HeartGun : Component, IShooter
{
    private const float SIGHT_LENGTH = 60;
    private static readonly Vector3 SHOT_HEIGHT = new(0, 3, 0);

    internal AudioSource _audioSource = null!;
    internal string _weaponId0 = "", _weaponId1 = "";
    internal Transform _shootStartPoint = null!;
    internal ParticleSystem _sparks = null!;
    internal Line _sight = null!;

    private IWeapon _weapon0 = null!, _weapon1 = null!, _currentWeapon = null!;

    public bool Shooting { get; private set; }
    public Transform ShootStartPoint => _shootStartPoint;
    public Vector3 AimingDirection { get; private set; }
    public float Heading { get; private set; }
    public AudioSource AudioSource => _audioSource;

    protected override void OnCreate() => _sight.Enabled = false;

    protected override void OnStart() => (_weapon0, _weapon1) = (Arm(_weaponId0), Arm(_weaponId1));

    private IWeapon Arm(string id)
    {
        var weapon = Registry<IWeapon>.Attach(Object, id)!;
        weapon.Init(this, ammo: -1, isPlayerPrimaryWeapon: false);
        weapon.OnShoot.Add(_sparks.Play);
        return weapon;
    }

    protected override void OnFrame()
    {
        // Must precede DrawSight, which reads Heading; otherwise the line would trail the turning
        // belt by a frame.
        AimingDirection = Misc.Direction(Transform.Position, _shootStartPoint.Position);
        Heading = Misc.PositiveAngle(Angle.Of(AimingDirection));
        if (_sight.Enabled)
            DrawSight();
    }

    private void DrawSight()
    {
        // Replaces the muzzle's height with 3, so the line stays level whatever the height of the
        // gun.
        var from = _shootStartPoint.Position with { Y = SHOT_HEIGHT.Y };
        var way = Angle.Direction(Heading);
        float length = Physics.Ray(from, way, SIGHT_LENGTH, Layers.Mask("Environment"), out var wall) ? wall.Distance : SIGHT_LENGTH;
        _sight.Points.Clear();
        _sight.Points.Add(from);
        _sight.Points.Add(from + way * length);
    }

    /// <summary>Shows where its shots will go.</summary>
    public void TakeAim() => _sight.Enabled = true;

    public void StartShooting(bool altWeapon)
    {
        (Shooting, _sight.Enabled) = (true, false);
        _currentWeapon = altWeapon ? _weapon1 : _weapon0;
        _currentWeapon.PullTrigger();
    }

    public void StopShooting()
    {
        // Hidden before the check, since the heart may die while the guns still take aim. The
        // check then keeps a gun that has never fired from releasing a weapon it hasn't chosen.
        _sight.Enabled = false;
        if (!Shooting)
            return;
        Shooting = false;
        _currentWeapon.ReleaseTrigger();
    }
}
