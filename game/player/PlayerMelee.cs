/*
 * Turns clicks and held buttons into swings of the melee weapon and deals their damage. OnFrame
 * decides whether a swing may start, and Swing only plays it: the animation helper's climax event
 * starts the routine that looks for victims, and its complete event ends the swing. Swinging
 * therefore stays true, and blocks the next swing, until the animation reports completion. The
 * weapon itself is attached or removed by the level start, swap and drop events.
 */
namespace Drossen;

/// <summary>Swings the melee weapon: at the climax all that stands before the volunteer is hit, once.</summary>
public sealed class PlayerMelee : Component
{
    private const int MELEE_VARIATIONS = 2, ACH_AXE_KILLS_IN_A_ROW_AMOUNT = 5, MAX_ENEMIES = 8;
    private const float
        ARBITRARY_MELEE_ANIMATION_SPEED = 2.2f, BLOW = 1.2f, HIT_WIDTH = 1.75f, OVERLAP_CHECK_DURATION = 0.15f, EFFECT_DISTANCE = 4,
        HIT_VIBRATION = 0.2f, ROW_DURATION = 1, IMPACT_HEIGHT = 6.5f, HEAD_HEIGHT = 5.5f;
    private static readonly Vector3 MELEE_WEAPON_DEFAULT_POSITION = new(-0.21f, 0, -0.78f), MELEE_WEAPON_DEFAULT_ROTATION = new(0, -165, 0);

    internal AudioSource _audioSource = null!;
    internal SceneObject _meleeWeaponContainer = null!;
    internal ParticleSystem _meleePS = null!;
    internal PlayerAnimatorHelper _animationHelper = null!;

    /// <summary>
    /// The first list is refilled by each check; the second lasts for one swing and keeps a
    /// collider from being hit twice.
    /// </summary>
    private readonly List<Collider> _found = [], _registeredColliders = [];
    private int _hittablesLayerMask, _killsInARow;
    /// <summary>The button that asked for a swing is still down.</summary>
    private bool _goesOn;
    /// <summary>Each button's last click that no swing has answered yet.</summary>
    private readonly Dictionary<string, double> _clicks = [];
    private PlayerMain _playerMain = null!;
    private SceneObject? _weaponModel;
    /// <summary>
    /// Kept so that a new climax can stop the check of the one before.
    /// </summary>
    private Routine? _overlapCheck;

    public readonly GameEvent OnMeleeStart = new(), OnMeleeEnd = new();

    public AbstractMeleeWeapon? MeleeWeapon { get; private set; }
    public bool Swinging { get; private set; }

    /// <summary>Includes the short stop of time at each hit.</summary>
    internal static float BlowsPerSecond(float swingDuration) => (ARBITRARY_MELEE_ANIMATION_SPEED - swingDuration) / BLOW;

    protected override void OnCreate()
    {
        _playerMain = Get<PlayerMain>()!;
        _meleeWeaponContainer.Transform.LocalPosition = MELEE_WEAPON_DEFAULT_POSITION;
        _meleeWeaponContainer.Transform.LocalAngles = MELEE_WEAPON_DEFAULT_ROTATION;
        _meleeWeaponContainer.Active = false;
        _hittablesLayerMask = Layers.Mask("Enemies", "Destructible");
        EventManager.OnMeleeWeaponSwap.Add(OnMeleeWeaponSwap);
        EventManager.OnMeleeWeaponDropped.Add(OnMeleeWeaponDropped);
        EventManager.OnLevelStart.Add(OnLevelStart);
        _animationHelper.OnMeleeClimax.Add(OnMeleeClimax);
        _animationHelper.OnMeleeComplete.Add(OnMeleeComplete);
        // A click made before a dash or before the loot viewer opened must not set off a swing
        // afterwards.
        Get<PlayerMovements>()!.OnDash.Add(_clicks.Clear);
        EventManager.OnLootViewerShown.Add(_clicks.Clear);
    }

