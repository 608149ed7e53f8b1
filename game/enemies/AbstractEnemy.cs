namespace Drossen;

/// <summary>The base of all enemies and bosses. It waits until it sees the player (`Activate`), hunts him, dies, and is reused from the pool.</summary>
public abstract partial class AbstractEnemy : Component, IKillable
{
    public enum HealthBarType { DEFAULT, BOSS, NONE }

    private const float UPDATE_DESTINATION_INTERVAL = 0.25f, CHECK_PLAYER_FOR_ACTIVATION_INTERVAL = 1, CHECK_PLAYER_RAY_DISTANCE = 100, FLANKING = 1.5f;
    /// <summary>Seconds from `Call` until it wakes: a random value between these.</summary>
    private const float SOONEST_RISE = 0.15f, LATEST_RISE = 0.9f;
    /// <summary>Heights of its blows and of its eyes: blows pass over crates, which are 3.15 high, and it also sees over desks and flower beds.</summary>
    private static readonly Vector3 CHECK_PLAYER_RAY_HEIGHT = new(0, 3.3f, 0), EYES = new(0, 4.6f, 0);

    internal int _life = 1;
    internal int _points;
    internal Agent _agent = null!;
    internal Body _body = null!;
    internal BoxCollider _boxCollider = null!;
    internal Renderer _meshRenderer = null!;
    internal VisibleInvisibleTrigger _visibleInvisibleTrigger = null!;
    internal Animator _animator = null!;
    internal AudioSource _audioSource = null!;
    internal HealthBarType _healthBarType;
    /// <summary>Its speed comes from the walking clip instead of from `_agent`.</summary>
    internal bool _useRootMotion;
    internal float _rootMotionCustomMultiplier = 1;
    /// <summary>How fast `_direction` follows the real direction to the player.</summary>
    internal float _findingPlayerSpeed = 5;
    /// <summary>The chance that it finds the player through walls.</summary>
    internal float _huntForPlayerProbability;
    /// <summary>Its attacks are announced and can be avoided: see `Blow.IsHard`.</summary>
    internal bool _strikesHard;
    /// <summary>It wakes, but never walks.</summary>
    internal bool _isRooted;

    protected Vector3 _direction;                       // toward the player, with a little delay
    protected float _speedRandomness = 1;
    protected int _originalLife;
    protected Skin _skin = null!;
    protected float _baseSpeed;
    private Wardrobe _wardrobe = null!;
    private bool _hasLivedBefore, _attacking, _isCalled;
    private int _checkForPlayerLayerMasks;
    private Routine? _updateDestinationRoutine;

    /// <summary>Placed when the level was built. Its death counts down the enemies left in the level.</summary>
    public bool SpawnedAtStart;
    public bool Loner;
    /// <summary>The wave that released it.</summary>
    public string WaveId = "";

    public virtual int Life => _life;
    public virtual AudioSource AudioSource => _audioSource;
    /// <summary>The heading toward the player, 0 to 360.</summary>
    public virtual float Heading => Misc.PositiveAngle(Angle.Of(_direction));
    public int Points => _points;
    public bool Activated { get; private set; }
    public bool Dead { get; private set; }
    public bool IsBoss => this is AbstractBoss;
    /// <summary>False while it is not visible.</summary>
    public bool CanGetDamage => _canGetDamage;

    public bool Attacking
    {
        get => _attacking;
        set => _animator.Offer("attacking", _attacking = value);
    }

    /// <summary>Most kinds draw a slightly different speed at each spawn; true turns that off.</summary>
    protected virtual bool IsAlwaysAsFast => false;

    /// <summary>Its speed, drawn at each spawn.</summary>
    protected float Speed { get; set; }

    /// <summary>The factor on its speed at the moment.</summary>
    protected virtual float Pace => Stunned ? StunRule.Speed : 1;

