namespace Drossen;

/// The volunteer. All other code reaches the player through this class.
public sealed class PlayerMain : Component, IShooter, IKillable, IAbilityUser
{
    private const string NAME = "Player";

    private static PlayerMain? _instance;
    internal Animator _animator = null!;
    internal AudioSource _audioSource = null!, _primaryAbilityAudioSource = null!, _secondaryAbilityAudioSource = null!, _geigerCounterAudioSource = null!;
    private PlayerHealth _playerHealth = null!;
    private PlayerMelee _playerMelee = null!;

    /// A new one for each level: the old one goes with the screen before it.
    public static PlayerMain Instance => IsAlive(_instance) ? _instance : _instance = Make();

    /// The player, if there is one now.
    public static PlayerMain? Current => IsAlive(_instance) ? _instance : null;

    public PlayerShoot playerShoot { get; private set; } = null!;
    public PlayerGadget playerGadget { get; private set; } = null!;
    public PlayerAbilities playerAbilities { get; private set; } = null!;
    internal Siege siege { get; private set; } = null!;
    public PlayerMovements playerMovements { get; private set; } = null!;
    public Animator animator => _animator;

    public Transform shootStartPoint => playerShoot.shootStartPoint;
    public Vector3 aimingDirection => playerShoot.aimingDirection;
    public float angle => playerShoot.angle;
    public Vector3 sightIncrement => playerShoot.sightIncrement;
    public bool aiming => playerShoot.aiming;
    public bool swappingWeapon => playerShoot.swappingWeapon;
    public Gun? primaryWeapon => playerShoot.primaryWeapon;

    public float movingDirectionAngle => playerMovements.movingDirectionAngle;
    public bool running => playerMovements.running;
    public float sprintLeft => playerMovements.sprintLeft;
    public bool dashing => playerMovements.dashing;
    public bool dashingInvincibility => playerMovements.dashingInvincibility;
    public bool usingTurret => playerMovements.usingTurret;
    public bool swinging => _playerMelee.swinging;
    public AbstractMeleeWeapon? meleeWeapon => _playerMelee.meleeWeapon;

    public int life => _playerHealth.life;
    internal Blow lastBlow => _playerHealth.lastBlow;
    /// While it runs no enemy may leap at him.
    internal Countdown respite;
    /// While it runs no other enemy may seize him: he has just torn free.
    internal Countdown breath;
    public int armor => _playerHealth.armor;
    public int maxHealth => _playerHealth.maxHealth;
    public int maxArmor => _playerHealth.maxArmor;
    public bool bleeding => _playerHealth.bleeding;
    public Transform hitPoint => _playerHealth.hitPoint;

    public AudioSource audioSource => _audioSource;
    public AudioSource primaryAbilityAudioSource => _primaryAbilityAudioSource;
    public AudioSource secondaryAbilityAudioSource => _secondaryAbilityAudioSource;
    public AudioSource geigerCounterAudioSource => _geigerCounterAudioSource;

    public IGadget? gadget => playerGadget.gadget;
    public IAbility? primaryAbility => playerAbilities.primaryAbility;
    public IAbility? secondaryAbility => playerAbilities.secondaryAbility;

    private static PlayerMain Make()
    {
        int index = GameData.playingDailyChallenge || GameData.saveGameData.playerModelIndex < 0
            ? Rng.Range(0, GameData.TOT_PLAYER_MESH_VARIANTS)
            : GameData.saveGameData.playerModelIndex;
        return Templates.Create<PlayerMain>("Objects/Player" + index)!;
    }

    protected override void OnCreate()
    {
        Object.Name = NAME;
        Object.Keep();
        Transform.Smooth = true;
        playerShoot = Get<PlayerShoot>()!;
        playerGadget = Get<PlayerGadget>()!;
        playerAbilities = Get<PlayerAbilities>()!;
        siege = Get<Siege>()!;
        playerMovements = Get<PlayerMovements>()!;
        _playerHealth = Get<PlayerHealth>()!;
        _playerMelee = Get<PlayerMelee>()!;
        EventManager.OnPreLevelScreenAppear.Add(Object.Destroy);
        EventManager.OnBetweenLevelsScreenAppear.Add(OnBetweenLevelsScreenAppear);
        EventManager.OnLeavingGame.Add(Object.Destroy);
        EnableVoices(false);
    }

    /// At every level start, before it is announced.
    public void Reset(Vector3 position)
    {
        Object.Active = true;
        Transform.Position = position;
        Transform.Rotation = Quaternion.Identity;
        _playerHealth.Reset();
        playerMovements.Reset();
        EnableVoices(true);
    }

    private void OnBetweenLevelsScreenAppear()
    {
        EnableVoices(false);
        Object.Active = false;
    }

    private void EnableVoices(bool enabled) => _audioSource.Enabled = _primaryAbilityAudioSource.Enabled = _secondaryAbilityAudioSource.Enabled = enabled;

    /// A dash avoids all damage.
    public void Take(in Blow blow)
    {
        if (!dashing && !GameData.IDDQD)
            _playerHealth.Take(blow);
    }

    public void TakeBlast(in Blow blast, float radius) => Take(blast.Fade(Transform.Position, radius));

    public void IncreaseRadiationLevel(int value) => _playerHealth.IncreaseRadiationLevel(value);

    public bool IsAbilityInExecution(string id) => playerAbilities.executingAbilities.Contains(id);
}