    protected override void OnFrame()
    {
        if (GameData.IsPlayHeld || !IsAlive(MeleeWeapon) || _playerMain.UsingTurret)
        {
            _clicks.Clear();
            return;
        }
        // While he wants to aim, this button is not read for melee. Without the removal, a click
        // from just before could still cause a swing once aiming ends.
        if (_playerMain.PlayerShoot.WantsAim)
            _clicks.Remove("Shoot");
        // Needs a fresh press to begin, then lasts while the button is down. If "Shoot" is held
        // through aiming, this turns false, and letting go of the aim does not start a swing until
        // the next press.
        _goesOn = Asks(Input.Held) && (_goesOn || Asks(Input.Pressed));
        // IsClicked also records the press, so it must come first: behind _goesOn or !Swinging it
        // would be skipped, and clicks during a swing would be lost.
        if ((Asks(IsClicked) || _goesOn) && !_playerMain.SwappingWeapon && !Swinging && !_playerMain.Dashing)
            Swing();
        // The blow is aimed by his rotation, so it follows the aim during the swing. A zero vector
        // gives no direction to turn to.
        if (Swinging && _playerMain.AimingDirection != Vector3.Zero)
            Transform.Rotation = Angle.Look(_playerMain.AimingDirection with { Y = 0 });
    }

    private bool Asks(Func<string, bool> read) => read("JoystickMelee") || !_playerMain.PlayerShoot.WantsAim && read("Shoot");

    /// <summary>A click while the last blow is still being struck counts too.</summary>
    private bool IsClicked(string button)
    {
        if (Input.Pressed(button))
            _clicks[button] = Time.Now;
        return _clicks.TryGetValue(button, out double at) && Time.Now - at < PlayerShoot.CLICK_MEMORY;
    }

    private void Swing()
    {
        // One click answers for one swing only.
        _clicks.Clear();
        OnMeleeStart.Dispatch();
        Swinging = true;
        _playerMain.Animator.Trigger("melee" + Rng.Range(0, MELEE_VARIATIONS));
        _meleeWeaponContainer.Active = true;
        _meleePS.Play();
        SfxManager.Instance.PlayOneShot(_audioSource, MeleeWeapon!.Sfx);
        CheckCarpenter();
    }

    private void CheckCarpenter()
    {
        var achievements = SteamAchievementsManager.Instance;
        // A swing with any other weapon sets the verdict to FALSE, and a later hammer swing cannot
        // lift it here, because TRUE is only set from NOT_SET.
        if (MeleeWeapon!.Id != "Hammer")
            achievements.Valid_Ach_Carpenter = SteamAchievementsManager.Verdict.FALSE;
        else if (GameData.Difficulty >= GameData.DifficultyLevel.NIGHTMARE && achievements.Valid_Ach_Carpenter == SteamAchievementsManager.Verdict.NOT_SET)
            achievements.Valid_Ach_Carpenter = SteamAchievementsManager.Verdict.TRUE;
    }

    private void OnMeleeClimax()
    {
        // Two checks at once would share, and clear, the same list of registered colliders.
        Stop(_overlapCheck);
        _overlapCheck = Run(HitAll());
    }

    private IEnumerator<Wait> HitAll()
    {
        _registeredColliders.Clear();
        // Checks every frame, so victims who step in late are hit too: at 0.02 seconds a frame,
        // about 8 checks. The weapon may be dropped in between, hence the repeated IsAlive.
        for (float t = 0; t < OVERLAP_CHECK_DURATION && IsAlive(MeleeWeapon); t += Time.Delta)
        {
            if (HitOnce(MeleeWeapon))
                Feel();
            yield return Wait.Frame;
        }
    }

