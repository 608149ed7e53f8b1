namespace Drossen;

/// What all guns share, the aimed rifles too: the clip and the rounds carried, both kinds of reload, and what a shot does to the camera, the gamepad and the statistics.
public abstract class Gun : Component, IWeapon
{
    private const int ENDLESS_CLIP = 999999;
    private const float SHAKE_DURATION = 0.5f, VIBRATION_DURATION = 0.2f, RELOAD_CLIP_LENGTH = 2, HEARD = 16, NEARLY = 0.25f;

    protected IShooter _owner = null!;
    protected WeaponVO _data = null!;
    protected float _maxShootingRandomness;
    protected bool _infiniteAmmo;
    private bool _isPlayerPrimaryWeapon;
    private string _reloadSfx = "";
    private string _advice = "";
    private Routine? _reload;
    private double _loadedAt;

    public GameEvent OnShoot { get; } = new();
    public GameEvent OnReloadStart { get; } = new();
    public GameEvent OnReloadEnd { get; } = new();
    public GameEvent OnReloadInterrupted { get; } = new();

    public string id => GetType().Name;
    public virtual float rateOfFire => _data.rateOfFire * PlayerStats.rateOfFireMult;
    public int damageDealt { get; private set; }
    public float bulletForce => _data.bulletForce;
    public int ammo { get; private set; }
    public int ammoInClip { get; private set; }
    public bool reloading { get; private set; }
    public bool triggerPulled { get; private protected set; }
    public bool hideShootingLine { get; private protected set; }
    public virtual bool aiming => false;
    public virtual bool boltActionInProgress => false;
    public int clipSize => _data.clipSize;
    public float reloadTime => _data.reloadTime;
    public bool singleRoundReload => _data.singleRoundReload;
    public float jammingProbability => _data.jammingProbability;
    public float swapTime => _data.swapTime;

    /// With fewer in the clip it counts as empty.
    internal virtual int RoundsPerShot => 1;
    /// The bar beside him looks full already: whoever shoots now means the full magazine.
    internal bool IsNearlyLoaded => reloading && !singleRoundReload && Time.Now > _loadedAt - reloadTime * NEARLY;
    /// What is carried for it doesn't do for one more shot.
    internal bool IsSpent => !_infiniteAmmo && ammo < RoundsPerShot;
    protected bool HasRound => ammoInClip >= RoundsPerShot || _infiniteAmmo;
    protected bool IsPlayers => _owner.Object.Layer == Layers.Number("Player");
    private bool IsFelt => IsPlayers || _owner.Object.Layer == Layers.Number("Turrets");

    public virtual void Init(IShooter owner, int ammo, bool isPlayerPrimaryWeapon)
    {
        _data = GameData.GetWeaponData(id)!;
        _owner = owner;
        this.ammo = ammo;
        _infiniteAmmo = ammo == -1;
        ammoInClip = owner is PlayerMain ? Math.Min(Math.Min(Inventory.Instance.GetPreviouslyUsedRangeWeaponAmmoInClip(id), ammo), clipSize) : ENDLESS_CLIP;
        _maxShootingRandomness = IsPlayers ? _data.maxShootingRandomness / 2 : _data.maxShootingRandomness;
        SetDamage();
        _reloadSfx = !string.IsNullOrEmpty(_data.reloadSfx) ? _data.reloadSfx : singleRoundReload ? "Weapons/single-round-reload" : "Weapons/generic-reloading";
        _isPlayerPrimaryWeapon = isPlayerPrimaryWeapon;
        if (!isPlayerPrimaryWeapon)
            return;
        EventManager.OnAmmoUpdate.Dispatch(this);
        EventManager.OnPlayerStatUpdate.Add((_, _) => SetDamage());
    }

    /// In other hands than the player's it does half.
    private void SetDamage()
    {
        damageDealt = (int)MathF.Ceiling(_data.damageDealt * PlayerStats.shootingDamageMult);
        if (!IsPlayers)
            damageDealt /= 2;
    }

    public abstract void PullTrigger();
    public abstract void ReleaseTrigger();
    /// For owners who say in every frame what they want.
    public void HoldTrigger(bool held)
    {
        if (held == triggerPulled)
            return;
        if (held)
            PullTrigger();
        else
            ReleaseTrigger();
    }

    public virtual void Aim() { }
    public virtual void TargetConfirm() { }

    /// The kick of one shot, and what it could do at best.
    protected void Kick()
    {
        if (!IsFelt)
            return;
        EventManager.OnShakeRequest.Dispatch(_data.vibrationForce * 2, SHAKE_DURATION);
        Controls.Vibrate(0, _data.vibrationForce, VIBRATION_DURATION);
        PlayerStats.CountOptimalDamage(damageDealt);
        Noise.Make(_owner.Object.Transform.Position, HEARD);
    }

    protected void Spend(int rounds = 1)
    {
        Take(rounds);
        OnShoot.Dispatch();
    }

