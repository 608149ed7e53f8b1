/*
 * Runs the fight through flags that Live, CheckForAttack and the attack methods share.
 * CheckForAttack picks an attack by distance and phase; the attack raises Attacking and finishes
 * in EndAttack, which looks for the next one at once, or in BlastComplete, which rests first. The
 * belt attack is a timed routine, while melee, mines and blast trigger a clip and go on in
 * separate climax and end methods. The phase sets the speed and the pace of the shared Heartbeat,
 * which charging, faltering and death also change.
 */
namespace Drossen;

/// <summary>The boss of the transport centre. It strikes a player who is near and shoots at one who is far, later also throws mines, and in its last phase charges a large explosion from which pillars protect.</summary>
public sealed class Heart : AbstractBoss
{
    public enum FightPhase { ONE, TWO, THREE }

    private const float
        SHOOTING_AVAILABILITY_WAIT = 5, MINES_ATTACK_AVAILABILITY_WAIT = 5, BLAST_PROBABILITY = 0.75f, SHOOTING_OR_MINES_PROBABILITY_RATIO = 0.5f, SHOOTING_WEAPON_CHOICE_RATIO = 0.5f,
        BELT_START_DURATION = 1, SHOOT_ATTACK_DURATION = 8, BELT_STOP_DURATION = 1, SPEED_WHILE_SHOOTING_FACTOR = 0.33f, BELT_ROTATION_SPEED = 60,
        MINES_SHOT_RADIUS = 9, MINES_SHOT_HEIGHT = 2, MINE_SIZE = 1, FALTER_DURATION = 3, BLAST_CHARGE_DURATION = 2.7f, LUNGE = 2, TURN_IN_BLOW = 0.3f;
    private const int TOT_MINES_PER_SHOT = 2, TOT_MINES_SHOTS = 5, MINES_ANGLES = 10;

    /// <summary>
    /// Two thresholds make three phases, so HASTE and FightPhase must each keep three entries in
    /// the same order; PhaseIndex indexes the one and is cast to the other.
    /// </summary>
    private static readonly float[] PHASES = [0.75f, 0.4f];
    /// <summary>For each phase: beats a second, and the factor on its speed.</summary>
    private static readonly (float Beats, float Speed)[] HASTE = [(0.8f, 1), (1.1f, 1.3f), (1.5f, 1.8f)];
    /// <summary>
    /// Beats while the blast charges, well above the 1.5 of the last phase, so that the charge can
    /// be told by its pulse.
    /// </summary>
    private const float RACING = 2.6f;

    internal float _maxMeleeDistance, _minShootingOrMinesDistance, _forcedAttackCooldownDuration, _meleeAttackRadius, _blastWaveRadius;
    internal int _attackDamage, _blastWaveDamage;
    internal SceneObject _attackCenter = null!;
    internal SteppingLegs _legs = null!;
    internal List<HeartGun> _guns = [];
    internal ParticleSystem _blastChargingPS = null!;
    /// <summary>The rim shows how far the explosion will reach; the fill grows to the rim until it explodes.</summary>
    internal SceneObject _blastRim = null!, _blastFill = null!;
    /// <summary>Blood of its entrance and of its death.</summary>
    internal ParticleSystem _tear = null!, _spurt = null!;
    internal AudioSource _secondaryAudioSource = null!;

    /// <summary>
    /// Both availability counters start at 0, so neither guns nor mines can be used until five
    /// seconds have been counted in Live.
    /// </summary>
    private float _minesAttackAvailabilityCounter, _shootingAvailabilityCounter, _minesShotStartAngle, _beltYaw;
    /// <summary>Its direction while it slept, which it keeps until the fight begins.</summary>
    private float _yaw;
    private int _minesShotsCounter;
    /// <summary>
    /// _rotatingBelt covers the whole belt attack, _attackingWithMines all volleys of a mines
    /// attack, and _lunging just the approach before the blow lands.
    /// </summary>
    private bool _rotatingBelt, _attackingWithMines, _blasting, _lunging;
    private Countdown _faltering;