    /// <summary>Whether it has hit anybody anew.</summary>
    private bool HitOnce(AbstractMeleeWeapon weapon)
    {
        // Serves as both the distance of the box's centre and its depth value: a range of 7 gives
        // 4.
        float reach = weapon.Range / HIT_WIDTH;
        Physics.OverlapBox(Transform.Position + Transform.Forward * reach, new(HIT_WIDTH, HIT_WIDTH, reach), Transform.Rotation, _hittablesLayerMask, _found);
        bool hits = false;
        for (int i = 0; i < Math.Min(_found.Count, MAX_ENEMIES); i++)
        {
            var collider = _found[i];
            if (_registeredColliders.Contains(collider))
                continue;
            // Registered before the tests below, so a collider that fails them is not tried again
            // in this swing.
            _registeredColliders.Add(collider);
            if (collider.GetAbove<IKillable>() is not { } victim || Walls.Shelter(victim.Object, Transform.Position, HEAD_HEIGHT))        // one reaches over tables
                continue;
            hits = true;
            var place = victim.Object.Transform.Position;
            var way = Misc.Direction(Transform.Position, place);
            // Must be read before the blow, or striking a corpse would count as a kill.
            bool lived = victim.Life > 0;
            // The cast drops the fraction: 37.5 becomes 37.
            victim.Take(new((int)(MeleeDamageIncreaser.MultiplierValue * weapon.DamageDealt), Transform.Position, weapon.HitForce, BlowKind.Blade));
            if (lived && weapon.Id is "OldAxe" or "Machete")
                Run(CountKill(victim, weapon.Id));
            ShowImpact(victim, place + Vector3.UnitY * IMPACT_HEIGHT, way);
            EventManager.OnMeleeDamage.Dispatch(place);
        }
        return hits;
    }

    private static void ShowImpact(IKillable victim, Vector3 place, Vector3 way)
    {
        MiscPool.Instance.GetFromPool<SparksExplosion>("BlowImpact")?.Play(place, way);
        if (victim is AbstractEnemy)
            MiscPool.Instance.GetFromPool<BloodBurst>("BloodImpact")?.Play(place, way);
    }

    /// <summary>
    /// Called once per check, however many were hit in it.
    /// </summary>
    private static void Feel()
    {
        Controls.Vibrate(0, HIT_VIBRATION, HIT_VIBRATION);
        EventManager.OnShakeRequest.Dispatch(0.15f, 0.33f);
        TimeManager.Instance.HitStop();
    }

    private IEnumerator<Wait> CountKill(IKillable victim, string weaponId)
    {
        // Life is read a frame after the blow, and only then is the kill counted.
        yield return Wait.Frame;
        bool isAxe = weaponId == "OldAxe";
        if (victim.Life <= 0)
        {
            SteamAchievementsManager.Instance.IncreaseStat(isAxe ? SteamAchievementsManager.Stat_AxeKillings : SteamAchievementsManager.Stat_MacheteKillings, 1);
            if (isAxe && ++_killsInARow == ACH_AXE_KILLS_IN_A_ROW_AMOUNT)
                SteamAchievementsManager.Instance.UnlockAchievement(SteamAchievementsManager.Ach_AxeKillsInARow);
        }
        if (!isAxe)
            yield break;
        yield return Wait.Seconds(ROW_DURATION);
        _killsInARow = 0;
    }

    private void OnMeleeComplete()
    {
        // Cleared before the event, so listeners already see the swing as over.
        Swinging = false;
        OnMeleeEnd.Dispatch();
        _meleeWeaponContainer.Active = false;
    }

    private void OnLevelStart()
    {
        if (GameData.SaveGameData.equippedMeleeWeapon is { id: not "" } equipped)
            Equip(equipped.id);
    }

    private void OnMeleeWeaponSwap(string weaponId)
    {
        MeleeWeapon?.Destroy();
        Equip(weaponId);
    }

    private void OnMeleeWeaponDropped(string weaponId)
    {
        // Ignores the drop of a weapon other than the one in hand.
        if (MeleeWeapon?.Id != weaponId)
            return;
        MeleeWeapon.Destroy();
        MeleeWeapon = null;
    }

    private void Equip(string weaponId)
    {
        MeleeWeapon = Registry<AbstractMeleeWeapon>.Attach(Object, weaponId);
        _weaponModel?.Destroy();
        _weaponModel = null;
        // Attach may yield nothing; the old model is already gone by then.
        if (MeleeWeapon == null)
            return;
        _weaponModel = Templates.Create("Objects/WeaponsCarried/" + weaponId, _meleeWeaponContainer);
        var effect = _meleePS.Transform;
        // Moves the effect with the weapon's range: a range of 7 puts it at 3.
        effect.LocalPosition = effect.LocalPosition with { Z = MeleeWeapon.Range - EFFECT_DISTANCE };
        _playerMain.Animator.Set("meleeSwingSpeed", ARBITRARY_MELEE_ANIMATION_SPEED - MeleeWeapon.SwingDuration);
    }
}
