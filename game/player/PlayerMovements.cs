/*
 * Turns the keys into pushes on a physics body. In each frame OnFrame reads the keys, lets a
 * seated player get up, picks the gait, updates the stamina and then either dashes or walks.
 * _movements, _movingDirection and _speedMult carry the result of one step to the next, so the
 * order matters. A dash starts in Dash and lasts until the animation helper raises OnDashComplete.
 * Gas, a boss, the start of a level and game over change the same state through events, and what
 * takes time runs as a routine.
 */
namespace Drossen;

/// <summary>Walks, runs on stamina and dashes.</summary>
public sealed partial class PlayerMovements : Component
{
    private const float
        WALK_SPEED_MULT = 190, RUN_SPEED_MULT = 280, AIMING_WALK_SPEED_MULT = 100, SLOWED_DOWN_SPEED_MULT = 75,
        DASH_FORCE = 400, DASH_DRAG = 3.5f, WALK_DRAG = 10, INVINCIBILITY_TIME = 0.216f,
        CHECK_FLOOR_VISITED_INTERVAL = 1, CHECK_FLOOR_VISITED_DISTANCE = 3,
        DECREASE_SPRINT_FACTOR = 0.25f, RECOVER_SPRINT_FACTOR = 0.1f, SLOWED_DOWN_DURATION = 1.5f,
        STEP_SPEED = 7;
    /// <summary>Below this share of his usual speed something is in his way.</summary>
    private const float HELD_SPEED = 0.5f;
    public const float MIN_RECHARGING_SPRINT = 0.2f, DASH_SPRINT_CONSUMPTION = 0.2f;

    internal Body _body = null!;
    internal PlayerAnimatorHelper _animationHelper = null!;
    internal AudioSource _audioSource = null!;
    internal ParticleSystem _dashSmoke = null!;
    internal Transform _checkFloorVisitedTransform = null!;

    private PlayerMain _playerMain = null!;
    private Vector3 _movements, _movingDirection;
    private float _speedMult;
    /// <summary>
    /// _rechargingMinSprint forbids running until stamina is back at 0.2. _dashEnable is false from
    /// the start of a dash until one frame after its end.
    /// </summary>
    private bool _rechargingMinSprint, _dashEnable = true, _slowedDown;
    private readonly Sidestep _sidestep = new();
    private Routine? _resetSlowedDown;

    public readonly GameEvent OnDash = new();

    /// <summary>The enemy that holds him. He drags it along, and a dash frees him.</summary>
    internal SceneObject? Holder { get; set; }
    internal bool IsFree => !IsAlive(Holder) && !UsingTurret;

    public bool Running { get; private set; }
    public bool Dashing { get; private set; }
    public bool DashingInvincibility { get; private set; }
    public float SprintLeft { get; private set; } = 1;
    public float MovingDirectionAngle { get; private set; }
    /// <summary>The direction that the player's keys ask for; null while they ask for none.</summary>
    internal float? WantedAngle => _movements == Vector3.Zero ? null : MovingDirectionAngle;

    protected override void OnCreate()
    {
        _playerMain = Get<PlayerMain>()!;
        _body.Drag = WALK_DRAG;
        EventManager.OnLevelStart.Add(OnLevelStart);
        EventManager.OnSporeGasContact.Add(OnSporeGasContact);
        EventManager.OnBossTrigger.Add(OnBossTrigger);
        EventManager.OnGameOver.Add(OnGameOver);
        _animationHelper.OnDashComplete.Add(OnDashComplete);
        _animationHelper.OnStep.Add(OnStep);
        PrepareTurretUse();
    }

    /// <summary>
    /// Sitting and game over both leave the body kinematic, so it has to be freed here before he
    /// can walk. _rechargingMinSprint needs no reset: with SprintLeft at 1, RecoverStamina clears
    /// it the next time it runs.
    /// </summary>
    public void Reset()
    {
        _body.IsKinematic = false;
        _body.Stop();
        SprintLeft = 1;
        _slowedDown = false;
        Holder = _seat = null;
        _playerMain.Animator.Set("sitting", false);
    }

    protected override void OnFrame()
    {
        if (GameData.IsPlayHeld)
            return;
        ReadMovement();
        // StandsUp looks at the _movements that ReadMovement has just set. While he stays seated
        // the frame ends here, so no gait, stamina or push is worked out.
        if (IsSeated && !StandsUp())
            return;
        ChooseGait();
        RecoverStamina();
        if (CanDash())
            Dash();
        else
            Move();
        // Aiming, a melee swing and a dash set the rotation themselves; turning him to his way
        // here would undo that.
        if (!_playerMain.PlayerShoot.FacesAim && !_playerMain.Swinging && !Dashing)
            Face(_movingDirection);
    }