    private FightPhase Phase => (FightPhase)PhaseIndex;
    private bool ShootingAvailable => _shootingAvailabilityCounter >= SHOOTING_AVAILABILITY_WAIT;
    private bool MinesAttackAvailable => _minesAttackAvailabilityCounter >= MINES_ATTACK_AVAILABILITY_WAIT;
    private bool CloseEnoughToMelee => DistanceFromPlayer() <= _maxMeleeDistance;
    private bool FarEnoughToShootOrMines => DistanceFromPlayer() >= _minShootingOrMinesDistance;

    protected override IReadOnlyList<float> PhaseShares => PHASES;
    /// <summary>
    /// The belt's factor wins over the lunge. In the last phase the heart moves at 1.8 * 0.33,
    /// about 0.59 of its base pace, while shooting, and at 3.6 times that pace in a lunge.
    /// </summary>
    protected override float Pace => base.Pace * HASTE[PhaseIndex].Speed * (_rotatingBelt ? SPEED_WHILE_SHOOTING_FACTOR : _lunging ? LUNGE : 1);

    protected override void OnCreate()
    {
        _yaw = Transform.Yaw;
        base.OnCreate();
        // Live turns the body through TurnToPlayer, at a reduced rate in a lunge; an agent that
        // also turned it would work against that.
        _agent.TurnsBody = false;
        _blastRim.Active = false;
    }

    protected override void Appear()
    {
        Transform.Yaw = _yaw;
        _animator.Trigger("intro");
        Shake(0.3f, 3);
    }

    /// <summary>Called by its entrance clip, at each beat.</summary>
    private void IntroHeartbeat()
    {
        Play("Enemies/heart-heartbeat", 2);
        _tear.Play();
        Shake(0.6f, 0.4f);
    }

    public override void Activate()
    {
        base.Activate();
        Heartbeat.Pace = HASTE[PhaseIndex].Beats;
        StartAttackCooldown(FIRST_PAUSE);
    }

    protected override void Live()
    {
        base.Live();
        if (!Activated)
            return;
        // Comes before the check below, so the belt keeps turning under a running shoot attack
        // even while the heart falters.
        TurnBelt();
        if (StandsStill || _faltering.IsRunning)
            return;
        // Time spent standing still, faltering or shooting does not count toward the next
        // shooting, so the five seconds are time in which the heart is free to move.
        if (!_rotatingBelt)
        {
            TurnToPlayer(_lunging ? TURN_IN_BLOW : 1);
            _shootingAvailabilityCounter += Time.Delta;
        }
        if (!_attackingWithMines)
            _minesAttackAvailabilityCounter += Time.Delta;
    }

    private void TurnBelt()
    {
        if (!_rotatingBelt)
            return;
        _beltYaw += BELT_ROTATION_SPEED * Time.Delta;
        _animator.Bone("belt").Turn = new(0, _beltYaw, 0);
    }

    /// <summary>
    /// True means that an attack has begun. Between the melee distance and the shooting distance
    /// nothing is chosen, and the heart just keeps coming closer or waits for the player to move.
    /// </summary>
    protected override bool CheckForAttack()
    {
        if (_faltering.IsRunning)
            return false;
        if (CloseEnoughToMelee)
        {
            if (Phase == FightPhase.THREE && Rng.Chance(BLAST_PROBABILITY))
                Blast();
            else
                MeleeAttack();
            return true;
        }
        if (!FarEnoughToShootOrMines)
            return false;
        if (Phase == FightPhase.ONE)
            return TryShoot();
        // The roll decides which is tried first, not which is used: if it favours shooting but
        // that counter stands at 3 of 5, the mines still get their chance.
        return Rng.Chance(SHOOTING_OR_MINES_PROBABILITY_RATIO) ? TryShoot() || TryMines() : TryMines() || TryShoot();
    }

    private bool TryShoot()
    {
        if (ShootingAvailable)
            Run(ShootAttack());
        // Reads the flag that ShootAttack raises before its first yield, so the answer is right
        // only if Run enters the routine at once.
        return _rotatingBelt;
    }

    private bool TryMines()
    {
        if (MinesAttackAvailable)
            MinesAttack();
        return _attackingWithMines;
    }

    private void EndAttack()
    {
        (Attacking, StandsStill) = (false, false);
        StartCheckForAttack();
    }

