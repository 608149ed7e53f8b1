namespace Drossen;

/// <summary>The player's ranged weapon: aims where the pointer or the stick points, fires and reloads.</summary>
public sealed partial class PlayerShoot : Component
{
    /// <summary>Long enough for two quick clicks with whatever is slow: a pump, a pickaxe.</summary>
    internal const float CLICK_MEMORY = 0.75f;
    private const float ENOUGH_ROUNDS = 10;

    internal static readonly Vector3
        FIRE_WEAPON_DEFAULT_POSITION = new(-0.89f, 1.92f, 0.02f), FIRE_WEAPON_DEFAULT_ROTATION = new(-67, -38, 101),
        FIRE_WEAPON_AIMING_POSITION = new(1.167f, 2.223f, -0.458f), FIRE_WEAPON_AIMING_ROTATION = new(-48.91f, 99.69f, -50.56f);

    internal Line _line = null!;
    /// <summary>Round the end of the line, as far as a launcher's blast reaches.</summary>
    internal SceneObject _blastRing = null!;
    internal ForeseenShot _foreseen = null!;
    internal SceneObject _weaponContainer = null!;
    internal Recoil _recoil = null!;
    /// <summary>The empty magazine that falls to the floor.</summary>
    internal ParticleSystem _magazine = null!;

    private PlayerMain _playerMain = null!;
    private PlayerMelee _playerMelee = null!;
    private PlayerMovements _playerMovements = null!;
    private readonly AimKey _aimKey = new();
    /// <summary>A reload was interrupted by something short, such as a dash, and starts again by itself.</summary>
    private bool _reloadsAgain;
    private float _kick;
    private double _clickedAt = double.NegativeInfinity;
    /// <summary>The player clicked just before the reload was over, or while the bolt was worked: the shot follows then.</summary>
    private bool _clickWaits;
    private PlayerWeaponModel? _weaponModel;

    public float Heading { get; private set; }
    public Gun? PrimaryWeapon { get; private set; }
    public Vector3 AimingDirection { get; private set; }
    public Vector3 SightIncrement { get; private set; }
    public bool Aiming { get; private set; }

    /// <summary>Whether the body turns to where he aims. It also does during a reload while the aim key is held.</summary>
    internal bool FacesAim => Aiming || WantsAim && !Flees && !_playerMovements.Running && PrimaryWeapon is { Reloading: true };
    /// <summary>The player wants to aim. Stays true while a dash, a reload or a search keeps the gun down, so that it is raised again afterwards.</summary>
    public bool WantsAim => PrimaryWeapon != null && !LeavesItToBlade && (UsesGamepad ? !StickRests : _aimKey.IsOn);

    /// <summary>The gun has no rounds left and he has a melee weapon, so clicks strike with that.</summary>
    private bool LeavesItToBlade => PrimaryWeapon is { IsSpent: true } && _playerMelee.MeleeWeapon != null;

    /// <summary>The muzzle or, without a weapon, the hand.</summary>
    public Transform ShootStartPoint => _weaponModel != null ? _weaponModel.ShootStartPoint : _weaponContainer.Transform;

    protected override void OnCreate()
    {
        _playerMain = Get<PlayerMain>()!;
        _playerMelee = Get<PlayerMelee>()!;
        _playerMovements = Get<PlayerMovements>()!;
        _line.Enabled = false;
        _playerMelee.OnMeleeStart.Add(OnMeleeStart);
        _playerMelee.OnMeleeEnd.Add(ShowWeapon);
        _playerMovements.OnDash.Add(PutOffReload);
        EventManager.OnGameOver.Add(OnGameOver);
        EventManager.OnLevelStart.Add(OnLevelStart);
        EventManager.OnPrimaryWeaponSwap.Add(OnPrimaryWeaponSwap);
        EventManager.OnShootingWeaponDropped.Add(OnShootingWeaponDropped);
        EventManager.OnPlayerUseTurretRequest.Add(OnPlayerUseTurretRequest);
        EventManager.OnPlayerUseTurretCancel.Add(ShowWeapon);
        EventManager.OnAmmoCollectedOrDropped.Add(() => PrimaryWeapon?.CheckForAmmoUpdate());
        EventManager.OnInGameOverviewShown.Add(StopFight);
        EventManager.OnLootViewerShown.Add(LowerGun);
        EventManager.OnBossTrigger.Add((_, _, _, _) => LowerGun());        // but doesn't interrupt a reload
    }

