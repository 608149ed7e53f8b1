/*
 * Interaction switches the turret between idle and manned, and OnFrame does the work of the manned
 * state. Starting stops the blinking and announces the turret's use by an event; ending releases
 * the trigger, hides the sight line and, if rounds remain, starts the blinking again. While
 * manned, each frame aims, redraws the sight line and passes the Shoot key to _weapon, whose event
 * comes back to OnShoot to count the round. A subclass must set _weapon in OnCreate, because
 * OnStart subscribes to it.
 */
namespace Drossen;

/// <summary>A gun that is fixed to the floor. While the player holds the key he stands behind it, turns it and fires; its rounds are not refilled.</summary>
public abstract class AbstractTurret : AbstractInteractable, IShooter
{
    private const float SIGHT_LINE_RENDERER_DEFAULT_LENGTH = 30, BLINK_INTERVAL = 0.5f, KICK = 0.35f, RETURN = 14;

    internal AudioSource _audioSource = null!;
    internal int _totAmmo;
    /// <summary>Lit while it can be used.</summary>
    internal SceneObject[] _blinkingParts = [];
    internal Transform _shootStartPoint = null!;
    /// <summary>Thrown back by each shot.</summary>
    internal Transform _kickingPart = null!;
    internal ParticleSystem _shootSparks = null!;
    internal Line _sightLr = null!;

    internal Gun _weapon = null!;
    private Routine? _blinkRoutine;

    public Transform ShootStartPoint => _shootStartPoint;
    public float Heading { get; private set; }
    public Vector3 AimingDirection => default;
    public AudioSource AudioSource => _audioSource;

    protected override void OnCreate()
    {
        base.OnCreate();
        Heading = Transform.Yaw;
        _sightLr.Enabled = false;
        EventManager.OnInGameOverviewShown.Add(StopInteracting);
        EventManager.OnGameOver.Add(StopInteracting);
        EventManager.OnBossTrigger.Add((_, _, _, _) => StopInteracting());
        EventManager.OnLevelComplete.Add(StopInteracting);      // the player must not be destroyed together with the turret
    }

    protected override void OnStart()
    {
        _weapon.OnShoot.Add(OnShoot);
        _blinkRoutine = Run(Blink());
    }

    /// <summary>Goes on in a pause.</summary>
    private IEnumerator<Wait> Blink()
    {
        while (true)
        {
            yield return Wait.RealSeconds(BLINK_INTERVAL);
            // The first part decides for the whole array, which keeps the parts in step; the array
            // must therefore hold at least one.
            Light(!_blinkingParts[0].Active);
        }
    }

    private void Light(bool shown)
    {
        foreach (var part in _blinkingParts)
            part.Active = shown;
    }

    protected override void InteractingBehaviour(Vector3 interactionPoint)
    {
        ShowAmmo();
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Ui, "UI/switch-shooting-weapon", 0.5f);
        EventManager.OnPlayerUseTurretRequest.Dispatch(Object);
        // Otherwise the routine would go on toggling the lights that the next line sets.
        Stop(_blinkRoutine);
        Light(_totAmmo > 0);
    }

    protected override void StopInteractingBehaviour()
    {
        _weapon.HoldTrigger(false);
        _sightLr.Enabled = false;
        EventManager.OnHintCancel.Dispatch();
        EventManager.OnPlayerUseTurretCancel.Dispatch();
        // OnShoot lowers the count before it ends the use, so a turret that was just emptied goes
        // dark instead of blinking again.
        if (_totAmmo > 0)
            _blinkRoutine = Run(Blink());
        else
            Light(false);
    }

    private void ShowAmmo() => EventManager.OnHintRequest.Dispatch($"{GameData.Locale.ammoLabel}: {_totAmmo}");

    protected override void OnFrame()
    {
        // Exponential decay makes the return independent of the frame rate: a frame of 0.05 s
        // leaves exp(-0.7), about half, of the offset. It comes before the Interacting test so
        // that the last kick still settles once nobody mans the gun.
        _kickingPart.LocalPosition *= MathF.Exp(-RETURN * Time.Delta);
        if (!Interacting)
            return;
        Aim();
        ShowSight();
        _weapon.HoldTrigger(Input.Held("Shoot"));
    }

    /// <summary>Aims at the pointer or, on a gamepad, with the left stick, since the right thumb holds the button. A released stick keeps the aim.</summary>
    private void Aim()
    {
        // The subtraction binds before the ??, so a pointer without a place gives a null
        // difference and then default, which leaves the aim as it was.
        var way = Input.LastController == Controller.Gamepad
            ? Controls.OnGround(new(Input.Axis("MoveHorizontal"), 0, Input.Axis("MoveVertical")))
            : Controls.PointedPlace(GameData.PROJECTILES_HEIGHT_FROM_GROUND) - Transform.Position ?? default;
        if (way != default)
            Transform.Yaw = Heading = Misc.PositiveAngle(Angle.Of(way));
    }

    private void ShowSight()
    {
        Vector3 from = _shootStartPoint.Position with { Y = GameData.PROJECTILES_HEIGHT_FROM_GROUND }, way = Transform.Forward;
        int seen = Layers.Mask("Enemies", "Environment", "FloorRoof", "Destructible", "CollidingWithFloor");
        // The line ends at the first thing hit, or after 30 units if the ray meets nothing.
        float length = Physics.Ray(from, way, SIGHT_LINE_RENDERER_DEFAULT_LENGTH, seen, out var hit) ? hit.Distance : SIGHT_LINE_RENDERER_DEFAULT_LENGTH;
        _sightLr.Points = [from, from + way * length];
        _sightLr.Enabled = true;
    }

    private void OnShoot()
    {
        _shootSparks.Play();
        _kickingPart.LocalPosition = new(0, 0, -KICK);
        _totAmmo--;
        ShowAmmo();
        if (_totAmmo > 0)
            return;
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "Weapons/shoot-empty");
        StopInteracting();
        Disabled = true;
    }
}
