/*
 * Keeps the ammunition counts, the reload routine and the side effects of firing, while subclasses
 * decide when a shot happens and what leaves the muzzle. Init has to run first, because the owner,
 * the weapon record, the damage and the scatter are set there. MD5A2 shows the path of a shot:
 * Kick, then Spend, which lowers the counts and raises OnShoot, then FireBullet. Reload starts one
 * of two routines, for a whole magazine or for single rounds, and InterruptReload stops whichever
 * is running.
 */
namespace Drossen;

/// <summary>The base of all ranged weapons: rounds in the clip and carried, both kinds of reload, and what each shot does to camera, gamepad and statistics.</summary>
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

    /// <summary>
    /// The type name is the key to the weapon record, the inventory's ammunition and the remembered
    /// clip, so renaming a class breaks these lookups unless the data follows.
    /// </summary>
    public string Id => GetType().Name;
    public virtual float RateOfFire => _data.rateOfFire * PlayerStats.RateOfFireMult;
    public int DamageDealt { get; private set; }
    public float BulletForce => _data.bulletForce;
    /// <summary>
    /// Includes the rounds in the clip: a shot lowers both counts, while filling the clip leaves
    /// this one as it is.
    /// </summary>
    public int Ammo { get; private set; }
    public int AmmoInClip { get; private set; }
    public bool Reloading { get; private set; }
    public bool TriggerPulled { get; private protected set; }
    public bool HideShootingLine { get; private protected set; }
    public virtual bool Aiming => false;
    public virtual bool BoltActionInProgress => false;
    public int ClipSize => _data.clipSize;
    public float ReloadTime => _data.reloadTime;
    public bool SingleRoundReload => _data.singleRoundReload;
    public float JammingProbability => _data.jammingProbability;
    public float SwapTime => _data.swapTime;

    /// <summary>How far a shot also hurts the one who fires it, from where it strikes.</summary>
    internal virtual float BlastRadius => 0;
    /// <summary>With fewer rounds in the clip the gun counts as empty.</summary>
    internal virtual int RoundsPerShot => 1;
    /// <summary>The reload is almost over. A click now must not interrupt it: the shot follows once the magazine is full.</summary>
    internal bool IsNearlyLoaded => Reloading && !SingleRoundReload && Time.Now > _loadedAt - ReloadTime * NEARLY;
    /// <summary>No shot is left, neither in the clip nor in the inventory.</summary>
    internal bool IsSpent => !_infiniteAmmo && Ammo < RoundsPerShot;
    protected bool HasRound => AmmoInClip >= RoundsPerShot || _infiniteAmmo;
    protected bool IsPlayers => _owner.Object.Layer == Layers.Number("Player");
    private bool IsFelt => IsPlayers || _owner.Object.Layer == Layers.Number("Turrets");

    public virtual void Init(IShooter owner, int ammo, bool isPlayerPrimaryWeapon)
    {
        _data = GameData.GetWeaponData(Id)!;
        _owner = owner;
        Ammo = ammo;
        _infiniteAmmo = ammo == -1;
        // The player's clip goes on where it was left, but holds no more than is carried or fits:
        // 30 remembered, 12 carried and a clip size of 20 give 12.
        AmmoInClip = owner is PlayerMain ? Math.Min(Math.Min(Inventory.Instance.GetPreviouslyUsedRangeWeaponAmmoInClip(Id), ammo), ClipSize) : ENDLESS_CLIP;
        _maxShootingRandomness = IsPlayers ? _data.maxShootingRandomness / 2 : _data.maxShootingRandomness;
        SetDamage();
        _reloadSfx = !string.IsNullOrEmpty(_data.reloadSfx) ? _data.reloadSfx : SingleRoundReload ? "Weapons/single-round-reload" : "Weapons/generic-reloading";
        _isPlayerPrimaryWeapon = isPlayerPrimaryWeapon;
        // Only the player's primary weapon announces its ammunition and follows later changes of
        // the stats. Other guns keep the damage worked out above.
        if (!isPlayerPrimaryWeapon)
            return;
        EventManager.OnAmmoUpdate.Dispatch(this);
        EventManager.OnPlayerStatUpdate.Add((_, _) => SetDamage());
    }

    /// <summary>Anybody but the player does half the damage with it.</summary>
    private void SetDamage()
    {
        // Rounded up first, then halved as an integer: 25 with a multiplier of 1.1 is 27.5,
        // becomes 28, and 14 for anybody but the player.
        DamageDealt = (int)MathF.Ceiling(_data.damageDealt * PlayerStats.ShootingDamageMult);
        if (!IsPlayers)
            DamageDealt /= 2;
    }

    public abstract void PullTrigger();
    public abstract void ReleaseTrigger();
    /// <summary>For owners that decide in every frame whether to fire.</summary>
    public void HoldTrigger(bool held)
    {
        // Passes on changes only, so a held trigger is pulled once and not in every frame. This
        // relies on TriggerPulled being kept up to date by the subclass.
        if (held == TriggerPulled)
            return;
        if (held)
            PullTrigger();
        else
            ReleaseTrigger();
    }

    public virtual void Aim() { }
    public virtual void TargetConfirm() { }

    /// <summary>Shakes camera and gamepad, wakes enemies nearby, and counts the shot for the accuracy.</summary>
    protected void Kick()
    {
        // Shots of ordinary enemies end here, so they neither shake the camera nor enter the
        // player's accuracy.
        if (!IsFelt)
            return;
        EventManager.OnShakeRequest.Dispatch(_data.vibrationForce * 2, SHAKE_DURATION);
        Controls.Vibrate(0, _data.vibrationForce, VIBRATION_DURATION);
        PlayerStats.CountOptimalDamage(DamageDealt);
        Noise.Make(_owner.Object.Transform.Position, HEARD);
    }

    protected void Spend(int rounds = 1)
    {
        // The rounds go first, so listeners of OnShoot already see the lowered counts.
        Take(rounds);
        OnShoot.Dispatch();
    }

    protected void Take(int rounds)
    {
        if (!_infiniteAmmo)
        {
            Ammo -= rounds;
            AmmoInClip -= rounds;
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
        // A daily challenge leaves the save game, the level statistics and the achievement
        // untouched.
        if (!IsPlayers || GameData.PlayingDailyChallenge)
            return;
        GameData.SaveGameData.roundsFired++;
        GameData.LevelStats.RoundsFired++;
        SteamAchievementsManager.Instance.IncreaseStat(SteamAchievementsManager.Stat_RoundsFired, 1);
    }

    protected static T? Take<T>(string projectile) where T : class => ProjectilesPool.Instance.GetFromPool<T>(projectile);

    /// <param name="randomness">Degrees to either side.</param>
    protected Bullet? FireBullet(float randomness, BlowKind kind = BlowKind.Plain)
    {
        var bullet = Take<Bullet>("Bullet");
        // If the pool gives no bullet, nothing flies and the caller gets null.
        bullet?.Init(_owner, DamageDealt, randomness, BulletForce, kind);
        return bullet;
    }

    internal void SayEmpty()
    {
        SfxManager.Instance.PlayOneShot(_owner.AudioSource, "Weapons/shoot-empty");
        if (!_isPlayerPrimaryWeapon)
            EventManager.OnFloatingNotificationRequest.Dispatch(GameData.Locale.empty, _owner.Object, false);
        else if (IsSpent)
            SayNoneLeft();
        else
            Advise(Controls.NameKeys($"{GameData.Locale.empty}  [Reload] {GameData.Locale.Text("controls_Reload")}"));
    }

    /// <summary>Also names another weapon that could be used.</summary>
    internal void SayNoneLeft() => Advise($"{GameData.Locale.noMoreAmmo}  {Inventory.Instance.NameOtherWeapon(IsSpent)}".TrimEnd());

    private void Advise(string advice)
    {
        // Remembered because WithdrawAdvice finds the message again by its text.
        _advice = advice;
        FloatingNotification.Say(advice, _owner.Object);
    }

    /// <summary>Removes a message such as "empty" that no longer holds after a reload or a change of weapon.</summary>
    internal void WithdrawAdvice() => FloatingNotificationManager.Withdraw(_advice);

    public void CheckForAmmoUpdate()
    {
        // The inventory's count replaces the gun's own. At zero the clip is emptied too, or it
        // would hold rounds that are no longer carried.
        Ammo = Inventory.Instance.GetAmmo(Id);
        if (Ammo == 0)
            AmmoInClip = 0;
        EventManager.OnAmmoUpdate.Dispatch(this);
    }

    /// <summary>
    /// Loading round by round takes time only for what is missing: 4 seconds for a clip of 8 are
    /// 0.5 a round, so with 5 loaded and 20 in all it takes 1.5. A magazine takes the full time,
    /// however many rounds are missing.
    /// </summary>
    public float GetReloadTime() => SingleRoundReload ? ReloadTime / ClipSize * Math.Min(ClipSize - AmmoInClip, Ammo) : ReloadTime;

    public void Reload()
    {
        // Listeners run while Reloading is still false.
        OnReloadStart.Dispatch();
        Reloading = true;
        WithdrawAdvice();
        LowerWeapon();
        // Without this, a second call would leave two routines filling the same clip.
        Stop(_reload);
        _reload = Run(SingleRoundReload ? LoadRounds() : LoadMagazine());
    }

    /// <summary>Ends all aiming and firing, without a shot.</summary>
    internal abstract void LowerWeapon();

    private IEnumerator<Wait> LoadMagazine()
    {
        // The pitch stretches or squeezes the sound to fit the reload: a ReloadTime of 4 gives
        // 0.5, half the speed.
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.WeaponsReloading, _reloadSfx, 2, pitch: RELOAD_CLIP_LENGTH / ReloadTime);
        // IsNearlyLoaded counts back from here: with a ReloadTime of 2 it holds for the last 0.5
        // seconds.
        _loadedAt = Time.Now + ReloadTime;
        yield return Wait.Seconds(ReloadTime);
        // Listeners of OnReloadEnd still see the old clip. The new count is announced by
        // OnAmmoUpdate at the end.
        EndReload();
        // A clip that holds all that is left is spared, or the reload would throw away the last
        // rounds. With 50 in all, 10 of them in a clip for 30, 40 remain and 30 are loaded.
        if (GameData.HasModifier("RealisticReload") && AmmoInClip > 0 && Ammo > AmmoInClip)
            WasteClip();
        AmmoInClip = Math.Min(Ammo, ClipSize);
        EventManager.OnAmmoUpdate.Dispatch(this);
    }

    /// <summary>With the modifier for realistic reloads, the rounds left in the old magazine are lost.</summary>
    private void WasteClip()
    {
        Ammo -= AmmoInClip;
        EventManager.OnCustomDurationFloatingNotificationRequest.Dispatch($"{GameData.Locale.wastedAmmo}: {AmmoInClip}", _owner.Object, 0.5f);
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "Player/WastedAmmo", 3);
    }

    private IEnumerator<Wait> LoadRounds()
    {
        // Each round counts as soon as it is in, so an interruption keeps those already loaded.
        // The limits are checked only after the first round, so the caller has to make sure that
        // there is room and a round to spare.
        do
        {
            SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.WeaponsReloading, _reloadSfx, 2);
            yield return Wait.Seconds(ReloadTime / ClipSize);
            AmmoInClip++;
            EventManager.OnAmmoUpdate.Dispatch(this);
        }
        while (AmmoInClip < ClipSize && AmmoInClip < Ammo);
        EndReload();
    }

    private void EndReload()
    {
        Reloading = false;
        OnReloadEnd.Dispatch();
    }

    public void InterruptReload()
    {
        // Once the routine is stopped, a half-finished magazine change has no effect: the clip
        // keeps its old count.
        Stop(_reload);
        Reloading = false;
        var source = GlobalAudioSources.Instance.WeaponsReloading;
        // Has to come before the next sound, which plays on the same source and would otherwise be
        // cut off.
        SfxManager.Instance.Stop(source);
        SfxManager.Instance.PlayOneShot(source, "Weapons/reload-interrupted", 0.5f);
        EventManager.OnFloatingNotificationRequest.Dispatch(GameData.Locale.reloadInterrupted, _owner.Object, false);
        OnReloadInterrupted.Dispatch();
    }
}
