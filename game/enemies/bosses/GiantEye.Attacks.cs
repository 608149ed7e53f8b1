/*
 * Runs the fight as one endless routine: Fight waits for each dive or attack to finish before it
 * goes on, so a dive that OnPhase requests through _mustDive comes after the current attack.
 * ChooseAttack picks by phase and a random draw. A roll attack repeats TurnTo, Roll and
 * BounceBack, and ends with GoHome, because Sink starts from _inWaterPosition. The routines write
 * _spin, and ShowPose passes it on to the lids.
 */
namespace Drossen;

/// <summary>Its attacks: volleys of light walls, a beam that follows the player, and rolling over the beach.</summary>
public sealed partial class GiantEye
{
    /// <summary>
    /// SPIN_OF_A_UNIT is the turn in degrees for one unit of way when a ball of RADIUS rolls
    /// without slipping: 360 / (6.283 * 7.8), about 7.35. ROLLING_SPEED_INCR is added per physics
    /// step, not per second.
    /// </summary>
    private const float
        START_FIGHT_DELAY = 2, PHASE_TWO_LASER_THRESHOLD = 0.7f, PHASE_THREE_LASER_THRESHOLD = 0.32f, PHASE_THREE_BARRIER_THRESHOLD = 0.5f,
        DELAY_AMONG_BARRIERS = 1.5f, ATTACK_COOLDOWN = 3.3f, GAP_ASIDE = 9, LASER_WARNING = 0.6f, LASER_TRIGGER_PULLED_DURATION = 4,
        MAX_ROLLING_SPEED = 100, ROLLING_SPEED_INCR = 2, ROLL_COOLDOWN_DELAY = 1, MOVE_BACK_TO_WATER_DURATION = 2, BOUNCE_BACK_DISTANCE = 15, BOUNCE_BACK_DURATION = 1,
        TURN_DURATION = 1, RADIUS = 7.8f, HEIGHT_ASHORE = 3.4f, ASHORE = 12, STAIN_DISTANCE = 7, FARTHEST_ROLL = 60, DIVE_DURATION = 1.8f, SPIN_OF_A_UNIT = 360 / (MathF.Tau * RADIUS);
    private const int START_BARRIERS_SHOTS = 3, TOT_ROLLS = 4, ROLL_DAMAGE = 75, MOST_STAINS = 40;

    private readonly List<Hit> _ahead = [];
    private readonly List<Collider> _under = [];
    private readonly Queue<SceneObject> _stains = new();
    private Vector3 _rollDirection, _lastStain;
    /// <summary>
    /// OnPhase adds one, so the volleys have 3, 4 and then 5 walls.
    /// </summary>
    private int _totBarriersShots = START_BARRIERS_SHOTS;
    private float _rollingSpeed, _spin, _lift;
    /// <summary>
    /// _ignoresContacts is true from Crash until the next Roll or the end of RollAttack, so the
    /// bounce and the way home don't hurt the player.
    /// </summary>
    private bool _ignoresContacts, _mustDive;

    private bool IsAshore => Vector3.Distance(Transform.Position, _inWaterPosition) > ASHORE;

    /// <summary>For the robot, which has to know what to run from.</summary>
    internal bool IsGazing => _laserRifleGiantEye.TriggerPulled;
    internal Vector3? RollsToward { get; private set; }
    internal bool IsRolling => _rollingSpeed > 0;

    private IEnumerator<Wait> Fight()
    {
        yield return Wait.Seconds(START_FIGHT_DELAY);
        while (true)
        {
            if (_mustDive)
                yield return Wait.For(Dive());
            yield return Wait.For(ChooseAttack(Rng.Value));
        }
    }

    /// <summary>At the start of a phase it dives and can't be hurt for a while.</summary>
    private IEnumerator<Wait> Dive()
    {
        // Cleared before the dive, not after it, so that a phase reached meanwhile asks for
        // another dive.
        _mustDive = false;
        _lids.Open = GiantEyeLids.SHUT;
        _sea.Play();
        _surge.Play();
        yield return Wait.For(Change.Over(DIVE_DURATION, t => Sink(Easing.EaseInOutSine(0, 1, t))));
        yield return Wait.Seconds(DIVE_DURATION);
        Play("Enemies/giant-eye-emerge", 3, 1.4f);
        Shake(0.3f, DIVE_DURATION);
        yield return Wait.For(Change.Over(DIVE_DURATION, t => Sink(1 - Easing.EaseInOutSine(0, 1, t))));
        _surge.Play();
        _sea.Stop();
        _lids.Open = GiantEyeLids.WATCHFUL;
    }

    /// <summary>
    /// A part of 0 is afloat and 1 is 20 units lower. The place is set from _inWaterPosition, so an
    /// eye that isn't home would jump there.
    /// </summary>
    private void Sink(float part) => Transform.Position = _inWaterPosition - new Vector3(0, VERTICAL_DEPTH_BEFORE_INTRO * part, 0);

