/*
 * Keeps the player's life, armor and radiation level, and decides when he dies. All damage goes
 * through `Take`, including that of radiation and bleeding, which `OnFrame` counts up to; so
 * cover, armor and invincibility apply to these too. At zero life `Take` calls `Die`, which
 * announces the end of the game. `Reset` loads the values from the saved game and undoes what
 * `Die` did to animation, rotation, material and collider. Other code learns of changes through
 * events.
 */
namespace Drossen;

/// <summary>Life, armor and radiation, and the volunteer's death.</summary>
public sealed class PlayerHealth : Component
{
    private const int DEATH_ANIMATION_VARIATIONS = 4, MAX_RADIATION = 100, MIN_HARMFUL_RADIATION = 10, ACH_RADIATION = 40, ACH_HEALTH_ARMOR = 120;
    public const int BASE_MAX_HEALTH = 100, BASE_MAX_ARMOR = 100;
    private const float
        ARMOR_SHARE = 0.8f, LIFE_SHARE = 0.2f, DEADLY_HIT_FORCE = 3000, HIT_VIBRATION_FORCE = 0.35f, DEATH_VIBRATION_FORCE = 0.7f, VIBRATION_DURATION = 0.25f, FLASH_DURATION = 0.1f, RESPITE = 12,
        MAX_THROW = 150, RADIATION_DAMAGE_INTERVAL = 3, START_DECREASE_RADIATION_DELAY = 2, BLEED_THRESHOLD_MIN = 5, BLEED_THRESHOLD_MAX = 7, BLEED_PROBABILITY = 0.2f;

    /// <summary>
    /// These must be set before `OnCreate`, which already reads the renderer's material.
    /// </summary>
    internal Body _body = null!;
    internal Collider _collider = null!;
    internal Renderer _meshRenderer = null!;
    internal AudioSource _audioSource = null!;
    internal Transform _hitPoint = null!;
    internal Material _hitMaterial = null!;         // different from that of enemies, so that the player finds himself in a crowd

    private PlayerMain _playerMain = null!;
    private Material? _originalMaterial;
    private bool _bleedingMod, _isInCover;
    /// <summary>
    /// Seconds of game time, added up frame by frame. The threshold is drawn anew after each loss
    /// of blood.
    /// </summary>
    private float _bleedCounter, _bleedThreshold, _radiationDamageCounter;
    private Routine? _decreaseRadiationLevel;

    public int Life { get; private set; }
    public int Armor { get; private set; }
    public int RadiationLevel { get; private set; }
    public bool Bleeding { get; private set; }
    /// <summary>
    /// Set before `Die` runs, so the cause of death is known when `OnGameOver` goes out.
    /// </summary>
    internal Blow LastBlow { get; private set; }
    public int MaxHealth => Misc.Ceiling(PlayerStats.MaxHealthMult * BASE_MAX_HEALTH);
    public int MaxArmor => Misc.Ceiling(PlayerStats.MaxArmorMult * BASE_MAX_ARMOR);
    public Transform HitPoint => _hitPoint;

    protected override void OnCreate()
    {
        _playerMain = Get<PlayerMain>()!;
        // Taken once, here. Read at the time of a flash, it could be the hit material of an
        // earlier flash that hasn't ended.
        _originalMaterial = _meshRenderer.Material;
        EventManager.OnPlayerHealthRestore.Add(OnPlayerHealthRestore);
        EventManager.OnArmorUse.Add(OnArmorUse);
        EventManager.OnLevelComplete.Add(OnLevelComplete);
        EventManager.OnPlayerCoverRequest.Add(_ => _isInCover = true);
        EventManager.OnPlayerCoverCancel.Add(() => _isInCover = false);
    }

