/*
 * Runs a continuous beam frame by frame, from StartExecution until StopExecution. Each frame
 * lengthens the beam, casts it from the owner's body through the muzzle to its end, burns or
 * sparks at the first hit, and once fully extended also checks those close to the muzzle. One
 * damage counter serves both checks, so whoever is burnt first uses up the tick. Init has to come
 * before the start, since it sets the owner, the layers and the timing.
 */
namespace Drossen;

/// <summary>A beam that grows out of the muzzle, then reaches to the first thing in its way and burns it.</summary>
public class LaserRifleRay : Component
{
    internal const float MAX_LASER_LENGTH = 100;
    private const float LASER_MIN_HEIGHT = 1.5f, MAX_LASER_SPEED = 2, FLICKER = 0.25f, BRIGHTNESS = 2.5f,
        CLOSEST_SPHERE_RADIUS_CHECK = 2, CLOSEST_MAX_DISTANCE_FROM_SHOOTPOINT = 2.1f;
    private const int CLOSEST_COUNT = 5;

    internal Line _line = null!;
    internal ParticleSystem _sparks = null!, _plasmaPS = null!, _muzzleFlashPS = null!;
    private readonly List<Collider> _closestColliders = [];
    private IShooter _owner = null!;
    private int _damagePerSecond, _layerMask;
    private bool _contributeToAccuracy;
    private float _damageInterval, _damageTimeCounter, _chargingDuration, _charge, _laserLength;
    private double _ratedUntil;

    /// <summary>Spares the owner's own kind at the muzzle.</summary>
    public bool IgnoreOtherEnemies;
    /// <summary>How much more it hurts them than the player: they walk through a beam, he dashes.</summary>
    internal int _enemiesFactor = 1;

    public bool Executing { get; private set; }

    protected bool IsExtended => _charge >= 1;
    private bool IsDamageDue => _damageTimeCounter >= _damageInterval;
    private bool IsPlayers => _owner.Object.Layer == Layers.Number("Player");

    /// <param name="damagePerSecond">Of one tick.</param>
    /// <param name="damageInterval">Seconds between ticks.</param>
    public void Init(IShooter owner, int damagePerSecond, float damageInterval, float chargingDuration, bool contributeToAccuracy, LaserLook look)
    {
        // A mounted laser stays out of the accuracy, whatever its gun asks for.
        _contributeToAccuracy = contributeToAccuracy && owner is not MountedLaser;
        (_owner, _damagePerSecond, _damageInterval, _chargingDuration) = (owner, damagePerSecond, damageInterval, chargingDuration);
        // The player's layer is hit only by the beams of others, so his own can't stop at himself.
        _layerMask = Layers.Mask("Enemies", "Environment", "FloorRoof", "Destructible", "CollidingWithFloor") | (IsPlayers ? 0 : Layers.Mask("Player"));
        _line.StartWidth = _line.EndWidth = look.Thickness;
        var color = Color.Parse(look.Color);
        _line.Color = color * BRIGHTNESS;
        _sparks.Tint = _plasmaPS.Tint = _muzzleFlashPS.Tint = color;
        _plasmaPS.CollidesWith = _layerMask;
        (_plasmaPS.Rate, _plasmaPS.Size, _muzzleFlashPS.Size) = (look.PlasmaRate, look.PlasmaSize, look.FlashSize);
        StopExecution();
    }

    /// <summary>
    /// The damage counter starts full, so the first victim burns without waiting for an interval.
    /// Both points are set to the muzzle because Extend reads the first one before it writes it.
    /// </summary>
    public void StartExecution()
    {
        var muzzle = _owner.ShootStartPoint.Position;
        _line.Points = [muzzle, muzzle];
        Executing = _line.Enabled = true;
        (_charge, _laserLength, _damageTimeCounter) = (0, 0, _damageInterval);
        _muzzleFlashPS.Play();
        _plasmaPS.Play();
    }

    public void StopExecution()
    {
        Executing = _line.Enabled = false;
        _sparks.Stop();
        _plasmaPS.Clear();
        _muzzleFlashPS.Clear();
        OnStop();
    }

    /// <summary>
    /// Also runs from Init, before the beam has ever been started.
    /// </summary>
    protected virtual void OnStop() { }

    protected override void OnFrame()
    {
        // Nothing grows or burns while time stands still.
        if (!Executing || Time.Delta == 0)
            return;
        Grow();
        if (IsExtended && IsPlayers && _contributeToAccuracy)
            PlayerStats.CountBeam(_damagePerSecond, _damageInterval, ref _ratedUntil);
        Burn();
        if (IsExtended)
            BurnClosest();
        _damageTimeCounter += Time.Delta;
    }