    /// <summary>
    /// Begins the lunge and the clip but hurts nobody yet: AttackClimax strikes, and AttackEnd
    /// lowers the front legs' flag and frees the heart.
    /// </summary>
    private void MeleeAttack()
    {
        Attacking = _lunging = _legs._frontStrikes = true;
        Play("Enemies/heart-melee-charge", 2);
        _animator.Trigger("melee");
    }

    /// <summary>
    /// Roots the heart and ends the lunge at the moment of the blow, so that it doesn't slide on
    /// past its target; EndAttack lets it move again.
    /// </summary>
    private void AttackClimax()
    {
        (StandsStill, _lunging) = (true, false);
        Play("Enemies/maggot-spikes-out", 4);
        Misc.CreateDebris(_attackCenter.Transform.Position, 8, 1);
        ShakeNear(0.5f, 0.4f);
        Strike(_attackCenter.Transform.Position, _meleeAttackRadius, _attackDamage);
    }

    private void AttackEnd()
    {
        _legs._frontStrikes = false;
        EndAttack();
    }

    /// <summary>The belt turns with the guns on it: the player runs along with it, or hides behind a pillar.</summary>
    private IEnumerator<Wait> ShootAttack()
    {
        (Attacking, _rotatingBelt, _shootingAvailabilityCounter) = (true, true, 0);
        Play("Enemies/heart-start-rotating-belt");
        _guns.ForEach(gun => gun.TakeAim());
        yield return Wait.Seconds(BELT_START_DURATION);
        // Rolled once for the whole belt, so that the guns fire the same choice of weapon
        // together.
        bool useAltShootingWeapon = Rng.Chance(SHOOTING_WEAPON_CHOICE_RATIO);
        _guns.ForEach(gun => gun.StartShooting(useAltShootingWeapon));
        // The starting second is part of the eight, so the guns fire for seven. With the stopping
        // second the belt turns for nine, which at 60 degrees a second is one and a half turns.
        yield return Wait.Seconds(SHOOT_ATTACK_DURATION - BELT_START_DURATION);
        _guns.ForEach(gun => gun.StopShooting());
        yield return Wait.Seconds(BELT_STOP_DURATION);
        _rotatingBelt = false;
        EndAttack();
    }

    /// <summary>
    /// Throws one volley. MinesShotEnd calls it again until five are done, so a full attack throws
    /// up to ten mines, and the wait is set back to 0 at each volley.
    /// </summary>
    private void MinesAttack()
    {
        (Attacking, StandsStill, _attackingWithMines, _minesAttackAvailabilityCounter) = (true, true, true, 0);
        _animator.Trigger("minesShot");
        // One unit of the roll is 18 degrees: a roll of 3 sends the first mine off at 54 degrees
        // and the second, half a turn further, at 234.
        _minesShotStartAngle = Rng.Range(0, MINES_ANGLES + 1) * MathF.PI / MINES_ANGLES;
        Play("Weapons/grenade-launcher-shot");
        for (int i = 0; i < TOT_MINES_PER_SHOT; i++)
            ThrowMine(_minesShotStartAngle + i * MathF.PI);
    }

    private void ThrowMine(float angle)
    {
        // With no mine to be had from the pool this one is left out, and the volley goes on
        // without it.
        if (MiscPool.Instance.GetFromPool<HeartMine>(HeartMine.NAME) is not { } mine)
            return;
        var way = new Vector3(MathF.Cos(angle), 0, MathF.Sin(angle));
        // A wall may be closer than the place where mines start.
        float distance = Physics.Ray(Transform.Position + new Vector3(0, MINES_SHOT_HEIGHT, 0), way, MINES_SHOT_RADIUS + MINE_SIZE, EnvironmentLayerMask, out var wall) ? wall.Distance - MINE_SIZE : MINES_SHOT_RADIUS;
        // With a free way the mine starts 9 units out. A wall at 6 puts it at 5, one mine's size
        // before the wall, so that it doesn't start inside.
        mine.Transform.Position = Transform.Position + way * distance + new Vector3(0, MINES_SHOT_HEIGHT, 0);
        mine.Init(way);
    }

