/*
 * Carries the boss from its intro through its one change of phase to its death. Appear turns it to
 * the player, Activate starts the first pause, and Live then turns it and drives the saw. OnPhase
 * breaks off the attack and begins the transformation, which TransformComplete must end: until
 * then _transformInProgress holds back turning, saw and new attacks. _isOpen marks the weak point,
 * and _sawFollowing decides about stun and pace.
 */
namespace Drossen;

/// <summary>The last boss. First it attacks with a saw and rings of spit; then it grows legs, and tentacles come out of the floor.</summary>
public sealed partial class Brain : AbstractBoss, IShooter
{
    private const float
        CAMERA_INTRO_FOV = 60, INTRO_DURATION = 3, AWAKENING = 0.8f, PHASE_TWO_LIFE = 0.67f, LONG_PAUSE = 2,
        REDUCED_SPEED_FACTOR = 0.33f, INCREASED_SPEED_FACTOR = 2, STUNNED_SPEED_FACTOR = 0.45f, STUNNED_DURATION = 0.4f, CANNOT_BE_STUNNED_DURATION = 1,
        TURN_IN_ATTACK = 0.3f, TURN_IN_RUN = 0.45f, MELT_WAIT_DELAY = 2, MELT_DURATION = 8, MELTED_HEIGHT = 0.1f, LEGS_RADIUS = 7, QUIET_MUSIC = 0.04f, LOUD_MUSIC = 0.28f;
    private const int LEG_SOUNDS = 4;

    private static readonly Vector3 CAMERA_INTRO_OFFSET = new(0, 10, 0);
    private static readonly float[] PHASES = [PHASE_TWO_LIFE], SHELLS = [PHASE_TWO_LIFE, 0.33f];

    internal AudioSource _secondaryAudioSource = null!;
    /// <summary>What shines between its halves.</summary>
    internal Light _coreLight = null!;
    internal SteppingLegs _legs = null!;
    internal ParticleSystem _charge = null!;

    /// <summary>
    /// Kept so that OnPhase can stop an attack halfway.
    /// </summary>
    private Routine? _attack;
    private bool _transformInProgress, _isOpen;

    public Transform ShootStartPoint => _spitStartPoint;
    public Vector3 AimingDirection => Transform.Forward;

    protected override Vector3 CameraIntroOffset => CAMERA_INTRO_OFFSET;
    protected override float CameraIntroFov => CAMERA_INTRO_FOV;
    protected override float LongestIntro => INTRO_DURATION;
    protected override IReadOnlyList<float> PhaseShares => PHASES;
    protected override IReadOnlyList<float> ShellShares => SHELLS;
    protected override bool IsBare => _isOpen;

    /// <summary>
    /// A stun counts only while the saw follows; otherwise default makes all three values zero.
    /// </summary>
    protected override (float Duration, float Immunity, float Speed) StunRule =>
        _sawFollowing ? (STUNNED_DURATION, CANNOT_BE_STUNNED_DURATION, STUNNED_SPEED_FACTOR) : default;

    /// <summary>
    /// While the saw follows, the pace is 0.45 when stunned and 2 when not, and _isSlow has no say.
    /// Without it the pace is 0.33 or 1.
    /// </summary>
    protected override float Pace => _sawFollowing ? Stunned ? STUNNED_SPEED_FACTOR : INCREASED_SPEED_FACTOR : _isSlow ? REDUCED_SPEED_FACTOR : 1;

    protected override void OnCreate()
    {
        base.OnCreate();
        // The legs stay off until TransformComplete, and the agent leaves the yaw to TurnToPlayer
        // in Live.
        _agent.TurnsBody = _legs.Enabled = false;
        Open(false);
    }