    /// <summary>
    /// The thresholds are bounds on one draw, not separate chances. In the last phase 0.2 gives the
    /// beam, 0.4 the walls and 0.8 a roll: shares of 32, 18 and 50 percent if draws are even.
    /// </summary>
    private IEnumerator<Wait> ChooseAttack(float draw) => PhaseIndex switch
    {
        0 => BarrierVolley(),
        1 => draw < PHASE_TWO_LASER_THRESHOLD ? LaserAttack() : BarrierVolley(),
        _ => draw < PHASE_THREE_LASER_THRESHOLD ? LaserAttack() : draw < PHASE_THREE_BARRIER_THRESHOLD ? BarrierVolley() : RollAttack(),
    };

    /// <summary>Several walls of light in a row, with the gap on alternating sides.</summary>
    private IEnumerator<Wait> BarrierVolley()
    {
        float side = Rng.Chance(0.5f) ? 1 : -1;
        // The count is read again for each wall, so a phase that begins during a volley makes that
        // volley longer. Starting with side 1, three walls stand at 9, -9 and 9.
        for (int i = 0; i < _totBarriersShots; i++, side = -side)
        {
            _laserBarrierPS.Transform.LocalPosition = new(side * GAP_ASIDE, 0, 0);
            _lids.Open = GiantEyeLids.SQUINT;
            _animator.Trigger("barrier");
            yield return Wait.Seconds(DELAY_AMONG_BARRIERS);
        }
        _lids.Open = GiantEyeLids.WATCHFUL;
        yield return Wait.Seconds(ATTACK_COOLDOWN);
    }

    private void BarrierClimax()
    {
        _lids.Open = GiantEyeLids.WATCHFUL;
        Shake(0.25f);
        _laserBarrierPS.Play();
        _veil.Play();
        SfxManager.Instance.PlayOneShot(_unfilteredAudiosource, "Enemies/giant-eye-barrier-shot", 0.3f);
    }

    /// <summary>While it fires the beam its pupil is open, which is a weak point.</summary>
    private IEnumerator<Wait> LaserAttack()
    {
        _lids.Open = GiantEyeLids.WIDE;
        _pupil.IsOpen = true;
        _animator.Set("gazing", true);
        _charge.Play();
        Play("Enemies/giant-eye-gazes");
        yield return Wait.Seconds(LASER_WARNING);
        Shake(0.4f, LASER_TRIGGER_PULLED_DURATION);
        _laserRifleGiantEye.PullTrigger();
        yield return Wait.Seconds(LASER_TRIGGER_PULLED_DURATION);
        _laserRifleGiantEye.ReleaseTrigger();
        _charge.Stop();
        _animator.Set("gazing", false);
        _pupil.IsOpen = false;
        _lids.Open = GiantEyeLids.WATCHFUL;
        yield return Wait.Seconds(ATTACK_COOLDOWN);
    }

    /// <summary>It rolls over everything in its way until a wall stops it.</summary>
    private IEnumerator<Wait> RollAttack()
    {
        // Otherwise LookAtPlayer would turn the eyeball in Live while TurnTo does the same.
        _canLookAtPlayer = false;
        _animator.Set("rolling", true);
        for (int i = 0; i < TOT_ROLLS; i++)
        {
            yield return Wait.For(TurnTo(Player.Transform.Position));
            yield return Wait.For(Roll());
            yield return Wait.For(BounceBack());
            yield return Wait.Seconds(i < TOT_ROLLS - 1 ? ROLL_COOLDOWN_DELAY : 0);
        }
        yield return Wait.For(GoHome());
        // _lookYaw is out of date after the rolls, so it takes the present yaw before LookAtPlayer
        // resumes; otherwise the eye would swing towards the old one.
        _animator.Set("rolling", false);
        (_canLookAtPlayer, _ignoresContacts, _lookYaw) = (true, false, _eyeballContainer.Transform.Yaw);
        // Drops the whole turns gathered while rolling: a _spin of 1100 becomes 20, so it settles
        // with a small turn instead of three full ones.
        float spin = Angle.Delta(0, _spin);
        yield return Wait.For(Change.Over(TURN_DURATION, t => _spin = Easing.EaseOutBack(spin, 0, t)));
    }

    /// <summary>
    /// The direction is fixed at the call, so a player who moves during the turn can get out of the
    /// way.
    /// </summary>
    private IEnumerator<Wait> TurnTo(Vector3 place)
    {
        _rollDirection = Misc.Normalize((place - Transform.Position) with { Y = 0 });
        RollsToward = _rollDirection;
        _lids.Open = GiantEyeLids.SQUINT;
        Play("Enemies/giant-eye-turns");
        float start = _eyeballContainer.Transform.Yaw, turn = Angle.Delta(start, Angle.Of(_rollDirection)), spin = Angle.Delta(0, _spin);
        return Change.Over(TURN_DURATION, t =>
        {
            _eyeballContainer.Transform.Yaw = start + Easing.EaseOutBack(0, turn, t);
            // The goal itself moves with t and ends at -25, so the ball leans back before it
            // rolls.
            _spin = Easing.EaseOutBack(spin, -25 * t, t);
        });
    }