    /// <summary>Set during attacks. The shock of an explosion also stops it for a moment, whatever this says.</summary>
    protected internal bool StandsStill { get; set; }

    /// <summary>The name of its template, which is also its key in the pool.</summary>
    protected string Name => Object.Name;
    protected static PlayerMain Player => PlayerMain.Instance;
    /// <summary>On nightmare and above, many kinds behave differently; all of them approach from both sides.</summary>
    protected static bool IsNightmare => GameData.Difficulty >= GameData.DifficultyLevel.NIGHTMARE;
    protected static int PlayerLayerMask => Layers.Mask("Player");
    protected static int EnvironmentLayerMask => Layers.Mask("Environment");

    protected override void OnCreate()
    {
        _baseSpeed = _agent.Speed;
        _originalLife = _life;
        _originalConstraints = _body.FreezeRotation;
        _meshRenderer.Material = _meshRenderer.Material?.Name == "CharacterMaterial" ? SharedMaterials.CharacterMaterial : SharedMaterials.CharacterMaterialLight;
        _skin = new(this);
        _wardrobe = Wardrobe.Of(_meshRenderer.Model);
        SplitCash();
        _visibleInvisibleTrigger.OnCustomBecameVisible.Add(OnCustomBecameVisible);
        _visibleInvisibleTrigger.OnCustomBecameInvisible.Add(OnCustomBecameInvisible);
        _animator.Hearer = this;
        if (_useRootMotion)
            _animator.OnRootMotion += OnCustomAnimatorMove;
        EventManager.OnGameOver.Add(OnGameOver);
        EventManager.OnBossTrigger.Add(OnBossTrigger);
    }

    /// <summary>It comes from the pool: everything that its last life has set is reset, such as the wave that it belonged to.</summary>
    protected override void OnEnable()
    {
        (SpawnedAtStart, Loner, WaveId) = (false, false, "");
        (Dead, _isCalled, LeavesCash, _canFlash, _life) = (false, false, false, true, _originalLife);
        Attacking = false;
        RestoreCollider(enabled: true);
        _skin.Show(true);           // some deaths leave nothing to see
        _skin.IsDead = false;
        _meshRenderer.Model = _wardrobe.Next();
        Transform.Rotation = Quaternion.Identity;
        Speed = _baseSpeed * (IsAlwaysAsFast ? 1 : _hasLivedBefore ? Rng.Range(0.7f, 1.4f) : Rng.Range(0.8f, 1.2f));
        _hasLivedBefore = true;
        _agent.Aside = IsNightmare ? (Rng.Chance(0.5f) ? 1 : -1) * Rng.Range(0.7f, FLANKING) : Rng.Range(-1f, 1);
        _speedRandomness = Rng.Range(0.9f, 1.1f);
        _animator.Offer("speedRandomness", _speedRandomness);
        _audioSource.Pitch = Rng.Range(0.85f, 1.1f);
        _checkForPlayerLayerMasks = Rng.Chance(_huntForPlayerProbability) ? PlayerLayerMask : PlayerLayerMask | EnvironmentLayerMask;
        SetupHealthBar();
        StartCheckPlayerForActivation();
    }

    protected virtual void StartCheckPlayerForActivation() => Run(CheckPlayerForActivation(Rng.Range(1f, 4)));

    protected virtual IEnumerator<Wait> CheckPlayerForActivation(float delay)
    {
        yield return Wait.Seconds(delay + CHECK_PLAYER_FOR_ACTIVATION_INTERVAL);
        while (!Activated)
        {
            if (SeesPlayer(EYES, CHECK_PLAYER_RAY_DISTANCE, _checkForPlayerLayerMasks))
            {
                Activate();
                if (LooksAtPlayer)
                    CallRoom();
            }
            yield return Wait.Seconds(CHECK_PLAYER_FOR_ACTIVATION_INTERVAL);
        }
    }

