namespace Drossen;

/// What every enemy and boss is: it waits until it sees the player, hunts, bleeds, dies, and comes back from the pool as new.
public abstract partial class AbstractEnemy : Component, IKillable
{
    public enum HEALTH_BAR_TYPE { DEFAULT, BOSS, NONE }

    private const float UPDATE_DESTINATION_INTERVAL = 0.25f, CHECK_PLAYER_FOR_ACTIVATION_INTERVAL = 1, CHECK_PLAYER_RAY_DISTANCE = 100, FLANKING = 1.5f;
    /// From a call until it is awake.
    private const float SOONEST_RISE = 0.15f, LATEST_RISE = 0.9f;
    /// Blows go over crates, which are 3.15 high; eyes over desks and flower beds too.
    private static readonly Vector3 CHECK_PLAYER_RAY_HEIGHT = new(0, 3.3f, 0), EYES = new(0, 4.6f, 0);

    internal int _life = 1;
    internal int _points;
    internal Agent _nma = null!;
    internal Body _rb = null!;
    internal BoxCollider _boxCollider = null!;
    internal Renderer _meshRenderer = null!;
    internal VisibleInvisibleTrigger _visibleInvisibleTrigger = null!;
    internal Animator _animator = null!;
    internal AudioSource _audioSource = null!;
    internal HEALTH_BAR_TYPE _healthBarType;
    /// The walking clip sets the pace, not the agent's speed.
    internal bool _useRootMotion;
    internal float _rootMotionCustomMultiplier = 1;
    /// How fast its sense of where the player is follows the truth.
    internal float _findingPlayerSpeed = 5;
    /// The chance that it finds the player through walls.
    internal float _huntForPlayerProbability;
    /// One sees in time what it is about to do.
    internal bool _strikesHard;
    /// It wakes, but never leaves its place: others may move it.
    internal bool _isRooted;

    protected Vector3 _direction;                       // toward the player, a little late
    protected float _speedRandomness = 1;
    protected int _originalLife;
    protected Skin _skin = null!;
    protected float _baseNmaSpeed;
    private Wardrobe _wardrobe = null!;
    private bool _hasLivedBefore, _attacking, _isCalled;
    private int _checkForPlayerLayerMasks;
    private Routine? _updateDestinationCO;

    /// Placed when the level was built: its death counts.
    public bool spawnedAtStart;
    public bool loner;
    /// The wave that released it.
    public string waveId = "";

    public virtual int life => _life;
    public virtual AudioSource audioSource => _audioSource;
    /// The heading toward the player, 0 to 360.
    public virtual float angle => Misc.PositiveAngle(Angle.Of(_direction));
    public int points => _points;
    public bool activated { get; private set; }
    public bool dead { get; private set; }
    public bool isBoss => this is AbstractBoss;
    /// Not while nobody sees it.
    public bool canGetDamage => _canGetDamage;

    public bool attacking
    {
        get => _attacking;
        set => _animator.Offer("attacking", _attacking = value);
    }

    /// Most are faster in one life than in another.
    protected virtual bool IsAlwaysAsFast => false;

    /// How fast it is in this life.
    protected float Speed { get; set; }

    /// The share of its speed that it makes at the moment.
    protected virtual float Pace => Stunned ? StunRule.Speed : 1;

    /// For an attack. A blast stops it for a moment too, whatever this says.
    protected internal bool StandsStill { get; set; }

    /// The template's, and its key in the pool.
    protected string Name => Object.Name;
    protected static PlayerMain Player => PlayerMain.Instance;
    /// There they have other habits: first of all they come from both sides.
    protected static bool IsNightmare => GameData.difficulty >= GameData.DIFFICULTIES.NIGHTMARE;
    protected static int PlayerLayerMask => Layers.Mask("Player");
    protected static int EnvironmentLayerMask => Layers.Mask("Environment");

