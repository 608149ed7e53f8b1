/*
 * Sets up a daily run in its room and takes it down again. OnCreate ties Init to the entrance
 * trigger, and OnStart resets the game, subscribes to its events and hands out the day's
 * equipment. Nothing attacks in waves until the player sets off the trigger: Init then runs the
 * first StartWave, and OnWaveEnd keeps the chain going. OnGameOver stores the cause of death in
 * the static DailyChallengeData, which outlives the scene, and ShowRecap loads the next screen.
 */
using static Drossen.InventoryLootItemVO;

namespace Drossen;

/// <summary>The life of a daily run: the volunteer walks in, the doors shut, and waves follow one another until he dies.</summary>
public abstract partial class AbstractDailyChallengeRoom : Component
{
    private const float CLEAN_BLOODSPLATS_INTERVAL = 15, RECAP_DELAY = 2, NAVIGATION_DELAY = 0.5f, FIRST_SUPPLY_BOX_PROBABILITY = 0.3f;

    internal SceneObject _playerSpawnPoint = null!;
    internal string _baseAmbientAudioClip = "";
    internal float _baseAmbientVolume = 0.5f;
    internal List<SceneObject> _enemiesSpawnPoints = [];
    /// <summary>
    /// Must be set before OnCreate, which already subscribes to it.
    /// </summary>
    internal DailyChallengeTrigger _trigger = null!;
    internal List<DailyChallengeSupplyBoxSpawnArea> _supplyBoxSpawnAreas = [];

    protected override void OnCreate()
    {
        SharedMaterials.TintBlood(standard: false);
        DailyRun.Begin();
        _trigger.OnEntered.Add(Init);
    }

    protected override void OnStart()
    {
        MonitorOverlay.Instance.HideBlackScreen();
        // Goes before the other writes to GameData, so that it cannot undo the start time or the
        // three multipliers set below.
        GameData.Reset();
        GameData.LevelStats.StartTime = Time.RealNow;
        EventManager.OnLeavingGame.Add(OnLeavingGame);
        EventManager.OnEnemyKilled.Add(OnEnemyKilled);
        EventManager.OnWaveEnd.Add(OnWaveEnd);
        EventManager.OnGameOver.Add(OnGameOver);
        PlayObjects.Bring();
        // Reading Instance brings the display into being now, so that it is subscribed to the wave
        // events before the first wave starts.
        _ = DailyChallengeAdditionalUI.Instance;
        Inventory.Instance.Reset();
        PlayerMain.Instance.Reset(_playerSpawnPoint.Transform.Position);
        (GameData.DamageReceivedMultiplier, GameData.DamageDealtMultiplier, GameData.ScoreMultiplier) = (0.4f, 1.2f, 1);
        Run(HandOutLoadout());
        Run(BuildNavMesh());
        EventManager.OnLevelStart.Dispatch();
        if (_baseAmbientAudioClip != "")
            MusicManager.Instance.PlayMusic(MusicManager.MusicReference.BASE, _baseAmbientAudioClip, fadeIn: true, 0, _baseAmbientVolume);
    }

    private static IEnumerator<Wait> BuildNavMesh()
    {
        yield return Wait.Seconds(NAVIGATION_DELAY);
        Navigation.Build();
    }

    /// <summary>
    /// Waits a frame, so that the resets in OnStart are over before the inventory is filled. The
    /// first ranged weapon and the melee weapon are equipped, while a second ranged weapon just
    /// lies in the inventory. The swap events come last, when the equipped weapons are already set.
    /// </summary>
    private static IEnumerator<Wait> HandOutLoadout()
    {
        yield return Wait.Frame;
        var run = GameData.SaveGameData;
        Inventory.Instance.InventoryItems.Clear();
        run.equippedShootingWeapon = Give(ItemType.SHOOTING_WEAPON, DailyChallengeData.FirstRangedWeaponId);
        if (DailyChallengeData.SecondRangedWeaponId is { } second)
            Give(ItemType.SHOOTING_WEAPON, second);
        run.equippedMeleeWeapon = Give(ItemType.MELEE_WEAPON, DailyChallengeData.MeleeWeaponId);
        foreach (var (id, amount) in DailyChallengeData.Ammo)
            Give(ItemType.AMMO, id, amount);
        EventManager.OnPrimaryWeaponSwap.Dispatch(DailyChallengeData.FirstRangedWeaponId);
        EventManager.OnMeleeWeaponSwap.Dispatch(DailyChallengeData.MeleeWeaponId);
        EventManager.OnGadgetUnequipped.Dispatch();
    }

    private static InventoryLootItemVO Give(ItemType type, string id, int amount = 0)
    {
        var item = new InventoryLootItemVO(type, id, amount);
        Inventory.Instance.AddItem(null, item);
        return item;
    }

    /// <summary>Called when the player has entered the room.</summary>
    private void Init()
    {
        // Init has to run once per run: a second call would start a second chain of waves beside
        // the first.
        DailyChallengeAdditionalUI.Instance.ShowFeedback();
        DailyChallengeAdditionalUI.Instance.ShowEmployeeData();
        Run(CleanBlood());
        Run(StartWave(FIRST_WAVE_DELAY));
        if (Rng.Value < FIRST_SUPPLY_BOX_PROBABILITY)
            SpawnSupplyBox();
    }

    /// <summary>
    /// Has no end of its own and lasts as long as the component runs it. It counts real seconds, so
    /// slow motion does not stretch the interval.
    /// </summary>
    private static IEnumerator<Wait> CleanBlood()
    {
        while (true)
        {
            EventManager.OnCleanBloodsplatRequest.Dispatch();
            yield return Wait.RealSeconds(CLEAN_BLOODSPLATS_INTERVAL);
        }
    }

    private void OnEnemyKilled(SceneObject enemy)
    {
        DailyChallengeData.EnemiesKilled++;
        HandleDrops(enemy);
    }

    private void OnGameOver()
    {
        (DailyChallengeData.CauseOfDeath, DailyChallengeData.Killer) = (Obituary.FindCause(), Obituary.FindKiller());
        // Back to normal speed, as the wait in ShowRecap goes by game time and would drag on in
        // slow motion.
        TimeManager.Instance.ChangeTimeScale(1);
        MusicManager.Instance.FadeOut(MusicManager.MusicReference.BASE, 0, stopAfterFade: true);
        MusicManager.Instance.FadeOut(MusicManager.MusicReference.WAVE, 0, stopAfterFade: true);
        Inventory.Instance.Reset();
        Run(ShowRecap());
    }

    private static IEnumerator<Wait> ShowRecap()
    {
        yield return Wait.Seconds(RECAP_DELAY);
        EventManager.OnLeavingGame.Dispatch();
        Scenes.Load("DailyChallengeRecapScreen");
    }

    /// <summary>
    /// The tint from OnCreate sits on shared materials, which other scenes use too, so the blood
    /// colour is applied anew on leaving.
    /// </summary>
    private static void OnLeavingGame() => SharedMaterials.ApplyBloodColor();

    /// <summary>
    /// Closes what DailyRun.Begin opened in OnCreate, whichever way the scene is left.
    /// </summary>
    protected override void OnDestroy() => DailyRun.End();
}
