namespace Drossen;

/// <summary>A gun hidden in a closed opening. When the player comes near it beeps twice and then fires until he is far away.</summary>
public sealed class MountedTurretTrapWall : AbstractClosingElement, IShooter
{
    private const float ESCAPE_DISTANCE = 20;
    private const int ACTIVATION_DELAY = 2;
    private static readonly Vector3 BARRELS = new(0, 3, 2);

    internal string _weaponId = "";
    /// <summary>Turns to the player.</summary>
    internal SceneObject _turretContainer = null!;
    /// <summary>The gun as one sees it.</summary>
    internal SceneObject _look = null!;
    /// <summary>Carries it on the wall that the camera looks over.</summary>
    internal SceneObject _nest = null!;
    internal Transform _shootStartPoint = null!;
    internal ParticleSystem _shootSparks = null!;
    /// <summary>Lit while it is awake.</summary>
    internal SceneObject _lamp = null!;
    /// <summary>Warns the player before the first shot.</summary>
    internal Line _aimingLine = null!;
    internal AudioSource _audioSource = null!;

    private IWeapon _weapon = null!;
    private int _activationSecondsLeft = ACTIVATION_DELAY;
    private bool _alerted;
    private Routine? _countdownRoutine;

    public Transform ShootStartPoint => _shootStartPoint;
    public float Heading { get; private set; }
    public Vector3 AimingDirection => default;
    public AudioSource AudioSource => _audioSource;
    /// <summary>The turning part counts as the shooter: shots that began at the wall itself would never leave it.</summary>
    SceneObject IShooter.Object => _turretContainer;

    protected override void OnStart()
    {
        _nest.Active = NearWall.Holds(-Transform.Forward);
        if (_nest.Active)
            StandOnEdge();
        _lamp.Active = _aimingLine.Enabled = false;
        _weapon = Registry<IWeapon>.Attach(Object, _weaponId)!;
        _weapon.Init(this, ammo: -1, isPlayerPrimaryWeapon: false);
        _weapon.OnShoot.Add(_shootSparks.Play);
    }

    /// <summary>The camera can't see into that wall: there the gun stands on top of it, and is larger, or nobody would see who shoots.</summary>
    private void StandOnEdge()
    {
        const float SIZE = 1.6f, ABOVE_NEST = 1.3f, BEHIND_EDGE = 0.9f;
        float edge = NearWall.Edge(Object);
        _nest.Transform.LocalPosition = new(0, edge, -BEHIND_EDGE);
        _look.Transform.LocalScale = new(SIZE);
        _look.Transform.LocalPosition = new(0, edge + ABOVE_NEST - BARRELS.Y * SIZE, 0);
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.Object.Layer != Layers.Number("Player") || GameData.GameOver)
            return;
        _alerted = true;
        Stop(_countdownRoutine);
        _countdownRoutine = Run(CountDown());
    }

    private IEnumerator<Wait> CountDown()
    {
        do
        {
            _activationSecondsLeft--;
            SfxManager.Instance.PlayOneShot(_audioSource, "Misc/mounted-turret-countdown-beep");
            _lamp.Active = true;
            yield return Wait.Seconds(0.5f);
            _lamp.Active = false;
            yield return Wait.Seconds(0.5f);
        }
        while (_activationSecondsLeft > 0);
        _lamp.Active = true;
        _weapon.PullTrigger();
    }

    protected override void OnFrame()
    {
        if (!_alerted)
            return;
        var player = PlayerMain.Instance;
        var way = Misc.Direction(_shootStartPoint.Position, player.HitPoint.Position);
        Heading = Misc.PositiveAngle(Angle.Of(way));
        _turretContainer.Transform.Rotation = Angle.Look(way);
        _aimingLine.Enabled = true;
        _aimingLine.Points.Clear();
        _aimingLine.Points.Add(_look.Transform.ToWorld(BARRELS));
        _aimingLine.Points.Add(player.HitPoint.Position);
        if (GameData.GameOver || Vector3.Distance(player.Transform.Position, Transform.Position) > ESCAPE_DISTANCE)
            StandDown();
    }

    private void StandDown()
    {
        Stop(_countdownRoutine);
        (_activationSecondsLeft, _alerted, _lamp.Active, _aimingLine.Enabled) = (ACTIVATION_DELAY, false, false, false);
        if (_weapon.TriggerPulled)
            _weapon.ReleaseTrigger();
    }
}