    protected void Take(int rounds)
    {
        if (!_infiniteAmmo)
        {
            ammo -= rounds;
            ammoInClip -= rounds;
            CountRoundFired();
        }
        if (_isPlayerPrimaryWeapon)
            EventManager.OnAmmoUpdate.Dispatch(this);
    }

    protected void CountEnergyCell()
    {
        if (!_infiniteAmmo)
            SteamAchievementsManager.Instance.IncreaseStat(SteamAchievementsManager.Stat_EnergyCells, 1);
    }

    private void CountRoundFired()
    {
        if (!IsPlayers || GameData.playingDailyChallenge)
            return;
        GameData.saveGameData.roundsFired++;
        GameData.levelStats.roundsFired++;
        SteamAchievementsManager.Instance.IncreaseStat(SteamAchievementsManager.Stat_RoundsFired, 1);
    }

    protected static T? Take<T>(string projectile) where T : class => ProjectilesPool.Instance.GetFromPool<T>(projectile);

    /// <param name="randomness">Degrees to either side.</param>
    protected Bullet? FireBullet(float randomness, BlowKind kind = BlowKind.Plain)
    {
        var bullet = Take<Bullet>("Bullet");
        bullet?.Init(_owner, damageDealt, randomness, bulletForce, kind);
        return bullet;
    }

    internal void SayEmpty()
    {
        SfxManager.Instance.PlayOneShot(_owner.audioSource, "Weapons/shoot-empty");
        if (!_isPlayerPrimaryWeapon)
            EventManager.OnFloatingNotificationRequest.Dispatch(GameData.locale.empty, _owner.Object, false);
        else if (IsSpent)
            SayNoneLeft();
        else
            Advise(Controls.NameKeys($"{GameData.locale.empty}  [Reload] {GameData.locale.Text("controls_Reload")}"));
    }

    /// And what else there is to fight with.
    internal void SayNoneLeft() => Advise($"{GameData.locale.noMoreAmmo}  {Inventory.Instance.NameOtherWeapon(IsSpent)}".TrimEnd());

    private void Advise(string advice)
    {
        _advice = advice;
        FloatingNotification.Say(advice, _owner.Object);
    }

    /// Whoever has another gun in hand, or reloads, would think that this one is empty too.
    internal void WithdrawAdvice() => FloatingNotificationManager.Withdraw(_advice);

    public void CheckForAmmoUpdate()
    {
        ammo = Inventory.Instance.GetAmmo(id);
        if (ammo == 0)
            ammoInClip = 0;
        EventManager.OnAmmoUpdate.Dispatch(this);
    }

    public float GetReloadTime() => singleRoundReload ? reloadTime / clipSize * Math.Min(clipSize - ammoInClip, ammo) : reloadTime;

    public void Reload()
    {
        OnReloadStart.Dispatch();
        reloading = true;
        WithdrawAdvice();
        LowerWeapon();
        Stop(_reload);
        _reload = Run(singleRoundReload ? LoadRounds() : LoadMagazine());
    }

    /// Ends all aiming and firing, without a shot.
    internal abstract void LowerWeapon();

    private IEnumerator<Wait> LoadMagazine()
    {
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.weaponsReloading, _reloadSfx, 2, pitch: RELOAD_CLIP_LENGTH / reloadTime);
        _loadedAt = Time.Now + reloadTime;
        yield return Wait.Seconds(reloadTime);
        EndReload();
        if (GameData.HasModifier("RealisticReload") && ammoInClip > 0 && ammo > ammoInClip)
            WasteClip();
        ammoInClip = Math.Min(ammo, clipSize);
        EventManager.OnAmmoUpdate.Dispatch(this);
    }

    /// What was left in the old magazine goes with it.
    private void WasteClip()
    {
        ammo -= ammoInClip;
        EventManager.OnCustomDurationFloatingNotificationRequest.Dispatch($"{GameData.locale.wastedAmmo}: {ammoInClip}", _owner.Object, 0.5f);
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.generic, "Player/WastedAmmo", 3);
    }

    private IEnumerator<Wait> LoadRounds()
    {
        do
        {
            SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.weaponsReloading, _reloadSfx, 2);
            yield return Wait.Seconds(reloadTime / clipSize);
            ammoInClip++;
            EventManager.OnAmmoUpdate.Dispatch(this);
        }
        while (ammoInClip < clipSize && ammoInClip < ammo);
        EndReload();
    }

    private void EndReload()
    {
        reloading = false;
        OnReloadEnd.Dispatch();
    }

    public void InterruptReload()
    {
        Stop(_reload);
        reloading = false;
        var source = GlobalAudioSources.Instance.weaponsReloading;
        SfxManager.Instance.Stop(source);
        SfxManager.Instance.PlayOneShot(source, "Weapons/reload-interrupted", 0.5f);
        EventManager.OnFloatingNotificationRequest.Dispatch(GameData.locale.reloadInterrupted, _owner.Object, false);
        OnReloadInterrupted.Dispatch();
    }
}