    protected override void OnFrame()
    {
        if (GameData.IsPlayHeld || _playerMovements.UsingTurret)
            return;
        bool stickRested = StickRests;
        if (UsesGamepad)
            AimWithStick();
        else if (Input.LastController != Controller.None)
            AimWithMouse();
        if (Input.Pressed("Aim") || Input.Pressed("Shoot") || Input.Pressed("JoystickMelee") || UsesGamepad && stickRested && !StickRests)
            EventManager.OnPlayerFights.Dispatch();     // ends a search
        _aimKey.Read(Aiming);
        RaiseOrLowerGun();
        if (FacesAim && !_playerMelee.Swinging && !_playerMovements.Dashing)
            Transform.LocalAngles = new(0, Heading, 0);
        if (PrimaryWeapon != null && !SwappingWeapon)
        {
            KeepAim(PrimaryWeapon);
            ReadReload(PrimaryWeapon);
            ReadTrigger(PrimaryWeapon);
            if (Input.Pressed("Shoot") && !WantsAim && _playerMelee.MeleeWeapon == null)
                AdviseAim(PrimaryWeapon);
        }
        else
            _line.Enabled = false;
        ForgetRisk();
    }

    /// <summary>Called before the body turns: if the trigger is held already, the shot leaves the muzzle in this same frame.</summary>
    private void RaiseOrLowerGun()
    {
        if (PrimaryWeapon != null && IsWantedAtOnce(PrimaryWeapon))
            InterruptReload();
        SetAiming(WantsAim && !Flees && !_reloadsAgain && !_playerMovements.Dashing && !LootViewer.IsShown && PrimaryWeapon is { Reloading: false });
    }

    /// <summary>Whether a reload is interrupted in order to fire: by a click, if there are enough rounds for a fight. The aim key alone waits for the end of the reload.</summary>
    private bool IsWantedAtOnce(Gun gun) => gun.AmmoInClip >= gun.RoundsPerShot && !gun.IsNearlyLoaded
        && WantsAim && Input.Pressed("Shoot") && (gun.SingleRoundReload || gun.AmmoInClip >= Math.Min(ENOUGH_ROUNDS, gun.ClipSize * 0.5f));

    /// <summary>He runs away after a dash: the gun stays down although a tap had raised it.</summary>
    private bool Flees => !Aiming && !UsesGamepad && !Input.Held("Aim") && !Input.Held("Shoot") && Input.Held("Run");

    private void SetAiming(bool value)
    {
        if (Aiming == value)
            return;
        Aiming = value;
        _playerMain.Animator.Set("aiming", value);
        SfxManager.Instance.PlayOneShot(_playerMovements._audioSource, value ? "Weapons/raised" : "Weapons/lowered");
        if (value)
            EventManager.OnPlayerAimStart.Dispatch();
        else
        {
            EventManager.OnPlayerAimEnd.Dispatch();
            PoseWeapon(FIRE_WEAPON_DEFAULT_POSITION, FIRE_WEAPON_DEFAULT_ROTATION);
        }
    }

    private void KeepAim(Gun weapon)
    {
        if (Input.Pressed("Run") && weapon.Reloading && GameData.HasModifier("NoReloadWhileRunning"))
            weapon.InterruptReload();
        if (!Aiming)
            return;
        PoseWeapon(FIRE_WEAPON_AIMING_POSITION, FIRE_WEAPON_AIMING_ROTATION);
        DrawLine(weapon);
    }

    private void ReadReload(Gun weapon)
    {
        if (!Input.Pressed("Reload") && !(_reloadsAgain && HasHandFree))
            return;
        _reloadsAgain = false;
        if (weapon.AmmoInClip >= weapon.ClipSize || weapon.Reloading)
            return;
        if (_weaponJammed)
            Unjam();
        else if (weapon.Ammo - weapon.AmmoInClip < 1)
        {
            if (!weapon.IsSpent || !Inventory.Instance.TakeLoadedGun())
                weapon.SayNoneLeft();
        }
        else
            weapon.Reload();
    }

    private bool HasHandFree => !_playerMovements.Dashing && !_playerMelee.Swinging && !(Input.Held("Run") && GameData.HasModifier("NoReloadWhileRunning"));