    private IEnumerator<Wait> Roll()
    {
        _ignoresContacts = false;
        SfxManager.Instance.Play(_unfilteredAudiosource, "Enemies/giant-eye-rolling", loop: true, volume: 0.65f);
        Splash();
        // It moves at least once before it looks for a wall. From rest the speed reaches 100 after
        // 50 steps.
        do
        {
            _rollingSpeed = Math.Min(_rollingSpeed + ROLLING_SPEED_INCR, MAX_ROLLING_SPEED);
            Advance(Time.Step);
            Crush();
            Bleed();
            yield return Wait.Physics;
        }
        while (!IsWallAhead(_rollingSpeed * Time.Step));
        Crash();
    }

    private void Advance(float seconds)
    {
        Transform.Position += _rollDirection * (_rollingSpeed * seconds);
        _spin += _rollingSpeed * seconds * SPIN_OF_A_UNIT;
    }

    private void Crush()
    {
        Physics.OverlapSphere(Transform.Position, RADIUS, EnvironmentLayerMask, _under);
        foreach (var collider in _under)
            collider.Get<Breakwater>()?.Break();
    }

    /// <summary>Leaves stains on the sand while it rolls.</summary>
    private void Bleed()
    {
        // Create comes last, so that a stain is made only when one is due. _lastStain lies at
        // height 0 and the eye at 4, so the 7 units are about 5.7 along the ground.
        if (!IsAshore || Vector3.Distance(Transform.Position, _lastStain) < STAIN_DISTANCE || Templates.Create("Objects/Misc/GiantEyeStain") is not { } stain)
            return;
        stain.Transform.Position = _lastStain = Transform.Position with { Y = 0 };
        _stains.Enqueue(stain);
        if (_stains.Count > MOST_STAINS)
            _stains.Dequeue().Destroy();
    }

    private void Splash() => (IsAshore ? _sand : _surge).Play();

    /// <summary>
    /// The ray starts below or above the ball's middle, so RADIUS covers the ball and way adds the
    /// next step. Breakwaters don't count as walls; being more than 60 units from home does, so a
    /// roll ends on open ground too.
    /// </summary>
    private bool IsWallAhead(float way)
    {
        Physics.RayAll(Transform.Position with { Y = GAZE_HEIGHT }, _rollDirection, RADIUS + way, EnvironmentLayerMask, _ahead);
        return _ahead.Exists(hit => hit.Collider.Get<Breakwater>() == null) || Vector3.Distance(Transform.Position, _inWaterPosition) > FARTHEST_ROLL;
    }

    private void Crash()
    {
        (_ignoresContacts, _rollingSpeed, RollsToward) = (true, 0, null);
        SfxManager.Instance.Stop(_unfilteredAudiosource);
        Play("Enemies/giant-eye-crash", 4);
        Shake(0.5f, 2);
        Splash();
        Misc.CreateDebris(Transform.Position + _rollDirection * RADIUS, 20, 3);
    }

    /// <summary>It rolls back from the wall and does nothing for a moment.</summary>
    private IEnumerator<Wait> BounceBack()
    {
        var start = Transform.Position;
        float spin = _spin;
        _lids.Open = GiantEyeLids.WIDE;
        return Change.Over(BOUNCE_BACK_DURATION, t =>
        {
            Transform.Position = start - _rollDirection * Easing.EaseOutSine(0, BOUNCE_BACK_DISTANCE, t);
            _spin = Easing.EaseOutSine(spin, spin - 180, t);
        });
    }

    private IEnumerator<Wait> GoHome()
    {
        yield return Wait.For(TurnTo(_inWaterPosition));
        // TurnTo has set it again, but the way home is no attack.
        RollsToward = null;
        var start = Transform.Position;
        float way = Vector3.Distance(start, _inWaterPosition), spin = _spin;
        yield return Wait.For(Change.Over(MOVE_BACK_TO_WATER_DURATION, t =>
        {
            float part = Easing.EaseInOutSine(0, 1, t);
            Transform.Position = Vector3.Lerp(start, _inWaterPosition, part);
            // The spin follows the eased way: 30 units give about 220 degrees in all.
            _spin = spin + part * way * SPIN_OF_A_UNIT;
        }));
        _surge.Play();
        _lids.Open = GiantEyeLids.WATCHFUL;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        // Before activation a touch does nothing; afterwards it hurts even when the eye isn't
        // rolling, unless _ignoresContacts is set.
        if (Activated && !_ignoresContacts && other.Object == Player.Object)
            DamagePlayer(ROLL_DAMAGE);
    }
}