    protected override void OnCreate()
    {
        _baseNmaSpeed = _nma.Speed;
        _originalLife = _life;
        _originalConstraints = _rb.FreezeRotation;
        _meshRenderer.Material = _meshRenderer.Material?.Name == "CharacterMaterial" ? GameData.characterMaterial : GameData.characterMaterialLight;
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

    /// A new life, without a past: a foreign death would end a wave early.
    protected override void OnEnable()
    {
        (spawnedAtStart, loner, waveId) = (false, false, "");
        (dead, _isCalled, LeavesCash, _canFlash, _life) = (false, false, false, true, _originalLife);
        attacking = false;
        RestoreCollider(enabled: true);
        _skin.Show(true);           // some deaths leave nothing to see
        _skin.IsDead = _skin.Strikes = false;
        _meshRenderer.Model = _wardrobe.Next();
        Transform.Rotation = Quaternion.Identity;
        Speed = _baseNmaSpeed * (IsAlwaysAsFast ? 1 : _hasLivedBefore ? Rng.Range(0.7f, 1.4f) : Rng.Range(0.8f, 1.2f));
        _hasLivedBefore = true;
        _nma.Aside = IsNightmare ? (Rng.Chance(0.5f) ? 1 : -1) * Rng.Range(0.7f, FLANKING) : Rng.Range(-1f, 1);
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
        while (!activated)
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

    /// Those who wait with it wake too.
    private void CallRoom()
    {
        foreach (var enemy in Object.Parent?.AllBelow<AbstractEnemy>() ?? [])
            enemy.Call();
    }

    /// Wakes it, in a moment of its own. A boss waits for its entrance.
    internal void Call()
    {
        if (_isCalled || activated || dead || isBoss)
            return;
        _isCalled = true;
        Run(Rise());
    }

    private IEnumerator<Wait> Rise()
    {
        yield return Wait.Seconds(Rng.Range(SOONEST_RISE, LATEST_RISE));
        if (!activated)
            Activate();
    }

    /// Whoever is hit before the player's eyes is awake at once, and those who wait with it soon after.
    private void Startle()
    {
        if (activated || isBoss || !_canGetDamage)
            return;
        CallRoom();
        if (_life > 0)
            Activate();
    }

    /// Wakes, and hunts the player at once, seen or not.
    public virtual void Activate()
    {
        if (dead)
            return;
        activated = true;
        _animator.Set("activated", true);
        if (!_isRooted)
            Hunt();
    }

    private void Hunt()
    {
        StandsStill = false;
        _nma.Enabled = true;
        Restart(ref _updateDestinationCO, UpdateDestination());
    }

    private IEnumerator<Wait> UpdateDestination()
    {
        while (true)
        {
            _nma.Destination = Player.Transform.Position;
            LookOut();
            yield return Wait.Seconds(UPDATE_DESTINATION_INTERVAL);
        }
    }

    protected override void OnFrame()
    {
        if (!dead && !GameData.gameOver)
            Live();
    }

    /// Each frame, until one of the two is dead.
    protected virtual void Live()
    {
        _direction = Vector3.Lerp(_direction, Player.Transform.Position - Transform.Position, Math.Clamp(Time.Delta * _findingPlayerSpeed, 0, 1));
        _nma.Stopped = StandsStill || Lurks || _shocked.IsRunning;
        _nma.Speed = Speed * Pace;
        if (_nma.Speed > 0)
            _animator.Offer("speed", _nma.Velocity.Length() / _nma.Speed);
    }

    /// A clip that carries its walker sets the pace, up to where the player is in reach.
    protected virtual void OnCustomAnimatorMove(Vector3 moved)
    {
        bool isFar = DistanceFromPlayer() > _nma.StoppingDistance;
        _nma.Velocity = isFar ? moved * (_rootMotionCustomMultiplier * Pace / Time.Delta) : Vector3.Zero;
        _animator.Offer("speedRandomness", isFar ? _speedRandomness : 0);
    }

    /// Clips call this, as they do any method of its class by name.
    protected internal virtual void Step() { }

    /// What is seen can be hurt.
    protected virtual void OnCustomBecameVisible() => _canGetDamage = !dead;

    protected virtual void OnCustomBecameInvisible() => _canGetDamage = false;

    protected virtual void OnGameOver() => RemoveHealthBar();

    /// A boss fights alone: those that hunt already are gone, those that wait may join in.
    private void OnBossTrigger(AbstractBoss boss, Vector3 cameraOffset, float fov, bool purgeOtherEnemies)
    {
        if (!purgeOtherEnemies || !activated || boss == this)
            return;
        Object.Destroy();
        EventManager.OnEnemyPurged.Dispatch(Object);
    }

    protected override void OnDisable()
    {
        activated = _canGetDamage = Lurks = IsInSight = false;
        RemoveHealthBar();
    }

    /// Starts a routine anew.
    protected void Restart(ref Routine? routine, IEnumerator<Wait> steps)
    {
        Stop(routine);
        routine = Run(steps);
    }
}