    public void Reset()
    {
        // `Die` sets one of these flags at random, so all of them are cleared.
        for (int i = 0; i < DEATH_ANIMATION_VARIATIONS; i++)
            _playerMain.Animator.Set("death" + i, false);
        Life = GameData.SaveGameData.health;
        Armor = GameData.SaveGameData.armor;
        Bleeding = _isInCover = false;
        _bleedCounter = _radiationDamageCounter = RadiationLevel = 0;
        _bleedThreshold = Rng.Range(BLEED_THRESHOLD_MIN, BLEED_THRESHOLD_MAX);
        EventManager.OnPlayerHealthChange.Dispatch(Life, false, false);
        _meshRenderer.Material = _originalMaterial;
        Transform.Rotation = Quaternion.Identity;
        _collider.Enabled = true;
        _bleedingMod = GameData.HasModifier("Bleeding");
        // A daily challenge doesn't start from the saved values, but with full life and no armor.
        if (GameData.PlayingDailyChallenge)
            (Life, Armor) = (MaxHealth, 0);
    }

    protected override void OnFrame()
    {
        SufferRadiation();
        if (_bleedingMod)
            Bleed();
    }

    /// <summary>Cover halves the damage. Armor takes most of the rest, as far as it lasts; what remains is taken from life. The difficulty spares life, and from what is no enemy also armor: one touch of a machine took all of it.</summary>
    public void Take(in Blow blow)
    {
        // A forced blow gets through a shielding ability, but not through the invincibility of a
        // dash.
        if (GameData.IsAttemptOver || _playerMain.DashingInvincibility || GameData.IsShieldingAbilityInProgress() && !blow.IsForced)
            return;
        // Rounds up, so a blow of 5 becomes 3, and a blow of 1 stays 1 even in cover.
        int damage = _isInCover ? (blow.Damage + 1) / 2 : blow.Damage;
        float factor = blow.IsHard ? GameData.HardBlowMultiplier : GameData.DamageReceivedMultiplier;
        // A blow with a named cause is reduced before it reaches the armor, and the factor is then
        // spent. With a factor of 0.5, 10 damage becomes 5, of which armor takes 4 and life 1.
        // Without a cause, armor would lose 8, and only the 2 left for life would be halved.
        if (blow.Cause != null && factor < 1)
            (damage, factor) = ((int)MathF.Ceiling(factor * damage), 1);
        if (Armor > 0)
            damage = HitArmor(damage);
        // Rounded up, so whatever gets past the armor costs at least 1 life under any factor above
        // zero; if armor took it all, nothing is lost.
        int lost = (int)MathF.Ceiling(factor * damage);
        Life = Math.Max(0, Life - lost);
        LastBlow = blow;
        _playerMain._respite.Start(RESPITE);
        // Any blow that gets this far can start bleeding, even if armor took all of it.
        if (_bleedingMod && !Bleeding)
            Bleeding = Rng.Value < BLEED_PROBABILITY;
        EventManager.OnPlayerDamaged.Dispatch(lost);
        SteamAchievementsManager.Instance.Valid_Ach_NoDamageLevelNightmare = SteamAchievementsManager.Instance.Valid_Ach_ZuzeNoDamage = false;
        Controls.Vibrate(0, HIT_VIBRATION_FORCE, VIBRATION_DURATION);
        EventManager.OnPlayerHealthChange.Dispatch(Life, true, true);
        EventManager.OnShakeRequest.Dispatch(0.15f, 0.4f);
        Run(Flash());
        if (Life <= 0)
        {
            Die(blow.Away(Transform.Position));
            return;
        }
        // Mass counts twice, so heavier bodies are thrown much less. With a mass of 2, a force of
        // 800 gives 200, which the limit cuts to 150.
        float speed = blow.Force / (_body.Mass * _body.Mass);
        _body.Push(blow.Away(Transform.Position) * Math.Min(speed, MAX_THROW), Push.Velocity);        // a faster push would throw him through walls
    }

