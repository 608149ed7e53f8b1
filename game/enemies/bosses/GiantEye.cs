namespace Drossen;

/// <summary>The boss of the woods. It lies in the sea until flares are launched, and attacks with walls of light, then with a beam; in its last phase it rolls ashore.</summary>
public sealed partial class GiantEye : AbstractBoss, IShooter
{
    private const float
        VERTICAL_DEPTH_BEFORE_INTRO = 20, END_EMERGE_HEIGHT = 4, CAMERA_INTRO_FOV = 90, EMERGENCE_DURATION = 5, EMERGENCE_ROTATE_DURATION = 2,
        LOOK_AT_PLAYER_SPEED = 0.5f, TURN_SPEED = 60, LYING = 70, MELT_WAIT_DELAY = 2, MELT_DEPTH = 25, MELT_DURATION = 8, SLOW_DOWN_DURATION = 1,
        GAZE_HEIGHT = 3, GAZE_PACE = 0.7f, ROOTS_DEPTH = 1.4f, LEAST_GAZE = 10;

    private static readonly float[] PHASES = [0.75f, 0.4f];

    /// <summary>Turns to the player. All of its visible parts but the roots hang below it.</summary>
    internal SceneObject _eyeballContainer = null!;
    internal GiantEyeLids _lids = null!;
    internal GiantEyePupil _pupil = null!;
    internal SceneObject _roots = null!;
    internal LaserRifleGiantEye _laserRifleGiantEye = null!;
    internal ParticleSystem _laserBarrierPS = null!, _veil = null!, _sea = null!, _surge = null!, _sand = null!, _charge = null!;
    internal AudioSource _unfilteredAudiosource = null!;
    internal Transform _shootStartPoint = null!;
    internal Light _light = null!;

    private Vector3 _inWaterPosition;
    private bool _canLookAtPlayer;
    private float _lookYaw;

    public Transform ShootStartPoint => _shootStartPoint;

    /// <summary>Aims so that the beam is at chest height where the player is.</summary>
    public Vector3 AimingDirection
    {
        get
        {
            float distance = Math.Max(LEAST_GAZE, Vector3.Distance(_shootStartPoint.Position, Player.Transform.Position));
            return Vector3.Normalize(_eyeballContainer.Transform.Forward * distance + new Vector3(0, GAZE_HEIGHT - _shootStartPoint.Position.Y, 0));
        }
    }

    public override float Heading => Misc.PositiveAngle(_eyeballContainer.Transform.Yaw);

    protected override float CameraIntroFov => CAMERA_INTRO_FOV;
    protected override float LongestIntro => EMERGENCE_DURATION + EMERGENCE_ROTATE_DURATION;
    protected override IReadOnlyList<float> PhaseShares => PHASES;
    /// <summary>It doesn't turn to stone at a new phase but dives.</summary>
    protected override float ShellDuration => 0;
    protected override bool BlastsCountForAccuracy => true;
    protected override Vector3 CashPlace => Scenes.Find("DropCashPoint")?.Transform.Position ?? base.CashPlace;

    protected override void OnStart()
    {
        _inWaterPosition = Transform.Position with { Y = END_EMERGE_HEIGHT };
        _lookYaw = _eyeballContainer.Transform.Yaw;
        _laserRifleGiantEye.Init(this, -1, false);
        ShowBody(Activated);
        Sink(Activated ? 0 : 1);
    }

    private void ShowBody(bool isShown) => _eyeballContainer.Active = _roots.Active = _light.Enabled = isShown;

    /// <summary>A sign of it before it appears: waves, a shake and a sound.</summary>
    internal void Stir()
    {
        _sea.Play();
        Shake(0.12f, 2);
        Play("Enemies/giant-eye-emerge", 1.5f, 0.7f);
    }

    protected override void Appear()
    {
        Shake(0.25f, 10);
        StartMusic();
        MusicManager.Instance.FadeOut(MusicManager.MusicReference.BASE, 2, stopAfterFade: false);
        Play("Enemies/giant-eye-emerge", 4);
        Run(Emerge());
    }

    /// <summary>It rises out of the sea with closed lids, and then opens them.</summary>
    private IEnumerator<Wait> Emerge()
    {
        var start = Transform.Position;
        ShowBody(true);
        _sea.Play();
        _spin = LYING;
        yield return Wait.For(Change.Over(EMERGENCE_DURATION, t => Transform.Position = Vector3.Lerp(start, _inWaterPosition, Easing.EaseOutSine(0, 1, t))));
        _surge.Play();
        _lids.Open = GiantEyeLids.WATCHFUL;
        yield return Wait.For(Change.Over(EMERGENCE_ROTATE_DURATION, t => _spin = Easing.EaseOutBack(LYING, 0, t)));
        _sea.Stop();
    }