    /// <summary>It turns to the player inside its glass tank; then the glass breaks and the saw comes out.</summary>
    protected override void Appear()
    {
        _animator.Trigger("intro");
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "Enemies/brain-transformation-rattle");
        StartMusic();
        // With a parent yaw of 0 and the player at 200, turn is 20 and the yaw goes from 180 to
        // 200. The player's place is read only once, so moving during the turn doesn't change
        // where it ends.
        float yaw = Object.Parent!.Transform.Yaw + 180, turn = Angle.Delta(yaw, Angle.Of(Player.Transform.Position - Transform.Position));
        Run(Change.Over(AWAKENING, t => Transform.Yaw = Easing.EaseInOutSine(yaw, yaw + turn, t)));
    }

    public override void Activate()
    {
        base.Activate();
        RestAll();
        StartAttackCooldown(LONG_PAUSE);
    }

    protected override void Live()
    {
        base.Live();
        if (!Activated || _transformInProgress)
            return;
        // The saw is asked about before Attacking, so 0.45 wins when both are true.
        TurnToPlayer(_sawFollowing ? TURN_IN_RUN : Attacking ? TURN_IN_ATTACK : 1);
        if (_sawDeployed)
            Saw();
    }

    /// <summary>
    /// During the transformation this answers true before UseTools or UseLegs is called, so neither
    /// can begin an attack.
    /// </summary>
    protected override bool CheckForAttack() => _transformInProgress || (PhaseIndex == 0 ? UseTools(DistanceFromPlayer()) : UseLegs(DistanceFromPlayer()));

    /// <summary>Its halves open and show the core, which is a weak point.</summary>
    private void Open(bool isOpen) => _coreLight.Enabled = _isOpen = isOpen;

    /// <summary>A new phase breaks off the current attack.</summary>
    protected override void OnPhase()
    {
        // The routine is cut off wherever it is, so the flags and the spitting animation that it
        // may have left on are put back by hand below.
        Stop(_attack);
        StopAttackCooldown();
        StopSaw();
        (Attacking, _isSlow, StandsStill, _transformInProgress) = (false, false, true, true);
        _animator.Set("spitting", false);
        _animator.Trigger("transform");
        Open(true);
        SfxManager.Instance.Play(_secondaryAudioSource, "Enemies/brain-transformation-rattle", volume: 2);
        MusicManager.Instance.FadeIn(MusicManager.MusicReference.WAVE, 1, QUIET_MUSIC);
    }

    private void TransformationLegPoppingOut()
    {
        Play("Enemies/brain-leg-popping-out" + Rng.Range(0, LEG_SOUNDS), 2);
        ShakeNear(0.3f, 0.3f);
    }

    private void TransformationStomp()
    {
        Step();
        ThrowRubble(Transform.Position, 0.7f, 3);
    }

    /// <summary>Called by the clip in which it grows legs; from now on the walking clip sets its speed.</summary>
    private void TransformComplete()
    {
        _animator.Set("transformed", true);
        _useRootMotion = true;
        // Each call adds a handler, so this method should run once per brain; PHASES has a single
        // entry, which gives one transformation.
        _animator.OnRootMotion += OnCustomAnimatorMove;
        _legs.Enabled = true;
        _agent.Radius = LEGS_RADIUS;
        (StandsStill, _transformInProgress) = (false, false);
        Open(false);
        RestAll();
        MusicManager.Instance.FadeIn(MusicManager.MusicReference.WAVE, 1, LOUD_MUSIC);
        StartAttackCooldown(LONG_PAUSE);
    }

    protected internal override void Step()
    {
        Tread("Enemies/brain-walk-step");
        ShakeNear(0.2f, 0.25f);
    }

    protected override void OnDeath()
    {
        base.OnDeath();
        foreach (var tentacle in _tentaclesAnimators)
            tentacle.Trigger("death");
        StopSaw();
        Open(false);
        // The death animation alone would leave particles that are already out, so these are
        // removed too.
        _tentaclesAttackPS.Clear();
        Shake(0.4f);
        Run(Melt());
    }

    /// <summary>The dead brain melts into the floor.</summary>
    private IEnumerator<Wait> Melt()
    {
        yield return Wait.Seconds(MELT_WAIT_DELAY);
        MiscPool.Instance.GetFromPool<GiantEyeMeltParticles>("GiantEyeMeltParticles")?.Play(Transform.Position with { Y = 0 }, Vector3.UnitZ);
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "Enemies/giant-eye-melting", 8);
        Shake(0.2f, MELT_DURATION);
        Transform.Position += new Vector3(0, 0.1f, 0);
        var figure = _animator.Transform;
        var start = figure.LocalScale;
        // Only the height shrinks, and on the animated figure, not on the boss's own transform.
        // From a height of 1 it is 0.55 halfway and 0.1 at the end.
        yield return Wait.For(Change.Over(MELT_DURATION, t => figure.LocalScale = Vector3.Lerp(start, start with { Y = MELTED_HEIGHT }, t)));
    }
}