    /// <summary>
    /// Reduces the armor and returns the damage that is left for life.
    /// </summary>
    private int HitArmor(int damageDealt)
    {
        // `left` is negative when the armor can't cover its share, and the shortfall goes to life.
        // For 10 damage, armor of 50 falls to 42 and life is charged 2; armor of 5 falls to 0 and
        // life is charged 2 + 3 = 5. The shares round in favor of life: 1 damage costs 1 armor and
        // no life.
        int left = Armor - (int)MathF.Ceiling(damageDealt * ARMOR_SHARE);
        Armor = Math.Max(0, left);
        EventManager.OnPlayerArmorChange.Dispatch(Armor);
        return (int)MathF.Floor(damageDealt * LIFE_SHARE) + Math.Max(0, -left);
    }

    private IEnumerator<Wait> Flash()
    {
        _meshRenderer.Material = _hitMaterial;
        yield return Wait.RealSeconds(FLASH_DURATION);
        _meshRenderer.Material = _originalMaterial;
    }

    private void Die(Vector3 away)
    {
        _playerMain.Animator.Set("death" + Rng.Range(0, DEATH_ANIMATION_VARIATIONS), true);
        Controls.Vibrate(0, DEATH_VIBRATION_FORCE, VIBRATION_DURATION);
        // Without a direction there is nothing to turn to, so he keeps his rotation. Otherwise he
        // faces against the push.
        if (away != default)
            Transform.Rotation = Angle.Look(-away);
        _body.Push(away * (DEADLY_HIT_FORCE / _body.Mass), Push.Impulse);
        // Also ends the flash that `Take` has just started, which is why the material is put back
        // by hand below.
        StopAll();
        GlobalAudioSources.Instance.RadiationsCounter.Stop();
        _meshRenderer.Material = _originalMaterial;
        _collider.Enabled = false;
        Splat(away, Bloodsplat.Cause.DEATH);
        Splat(default, Bloodsplat.Cause.DEATH);      // flung behind him, and where he lies
        SfxManager.Instance.PlayOneShot(_audioSource, "splat");
        SfxManager.Instance.PlayOneShot(_audioSource, "player-dies");
        CountDeath();
        EventManager.OnGameOver.Dispatch();
        // Set after the event, so this line hasn't run yet while listeners handle `OnGameOver`.
        GameData.GameOver = true;
        SteamAchievementsManager.Instance.UnlockAchievement(SteamAchievementsManager.Ach_Deaths1);
        SteamAchievementsManager.Instance.IncreaseStat(SteamAchievementsManager.Stat_Deaths, 1);
    }

    /// <summary>Called before the game is saved, so that closing the window doesn't undo a death.</summary>
    private static void CountDeath()
    {
        var run = GameData.SaveGameData;
        if (!GameData.PlayingDailyChallenge)
            run.deaths++;
        if (run.ngPlus)
            run.ngPlusVolunteersLeft--;
        if (run.ironMan)
            run.ironManVolunteersLeft--;
    }

    /// <summary>
    /// Each exposure restarts the routine that lowers the level, so the decline begins only 2
    /// seconds after the last one.
    /// </summary>
    public void IncreaseRadiationLevel(int value)
    {
        if (RadiationLevel < MAX_RADIATION)
            RadiationLevel += value;
        EventManager.OnPlayerRadiationLevelChange.Dispatch(RadiationLevel);
        Stop(_decreaseRadiationLevel);
        _decreaseRadiationLevel = Run(DecreaseRadiationLevel());
        var counter = GlobalAudioSources.Instance.RadiationsCounter;
        if (!counter.IsPlaying)
            counter.Play();
    }