    public override void Activate()
    {
        base.Activate();
        _canLookAtPlayer = true;
        Run(Fight());
    }

    protected override void Live()
    {
        base.Live();
        if (_canLookAtPlayer)
            LookAtPlayer();
        ShowPose();
    }

    /// <summary>It turns more slowly while it fires the beam, so that a player who keeps walking stays ahead of it.</summary>
    private void LookAtPlayer()
    {
        float speed = IsGazing ? LOOK_AT_PLAYER_SPEED * GAZE_PACE : LOOK_AT_PLAYER_SPEED;
        float wish = Angle.Of(Player.Transform.Position - Transform.Position);
        _lookYaw += Easing.EaseOutExpo(0, Angle.Delta(_lookYaw, wish), Time.Delta * speed);
        _eyeballContainer.Transform.Yaw = Angle.Toward(_eyeballContainer.Transform.Yaw, _lookYaw, TURN_SPEED * Time.Delta);
    }

    /// <summary>Lifts the ball onto the sand once it is ashore; the roots stay in the sea.</summary>
    private void ShowPose()
    {
        _lift += ((IsAshore ? HEIGHT_ASHORE : 0) - _lift) * Math.Min(1, Time.Delta * 4);
        _eyeballContainer.Transform.LocalPosition = new(0, _lift, 0);
        _lids.Spin = _spin;
        _roots.Transform.Position = _inWaterPosition with { Y = Math.Min(Transform.Position.Y, END_EMERGE_HEIGHT) - END_EMERGE_HEIGHT - ROOTS_DEPTH };
    }

    /// <summary>Each phase adds a wall to its volleys.</summary>
    protected override void OnPhase()
    {
        _totBarriersShots++;
        _mustDive = true;
        Play("Enemies/giant-eye-emerge", 2, 1.5f);
        Shake(0.5f, 1.5f);
        _surge.Play();
        _light.Color = Color.Parse(PhaseIndex == 1 ? "#FF7A28" : "#FF3A20");
    }

    /// <summary>It leaves no blood on the floor.</summary>
    protected override void CreateBloodsplat(Vector3 away, Bloodsplat.Cause cause) { }

    protected override void OnDeath()
    {
        base.OnDeath();
        Transform.Rotation = Quaternion.Identity;
        _laserRifleGiantEye.ReleaseTrigger();
        _laserBarrierPS.Clear();        // walls of light that are still under way must not hurt the player
        _charge.Stop();
        SfxManager.Instance.Stop(_unfilteredAudiosource);
        MusicManager.Instance.FadeIn(MusicManager.MusicReference.BASE, 2, 1);
        _lids.Open = GiantEyeLids.WIDE;
        _pupil.GoWhite();
        Run(ComeToRest(_rollingSpeed));
    }

    /// <summary>It rolls on until its pupil points up.</summary>
    private IEnumerator<Wait> ComeToRest(float speed)
    {
        yield return Wait.For(Change.Over(speed > 0 ? SLOW_DOWN_DURATION : 0.01f, t =>
        {
            _rollingSpeed = Easing.EaseOutSine(speed, 0, t);
            if (!IsWallAhead(_rollingSpeed * Time.Delta))
                Advance(Time.Delta);
            _lids.Spin = _spin;
        }));
        float spin = Angle.Delta(0, _spin);
        yield return Wait.For(Change.Over(SLOW_DOWN_DURATION, t => _lids.Spin = Easing.EaseOutBack(spin, 0, t)));
    }

    /// <summary>The dead eye turns white, its lids open, and it melts.</summary>
    protected override IEnumerator<Wait> Remove()
    {
        MiscPool.Instance.GetFromPool<GiantEyeMeltParticles>("GiantEyeMeltParticles")?.Play(Transform.Position with { Y = 0 }, Vector3.UnitZ);
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "Enemies/giant-eye-melting", 8);
        yield return Wait.Seconds(MELT_WAIT_DELAY);
        Shake(0.2f, MELT_DURATION);
        LeaveRemains(Transform.Position);
        _lids.Open = GiantEyeLids.SLACK;
        var start = Transform.Position;
        float light = _light.Intensity;
        yield return Wait.For(Change.Over(MELT_DURATION, t =>
        {
            Transform.Position = start - new Vector3(0, MELT_DEPTH * t * t, 0);
            _eyeballContainer.Transform.LocalScale = new(1 + 0.25f * t, 1 - 0.5f * t, 1 + 0.25f * t);
            _light.Intensity = light * (1 - t);
        }));
        AddBackToPool();
    }

    /// <summary>Also called at later visits, when it has been defeated.</summary>
    internal static void LeaveRemains(Vector3 place)
    {
        if (Templates.Create("Objects/Misc/GiantEyeRemains") is { } remains)
            remains.Transform.Position = place with { Y = 0 };
    }
}