    private void MinesShotEnd()
    {
        _minesShotsCounter++;
        if (_minesShotsCounter < TOT_MINES_SHOTS)
        {
            MinesAttack();
            return;
        }
        (_attackingWithMines, _minesShotsCounter) = (false, 0);
        EndAttack();
    }

    private void Blast()
    {
        (Attacking, _blasting, StandsStill) = (true, true, true);
        _blastChargingPS.Play();
        _blastRim.Active = true;
        // Only the picture of the charge: the explosion comes from BlastClimax and not from this
        // timer, so the duration has to match the clip if the full rim is to mean "now".
        Run(Change.Over(BLAST_CHARGE_DURATION, t => _blastFill.Transform.LocalScale = new(t, 1, t)));
        _animator.Trigger("blast");
        SfxManager.Instance.PlayOneShot(_secondaryAudioSource, "Enemies/heart-blast-charging", 2);
        Shake(0.15f, 3);
        Heartbeat.Pace = RACING;
    }

    private void BlastClimax()
    {
        StopCharging();
        Shake(0.35f, 0.75f);
        MiscPool.Instance.GetFromPool<HeartBlastWave>(HeartBlastWave.NAME)?.Init(Transform.Position, Object, _blastWaveDamage, _blastWaveRadius, false);
        Play("Enemies/heart-blast", 3);
        Heartbeat.Pace = HASTE[PhaseIndex].Beats;
    }

    /// <summary>
    /// Shared by the explosion and by death, so that a heart killed while charging leaves no rim,
    /// particles or sound behind.
    /// </summary>
    private void StopCharging()
    {
        _blastRim.Active = false;
        _blastChargingPS.Stop();
        _blastChargingPS.Clear();
        SfxManager.Instance.Stop(_secondaryAudioSource);
    }

    /// <summary>Rests after the explosion.</summary>
    private void BlastComplete()
    {
        (_blasting, StandsStill) = (false, false);
        StartAttackCooldown(_forcedAttackCooldownDuration);
    }

    /// <summary>Each phase makes it faster.</summary>
    protected override void OnPhase()
    {
        // A phase that begins during a charge must not calm the racing pulse; BlastClimax sets the
        // pace of the new phase afterwards.
        Heartbeat.Pace = _blasting ? RACING : HASTE[PhaseIndex].Beats;
        Play("Enemies/heart-melee-charge", 2.5f, pitch: 0.7f);
        _tear.Play();
        Shake(0.6f);
    }

    /// <summary>A destroyed node stops it for a moment and shortens the time that it stays stone.</summary>
    internal void Falter()
    {
        CrackShell();
        // While this runs, Live neither turns the heart nor counts its waits, and CheckForAttack
        // refuses new attacks. An attack already begun is not cancelled here.
        _faltering.Start(FALTER_DURATION);
        Run(Skip());
    }

    private IEnumerator<Wait> Skip()
    {
        Heartbeat.Pace = 0;
        yield return Wait.Seconds(FALTER_DURATION);
        Heartbeat.Pace = HASTE[PhaseIndex].Beats;
    }

    protected override void OnDeath()
    {
        base.OnDeath();
        (_rotatingBelt, _attackingWithMines, _blasting) = (false, false, false);
        // The guns keep their own trigger state, so lowering the flags above would not silence
        // them.
        _guns.ForEach(gun => gun.StopShooting());
        StopCharging();
        Run(StopBeating());
    }

    /// <summary>The pulse of everything in the room slows down and stops.</summary>
    private IEnumerator<Wait> StopBeating()
    {
        // The pace falls from 0.8 through 0.65, 0.5, 0.35 and 0.2 to 0.05: six spurts, 0.7 seconds
        // apart, before the flesh turns dead after 4.2 seconds.
        for (float pace = HASTE[0].Beats; pace > 0; pace -= 0.15f)
        {
            Heartbeat.Pace = pace;
            _spurt.Play();
            yield return Wait.Seconds(0.7f);
        }
        Heartbeat.Pace = 0;
        _meshRenderer.Material = SharedMaterials.DeadFleshMaterial;
        Misc.CreateDebris(Transform.Position, 8, 1);
        Shake(0.5f, 0.5f);
    }
}