    private IEnumerator<Wait> DecreaseRadiationLevel()
    {
        var achievements = SteamAchievementsManager.Instance;
        do
        {
            // The wait is inside the loop: the level falls by 1 every 2 seconds, so 40 takes 80
            // seconds to fade. The first pass also silences the counter.
            yield return Wait.Seconds(START_DECREASE_RADIATION_DELAY);
            GlobalAudioSources.Instance.RadiationsCounter.Stop();
            // Reaching 40 only marks the achievement as possible. It is unlocked once the level
            // has come down to 0.
            if (RadiationLevel >= ACH_RADIATION)
                achievements.Valid_Ach_Radioactive = true;
            RadiationLevel = Math.Max(0, RadiationLevel - 1);
            if (achievements.Valid_Ach_Radioactive && RadiationLevel == 0)
                achievements.UnlockAchievement(SteamAchievementsManager.Ach_Radioactive);
            EventManager.OnPlayerRadiationLevelChange.Dispatch(RadiationLevel);
        }
        while (RadiationLevel > 0);
    }

    private void SufferRadiation()
    {
        // Up to a level of 10 the timer stands still but keeps its value, so short exposures add
        // up.
        if (RadiationLevel <= MIN_HARMFUL_RADIATION)
            return;
        _radiationDamageCounter += Time.Delta;
        // While `Iddqd` is on the timer keeps growing, so damage can follow in the first frame
        // after it is switched off.
        if (_radiationDamageCounter < RADIATION_DAMAGE_INTERVAL || GameData.Iddqd)
            return;
        _radiationDamageCounter = 0;
        // Whole tens count: a level of 45 deals 4 damage.
        Take(new(Math.Max(1, RadiationLevel / 10), Transform.Position, Cause: GameData.Locale.deathByRadiation));
    }

    /// <summary>
    /// The sound source is a global one, and would go on ticking without him.
    /// </summary>
    protected override void OnDestroy() => GlobalAudioSources.Instance.RadiationsCounter.Stop();

    private void OnLevelComplete()
    {
        GlobalAudioSources.Instance.RadiationsCounter.Stop();
        Stop(_decreaseRadiationLevel);
        RadiationLevel = 0;
        _radiationDamageCounter = 0;
    }

    /// <summary>The timer also runs while he doesn't bleed, so the first damage may come at once.</summary>
    private void Bleed()
    {
        _bleedCounter += Time.Delta;
        if (!Bleeding || _bleedCounter <= _bleedThreshold)
            return;
        _bleedCounter = 0;
        _bleedThreshold = Rng.Range(BLEED_THRESHOLD_MIN, BLEED_THRESHOLD_MAX);
        // As damage of 1 it is absorbed by armor, if he has any, and costs life only without it.
        Take(new(1, Transform.Position, Cause: GameData.Locale.deathByBleeding));
        Splat(Vector3.Zero, Bloodsplat.Cause.HIT);
    }

    /// <summary>
    /// Blood is placed just above the floor, whatever his own height is.
    /// </summary>
    private void Splat(Vector3 direction, Bloodsplat.Cause cause) => Bloodsplat.Create(Transform.Position with { Y = 0.1f }, direction, cause);

    private void OnPlayerHealthRestore(int restoreValue, bool stopBleeding)
    {
        // Healing after death would give life to a player whose game is already over.
        if (GameData.GameOver)
            return;
        Life = Math.Min(Life + restoreValue, MaxHealth);
        if (stopBleeding && Bleeding)
        {
            Bleeding = false;
            // The timer would otherwise carry its time over to the next wound.
            _bleedCounter = 0;
        }
        EventManager.OnPlayerHealthChange.Dispatch(Life, false, false);
        CheckHealthArmorAchievement();
    }

    private void OnArmorUse(int restoreValue)
    {
        if (GameData.GameOver)
            return;
        Armor = Math.Min(Armor + restoreValue, MaxArmor);
        EventManager.OnPlayerArmorChange.Dispatch(Armor);
        CheckHealthArmorAchievement();
    }

    private void CheckHealthArmorAchievement()
    {
        // Both limits lie above the base maximum of 100, so restoring can reach them only with
        // raised maximums.
        if (Life >= ACH_HEALTH_ARMOR && Armor >= ACH_HEALTH_ARMOR)
            SteamAchievementsManager.Instance.UnlockAchievement(SteamAchievementsManager.Ach_HealthArmor);
    }
}