    /// <summary>Pulls and releases the trigger. A click shortly before the next shot is possible counts too. Rifles with a bolt aim while the button is held and fire when it is released.</summary>
    private void ReadTrigger(Gun weapon)
    {
        bool free = Aiming && !_playerMelee.Swinging && !_playerMovements.Dashing;
        if (Input.Pressed("Shoot"))
            (_clickedAt, _clickWaits) = (Time.Now, weapon.IsNearlyLoaded || weapon.BoltActionInProgress);
        if (!free)
            _clickedAt = double.NegativeInfinity;
        bool pulls = Input.Held("Shoot") || _clickWaits || weapon is AbstractWeapon { IsBetweenShots: true } && Time.Now - _clickedAt < CLICK_MEMORY;
        if (free && pulls)
        {
            if (UsesGamepad && StickRests)
                return;
            if (_weaponJammed)
                NoticeJam();
            else
                Pull(weapon);
        }
        if (!free || !pulls)
            Release(weapon);
        _clickWaits &= weapon.Reloading || free && weapon.BoltActionInProgress;
        _line.Enabled &= free;
        _playerMain.Animator.Set("shooting", weapon is { TriggerPulled: true, AmmoInClip: > 0 });
    }

    /// <summary>A click did nothing, since the gun is not raised: tells the player why.</summary>
    private void AdviseAim(Gun gun)
    {
        if (gun.AmmoInClip == 0)
            gun.SayEmpty();
        else if (!UsesGamepad)
            FloatingNotification.Say(Controls.NameKeys(GameData.Locale.controls_AimLesson), Object);
    }

    private void Pull(Gun weapon)
    {
        if (weapon.Reloading)
            return;
        if (weapon is AbstractAimingWeapon)
        {
            if (!weapon.Aiming)
                weapon.Aim();
        }
        else if (!weapon.TriggerPulled)
        {
            weapon.PullTrigger();
            var achievements = SteamAchievementsManager.Instance;
            achievements.Valid_Ach_MeleeOnlyLevel = false;
            achievements.Valid_Ach_Accuracy = true;
            achievements.Valid_Ach_Carpenter = SteamAchievementsManager.Verdict.FALSE;
        }
    }

    private void Release(Gun weapon)
    {
        _weaponJammedNotified = false;
        if (weapon is AbstractAimingWeapon)
        {
            if (weapon.Aiming)
                weapon.TargetConfirm();
        }
        else
            ReleaseTrigger();
    }

    private void ReleaseTrigger()
    {
        if (PrimaryWeapon is { TriggerPulled: true })
            PrimaryWeapon.ReleaseTrigger();
    }

    private void InterruptReload()
    {
        _reloadsAgain = false;
        if (PrimaryWeapon is { Reloading: true })
            PrimaryWeapon.InterruptReload();
    }

    /// <summary>Interrupts a reload, which starts again as soon as his hands are free.</summary>
    private void PutOffReload()
    {
        bool isPutOff = _reloadsAgain || PrimaryWeapon is { Reloading: true };
        InterruptReload();
        _reloadsAgain = isPutOff;
    }

    private void StopFight()
    {
        PutOffReload();
        LowerGun();
    }

    private void LowerGun()
    {
        PrimaryWeapon?.LowerWeapon();
        SetAiming(false);
        _line.Enabled = false;
        _playerMain.Animator.Set("shooting", false);
    }

    private void OnGameOver()
    {
        StopFight();
        HideSwapCountdown();
    }

    private void OnMeleeStart()
    {
        PutOffReload();
        _weaponContainer.Active = false;
    }

    private void ShowWeapon() => _weaponContainer.Active = true;

    private void OnPlayerUseTurretRequest(SceneObject turret)
    {
        _line.Enabled = false;
        _weaponContainer.Active = false;
    }

    private void OnLevelStart()
    {
        Transform.LocalAngles = Vector3.Zero;
        SightIncrement = Vector3.Zero;
        if (GameData.SaveGameData.equippedShootingWeapon is { id: not "" } equipped)
            Attach(equipped.id);
        _weaponsJammingMod = GameData.HasModifier("WeaponsJamming");
        PoseWeapon(FIRE_WEAPON_DEFAULT_POSITION, FIRE_WEAPON_DEFAULT_ROTATION);
    }
}
