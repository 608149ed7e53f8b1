/*
 * Creates the player on demand and gives the rest of the game one place to ask about him and act
 * on him. Instance loads a model when no living player exists; OnCreate then gathers the sibling
 * components that do the work, and state such as life, aim and movement is read through from them
 * rather than copied. Reset wakes him at a level start, the screen between levels puts him to
 * sleep, and the screen before a level or leaving the game destroys him.
 */
namespace Drossen;

/// <summary>The volunteer. All other code reaches the player through this class.</summary>
public sealed class PlayerMain : Component, IShooter, IKillable, IAbilityUser
{
    private const string NAME = "Player";

    /// <summary>
    /// Still holds the old reference after the object is destroyed, hence the IsAlive tests in
    /// Instance and Current.
    /// </summary>
    private static PlayerMain? _instance;
    internal Animator _animator = null!;
    /// <summary>
    /// This class does not assign these. The first three must be in place before OnCreate, which
    /// already switches them off.
    /// </summary>
    internal AudioSource _audioSource = null!, _primaryAbilityAudioSource = null!, _secondaryAbilityAudioSource = null!, _geigerCounterAudioSource = null!;
    private PlayerHealth _playerHealth = null!;
    private PlayerMelee _playerMelee = null!;

    /// <summary>A new one for each level: the old one goes with the screen before it.</summary>
    public static PlayerMain Instance => IsAlive(_instance) ? _instance : _instance = Make();

    /// <summary>The player, if there is one now.</summary>
    public static PlayerMain? Current => IsAlive(_instance) ? _instance : null;

    /// <summary>
    /// Null until OnCreate has run, so the properties that forward to these components cannot be
    /// read before then.
    /// </summary>
    public PlayerShoot PlayerShoot { get; private set; } = null!;
    public PlayerGadget PlayerGadget { get; private set; } = null!;
    public PlayerAbilities PlayerAbilities { get; private set; } = null!;
    internal Siege Siege { get; private set; } = null!;
    public PlayerMovements PlayerMovements { get; private set; } = null!;
    public Animator Animator => _animator;

    public Transform ShootStartPoint => PlayerShoot.ShootStartPoint;
    public Vector3 AimingDirection => PlayerShoot.AimingDirection;
    public float Heading => PlayerShoot.Heading;
    public Vector3 SightIncrement => PlayerShoot.SightIncrement;
    public bool Aiming => PlayerShoot.Aiming;
    public bool WantsAim => PlayerShoot.WantsAim;
    public bool SwappingWeapon => PlayerShoot.SwappingWeapon;
    public Gun? PrimaryWeapon => PlayerShoot.PrimaryWeapon;

    public float MovingDirectionAngle => PlayerMovements.MovingDirectionAngle;
    public bool Running => PlayerMovements.Running;
    public float SprintLeft => PlayerMovements.SprintLeft;
    public bool Dashing => PlayerMovements.Dashing;
    public bool DashingInvincibility => PlayerMovements.DashingInvincibility;
    public bool UsingTurret => PlayerMovements.UsingTurret;
    /// <summary>
    /// Stays true until the swing's animation reports its end. PlayerInteractions counts it as
    /// fighting and will not start using a turret meanwhile.
    /// </summary>
    public bool Swinging => _playerMelee.Swinging;
    public AbstractMeleeWeapon? MeleeWeapon => _playerMelee.MeleeWeapon;

    public int Life => _playerHealth.Life;
    internal Blow LastBlow => _playerHealth.LastBlow;
    /// <summary>While it runs no enemy may leap at him.</summary>
    internal Countdown _respite;
    /// <summary>While it runs no other enemy may seize him: he has just torn free.</summary>
    internal Countdown _breath;
    public int Armor => _playerHealth.Armor;
    public int MaxHealth => _playerHealth.MaxHealth;
    public int MaxArmor => _playerHealth.MaxArmor;
    public bool Bleeding => _playerHealth.Bleeding;
    public Transform HitPoint => _playerHealth.HitPoint;

    public AudioSource AudioSource => _audioSource;
    public AudioSource PrimaryAbilityAudioSource => _primaryAbilityAudioSource;
    public AudioSource SecondaryAbilityAudioSource => _secondaryAbilityAudioSource;
    public AudioSource GeigerCounterAudioSource => _geigerCounterAudioSource;

    public IGadget? Gadget => PlayerGadget.Gadget;
    public IAbility? PrimaryAbility => PlayerAbilities.PrimaryAbility;
    public IAbility? SecondaryAbility => PlayerAbilities.SecondaryAbility;

    private static PlayerMain Make()
    {
        // A daily challenge or a negative saved index draws a model at random. Otherwise the saved
        // one is used: index 2 loads "Objects/Player2".
        int index = GameData.PlayingDailyChallenge || GameData.SaveGameData.playerModelIndex < 0
            ? Rng.Range(0, GameData.TOT_PLAYER_MESH_VARIANTS)
            : GameData.SaveGameData.playerModelIndex;
        return Templates.Create<PlayerMain>("Objects/Player" + index)!;
    }

    protected override void OnCreate()
    {
        Object.Name = NAME;
        Object.Keep();
        Transform.Smooth = true;
        PlayerShoot = Get<PlayerShoot>()!;
        PlayerGadget = Get<PlayerGadget>()!;
        PlayerAbilities = Get<PlayerAbilities>()!;
        Siege = Get<Siege>()!;
        PlayerMovements = Get<PlayerMovements>()!;
        _playerHealth = Get<PlayerHealth>()!;
        _playerMelee = Get<PlayerMelee>()!;
        // The first and last of these three events end this player, so the next use of Instance
        // makes another; the middle one only deactivates him until Reset.
        EventManager.OnPreLevelScreenAppear.Add(Object.Destroy);
        EventManager.OnBetweenLevelsScreenAppear.Add(OnBetweenLevelsScreenAppear);
        EventManager.OnLeavingGame.Add(Object.Destroy);
        // His voices stay off until Reset turns them on.
        EnableVoices(false);
    }

    /// <summary>At every level start, before it is announced.</summary>
    public void Reset(Vector3 position)
    {
        // Undoes the deactivation in OnBetweenLevelsScreenAppear, since the same object can serve
        // again.
        Object.Active = true;
        Transform.Position = position;
        Transform.Rotation = Quaternion.Identity;
        _playerHealth.Reset();
        PlayerMovements.Reset();
        EnableVoices(true);
    }

    private void OnBetweenLevelsScreenAppear()
    {
        EnableVoices(false);
        Object.Active = false;
    }

    /// <summary>
    /// Gives all three sources the same value. The Geiger counter is left out: PlayerInteractions
    /// plays and pauses that one.
    /// </summary>
    private void EnableVoices(bool enabled) => _audioSource.Enabled = _primaryAbilityAudioSource.Enabled = _secondaryAbilityAudioSource.Enabled = enabled;

    /// <summary>A dash avoids all damage.</summary>
    public void Take(in Blow blow)
    {
        // What gets through goes on to PlayerHealth; while GameData.Iddqd is set, nothing does.
        if (!Dashing && !GameData.Iddqd)
            _playerHealth.Take(blow);
    }

    /// <summary>
    /// Goes through Take, so whatever stops a blow there stops a blast too.
    /// </summary>
    public void TakeBlast(in Blow blast, float radius) => Take(blast.Fade(Transform.Position, radius));

    public void IncreaseRadiationLevel(int value) => _playerHealth.IncreaseRadiationLevel(value);

    public bool IsAbilityInExecution(string id) => PlayerAbilities.ExecutingAbilities.Contains(id);
}