    private void ReadMovement()
    {
        // During a dash the last direction is kept, so the keys can't bend it. At a turret it
        // stays at the zero that UseTurret has set.
        if (!Dashing && !UsingTurret)
            _movements = Controls.OnGround(new(Input.Axis("MoveHorizontal"), 0, Input.Axis("MoveVertical")));
        _movingDirection = Misc.Normalize(_movements);
        MovingDirectionAngle = Angle.Of(_movements);
        _playerMain.Animator.Set("aiming", _playerMain.Aiming);
    }

    private void ChooseGait()
    {
        bool moves = !Dashing && _movements != Vector3.Zero;
        Running = moves && Input.Held("Run") && SprintLeft > 0 && !_playerMain.Aiming && !_rechargingMinSprint && !_slowedDown && !IsAlive(Holder);
        _playerMain.Animator.Set("walking", moves && !Running);
        _playerMain.Animator.Set("running", Running);
        _speedMult = !moves ? 0 : Running ? RUN_SPEED_MULT : _playerMain.Aiming ? AIMING_WALK_SPEED_MULT : WALK_SPEED_MULT;
        // With a StaminaMult of 1, full stamina lasts 1 / 0.25 = 4 s of running.
        if (Running)
            SpendStamina(DECREASE_SPRINT_FACTOR * Time.Delta);
    }

    /// <summary>At 0 he has to recover a part of it before he can run again.</summary>
    private void SpendStamina(float amount)
    {
        // A StaminaMult of 2 halves the cost, so a dash takes 0.1 instead of 0.2. A dash out of a
        // grip may cost more than is left: 0.1 - 0.2 ends at 0 and starts the forced recharge.
        SprintLeft -= amount / PlayerStats.StaminaMult;
        if (SprintLeft >= 0)
            return;
        SprintLeft = 0;
        _rechargingMinSprint = true;
    }

    private void RecoverStamina()
    {
        if (Input.Released("Run") && Input.Released("Dash") && SprintLeft < MIN_RECHARGING_SPRINT)
            _rechargingMinSprint = true;
        // Holding the run key while he moves stops the recovery, even if he can only walk. The
        // forced recharge ignores that, so from 0 he is back at 0.2 after 2 s with the key still
        // held.
        bool rests = SprintLeft < 1 && !Dashing && (!Input.Held("Run") || _movements == Vector3.Zero);
        if (!rests && !_rechargingMinSprint)
            return;
        SprintLeft = Math.Min(SprintLeft + RECOVER_SPRINT_FACTOR * Time.Delta, 1);
        if (SprintLeft >= MIN_RECHARGING_SPRINT)
            _rechargingMinSprint = false;
    }

    /// <summary>
    /// TearsFree comes after the key, the last dash and the turret have been checked, because it
    /// may change _movingDirection. Without an enemy's grip he needs a direction and more than 0.2
    /// stamina; exactly 0.2 is not enough.
    /// </summary>
    private bool CanDash() => Input.Pressed("Dash") && _dashEnable && !UsingTurret && (TearsFree() || _movements != Vector3.Zero && !_slowedDown && SprintLeft > DASH_SPRINT_CONSUMPTION);

    /// <summary>A dash out of an enemy's grip needs no stamina. Without a direction it goes away from the enemy.</summary>
    private bool TearsFree()
    {
        if (!IsAlive(Holder))
            return false;
        // Dash reads _movingDirection straight after this check, so the way out has to be set
        // here.
        if (_movements == Vector3.Zero)
            _movingDirection = Misc.Direction(Holder.Transform.Position, Transform.Position);
        return true;
    }

    /// <summary>Jumps backward in one of eight directions.</summary>
    private void Dash()
    {
        SfxManager.Instance.PlayOneShot(_audioSource, "Player/dodge", 0.7f);
        Dashing = true;
        _dashEnable = false;
        Run(BeInvincible());
        SpendStamina(DASH_SPRINT_CONSUMPTION);
        _playerMain.Animator.Trigger("dash");
        OnDash.Dispatch();
        // Less drag lets the single impulse carry him further. OnDashComplete restores the walking
        // value.
        _body.Drag = DASH_DRAG;
        // The direction is rounded on the axes of the stick, not of the world: (0.95, 0.3) becomes
        // (1, 0), and (0.7, 0.7) becomes (1, 1).
        var way = Controls.OnStick(_movingDirection);
        _body.Push(Controls.OnGround(new(MathF.Round(way.X), 0, MathF.Round(way.Z))) * DASH_FORCE, Push.Impulse);
        // He keeps this rotation because OnFrame doesn't turn him while Dashing is set.
        Face(-_movingDirection);
        _dashSmoke.Play();
    }