    private void Grow()
    {
        // Growth is set per frame at 60 frames a second and scaled by the real frame time. It
        // speeds up with the charge, and once that reaches 1 the beam jumps to its full length.
        // With a charging time of 0.5 and frames of 0.02 seconds, each frame adds 0.04, so this
        // takes about 25 frames.
        _laserLength = IsExtended ? MAX_LASER_LENGTH : _laserLength + Easing.EaseInExpo(0, MAX_LASER_SPEED, _charge) * Time.Delta * 60;
        _charge += Time.Delta / _chargingDuration;
    }

    /// <summary>Start and end of the beam if nothing stopped it. The start trembles a little.</summary>
    protected (Vector3 From, Vector3 To) Extend()
    {
        Transform.Position = _owner.ShootStartPoint.Position;
        Transform.Rotation = Angle.Look(_owner.AimingDirection);
        // The start drawn in the previous frame, or the bare muzzle in the first. The new,
        // trembling start is stored only afterwards.
        var from = _line.Points[0];
        var to = from + _owner.AimingDirection * _laserLength;
        _line.Points[0] = Transform.Position + Rng.InSphere * FLICKER;
        return (from, to);
    }

    protected virtual void Burn()
    {
        var (from, to) = Extend();
        to.Y = MathF.Max(to.Y, LASER_MIN_HEIGHT);
        var body = _owner.Object.Transform.Position with { Y = from.Y };       // a barrel reaches through thin walls
        // The stretch from body to muzzle goes first; only if it is free does the beam itself get
        // cast.
        bool hits = Cast(body, from, out var hit) || Cast(from, to, out hit);
        _line.Points[1] = hits ? hit.Point : to;
        // TryDamage also fails between two ticks, so a victim gives off sparks until the next tick
        // is due, just as a wall does.
        if (hits && !TryDamage(hit.Collider, _contributeToAccuracy))
            Spark(hit.Point);
    }

    private bool Cast(Vector3 from, Vector3 to, out Hit hit) => Physics.Ray(from, to - from, Vector3.Distance(from, to), _layerMask, out hit);

    protected bool TryDamage(Collider collider, bool contributeToAccuracy)
    {
        // An owner hit by his own beam is not hurt. A failed attempt leaves the counter alone, so
        // the tick stays due until somebody is found.
        if (!IsDamageDue || collider.GetAbove<IKillable>() is not { } victim || victim.Object == _owner.Object)
            return false;
        int factor = collider.Object.Layer == Layers.Number("Enemies") ? _enemiesFactor : 1;
        // The fraction is cut off: 7 damage with a factor of 1 and a multiplier of 1.5 is 10.5 and
        // deals 10.
        victim.Take(new((int)(factor * _damagePerSecond * EnergyDamageIncreaser.MultiplierValue), _owner.Object.Transform.Position, Kind: BlowKind.Burn, CountsForAccuracy: contributeToAccuracy, By: _owner.Object));
        // With an interval of 0.1 and frames of 0.016 seconds, the next tick is due seven frames
        // later, at 0.112.
        _damageTimeCounter = 0;
        return true;
    }

    protected void Spark(Vector3 place)
    {
        _sparks.Transform.Position = place;
        _sparks.Transform.Rotation = Angle.Look(-_owner.AimingDirection);
        _sparks.Play();
    }

    /// <summary>Whoever presses against the muzzle stands inside the beam's start.</summary>
    private void BurnClosest()
    {
        // Searches around the owner's body, not the muzzle, and looks at no more than the first
        // five colliders found.
        Physics.OverlapSphere(_owner.Object.Transform.Position, CLOSEST_SPHERE_RADIUS_CHECK, _layerMask, _closestColliders);
        var muzzle = _owner.ShootStartPoint.Position;
        for (int i = 0; i < Math.Min(_closestColliders.Count, CLOSEST_COUNT); i++)
        {
            var o = _closestColliders[i].Object;
            var way = o.Transform.Position - muzzle;
            // Height is left out of the distance. IgnoreOtherEnemies counts only here: the beam
            // itself still burns other enemies.
            if (new Vector2(way.X, way.Z).Length() <= CLOSEST_MAX_DISTANCE_FROM_SHOOTPOINT && !(IgnoreOtherEnemies && o.Layer == Layers.Number("Enemies")))
                TryDamage(_closestColliders[i], contributeToAccuracy: true);
        }
    }
}