    /// <summary>Wakes all enemies of the same room.</summary>
    private void CallRoom()
    {
        foreach (var enemy in Object.Parent?.AllBelow<AbstractEnemy>() ?? [])
            enemy.Call();
    }

    /// <summary>Wakes it after a short random delay. Bosses only wake by `Trigger`.</summary>
    internal void Call()
    {
        if (_isCalled || Activated || Dead || IsBoss)
            return;
        _isCalled = true;
        Run(Rise());
    }

    private IEnumerator<Wait> Rise()
    {
        yield return Wait.Seconds(Rng.Range(SOONEST_RISE, LATEST_RISE));
        if (!Activated)
            Activate();
    }

    /// <summary>An enemy that is hit while it is visible wakes at once, and the others of its room soon after.</summary>
    private void Startle()
    {
        if (Activated || IsBoss || !_canGetDamage)
            return;
        CallRoom();
        if (_life > 0)
            Activate();
    }

    /// <summary>Wakes it: from now on it hunts the player, whether it sees him or not.</summary>
    public virtual void Activate()
    {
        if (Dead)
            return;
        Activated = true;
        _animator.Set("activated", true);
        if (!_isRooted)
            Hunt();
    }

    private void Hunt()
    {
        StandsStill = false;
        _agent.Enabled = true;
        Restart(ref _updateDestinationRoutine, UpdateDestination());
    }

    private IEnumerator<Wait> UpdateDestination()
    {
        while (true)
        {
            _agent.Destination = Player.Transform.Position;
            LookOut();
            yield return Wait.Seconds(UPDATE_DESTINATION_INTERVAL);
        }
    }

    protected override void OnFrame()
    {
        if (!Dead && !GameData.GameOver)
            Live();
    }

    /// <summary>Called in every frame while both it and the player live.</summary>
    protected virtual void Live()
    {
        _direction = Vector3.Lerp(_direction, Player.Transform.Position - Transform.Position, Math.Clamp(Time.Delta * _findingPlayerSpeed, 0, 1));
        _agent.Stopped = StandsStill || Lurks || _shocked.IsRunning;
        _agent.Speed = Speed * Pace;
        if (_agent.Speed > 0)
            _animator.Offer("speed", _agent.Velocity.Length() / _agent.Speed);
    }

    /// <summary>With `_useRootMotion` the clip sets the speed, until the player is within reach.</summary>
    protected virtual void OnCustomAnimatorMove(Vector3 moved)
    {
        bool isFar = DistanceFromPlayer() > _agent.StoppingDistance;
        _agent.Velocity = isFar ? moved * (_rootMotionCustomMultiplier * Pace / Time.Delta) : Vector3.Zero;
        _animator.Offer("speedRandomness", isFar ? _speedRandomness : 0);
    }

    /// <summary>Called by the walking clips, at each step.</summary>
    protected internal virtual void Step() { }

    /// <summary>Only visible enemies can be hurt.</summary>
    protected virtual void OnCustomBecameVisible() => _canGetDamage = !Dead;

    protected virtual void OnCustomBecameInvisible() => _canGetDamage = false;

    protected virtual void OnGameOver() => RemoveHealthBar();

    /// <summary>When a boss fight begins, enemies that already hunt the player disappear; those that still wait stay.</summary>
    private void OnBossTrigger(AbstractBoss boss, Vector3 cameraOffset, float fov, bool purgeOtherEnemies)
    {
        if (!purgeOtherEnemies || !Activated || boss == this)
            return;
        Object.Destroy();
        EventManager.OnEnemyPurged.Dispatch(Object);
    }

    protected override void OnDisable()
    {
        Activated = _canGetDamage = Lurks = IsInSight = false;
        RemoveHealthBar();
    }

    /// <summary>Starts a routine anew.</summary>
    protected void Restart(ref Routine? routine, IEnumerator<Wait> steps)
    {
        Stop(routine);
        routine = Run(steps);
    }
}