    /// <summary>Protects him from radiation for the first part of a dash. All other damage is avoided during the whole dash: see `PlayerMain.Take`.</summary>
    private IEnumerator<Wait> BeInvincible()
    {
        DashingInvincibility = true;
        for (float left = INVINCIBILITY_TIME; left > 0; left -= Time.Delta)
            yield return Wait.Frame;
        DashingInvincibility = false;
    }

    /// <summary>
    /// The animation decides when the dash is over, so the drag, the smoke and the keys depend on
    /// this event.
    /// </summary>
    private void OnDashComplete()
    {
        Dashing = false;
        _body.Drag = WALK_DRAG;
        _dashSmoke.Stop();
        Run(EnableDash());
    }

    private IEnumerator<Wait> EnableDash()
    {
        yield return Wait.Frame;
        _dashEnable = true;
    }

    private void Move()
    {
        // Replaces the speed that ChooseGait has set. It has to happen before RoundEdges, which
        // compares his velocity with _speedMult.
        if (_slowedDown || IsAlive(Holder))
            _speedMult = SLOWED_DOWN_SPEED_MULT;
        _playerMain.Animator.Set("movements", _body.Velocity.Length() / STEP_SPEED);
        _body.Push(RoundEdges(_movingDirection) * _speedMult * Time.Delta, Push.Velocity);
    }

    /// <summary>Leads him round an obstacle that he only touches at its edge, unless he aims: he may be in cover.</summary>
    private Vector3 RoundEdges(Vector3 way)
    {
        // _speedMult / WALK_DRAG is taken as his usual speed: 190 / 10 = 19 when he walks, so 9.5
        // or less counts as held. The dot product measures only the speed along the wanted way, so
        // sliding sideways along a wall counts as slow too.
        bool isSlow = Vector3.Dot(_body.Velocity, way) <= HELD_SPEED * _speedMult / WALK_DRAG;
        return way != Vector3.Zero && isSlow && !_playerMain.Aiming ? _sidestep.Find(Transform.Position, way) : way;
    }

    private void Face(Vector3 direction)
    {
        if (direction != Vector3.Zero)
            Transform.Rotation = Angle.Look(direction);
    }

    private void OnStep()
    {
        SfxManager.Instance.PlayOneShot(_audioSource, "Player/player-step", 0.75f);
        Ground.Answer(_audioSource, Transform.Position, 0.75f, ignoreMinTimePassed: true);
    }

    private void OnLevelStart() => Run(CheckFloorVisited());

    private IEnumerator<Wait> CheckFloorVisited()
    {
        int floors = Layers.Mask("FloorRoof");
        while (true)
        {
            yield return Wait.RealSeconds(CHECK_FLOOR_VISITED_INTERVAL);
            // Only the layer FloorRoof is tested, at most 3 units down. A collider without a
            // LevelPartFloor is passed over.
            if (Physics.Ray(_checkFloorVisitedTransform.Position, -Transform.Up, CHECK_FLOOR_VISITED_DISTANCE, floors, out var hit))
                hit.Collider.Get<LevelPartFloor>()?.RequestVisited();
        }
    }

    private void OnSporeGasContact()
    {
        _slowedDown = true;
        // Each contact starts the 1.5 s anew: after contacts at 0 s and 1 s he is slow until 2.5
        // s. Without the stop, the first routine would free him at 1.5 s.
        Stop(_resetSlowedDown);
        _resetSlowedDown = Run(ResetSlowedDown());
    }

    private IEnumerator<Wait> ResetSlowedDown()
    {
        yield return Wait.Seconds(SLOWED_DOWN_DURATION);
        _slowedDown = false;
    }

    private void OnBossTrigger(AbstractBoss boss, Vector3 cameraOffset, float fov, bool purgeOtherEnemies)
    {
        // OnFrame doesn't update the gait while play is held, so these flags would otherwise keep
        // the walk animation going.
        _movements = Vector3.Zero;
        _playerMain.Animator.Set("walking", false);
        _playerMain.Animator.Set("running", false);
    }

    private void OnGameOver()
    {
        // He goes back to his own parent before the body is frozen. Reset makes the body movable
        // again.
        if (UsingTurret)
            LeaveTurret();
        _body.Stop();
        _body.IsKinematic = true;
    }
}
