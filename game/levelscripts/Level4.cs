/*
 * OnCreate ties rain, siren and the memory of a death to events and hands the waves to a
 * WaveSequence. Each frame then writes the heel of the ground into GameData, and OnDestroy takes
 * back both heel and rain.
 */
namespace Drossen;

/// <summary>The barge: it rolls, it rains, and a siren tells of each wave.</summary>
public sealed class Level4 : AbstractWaveLevel
{
    private const float FIRST_WAVE_DELAY = 10, AMONG_WAVES_DELAY = 15, CLEAN_BLOODSPLATS_INTERVAL = 5, HEEL = 1.7f;

    protected override void OnCreate()
    {
        base.OnCreate();
        EventManager.OnLevelStart.Add(StartRain);
        EventManager.OnGameOver.Add(RememberDeath);
        EventManager.OnWaveTriggered.Add(PlaySiren);
        Object.Add<WaveSequence>().Begin("SurviveCrossing", FIRST_WAVE_DELAY, AMONG_WAVES_DELAY, CLEAN_BLOODSPLATS_INTERVAL);
    }

    // No static ones: they would go on in later levels.
    private void StartRain() => EventManager.OnRainWholeLevelRequest.Dispatch();

    private void RememberDeath() => GameData.SaveGameData.bargeDeath = true;

    private void PlaySiren(string waveId) => SfxManager.Instance.Play(GlobalAudioSources.Instance.Generic, "Environment/cargo-ship-wave-siren", volume: 2);

    private protected override void UnlockOwnAchievements()
    {
        // A game over in this level sets bargeDeath in the save data, which rules the achievement
        // out below.
        if (!GameData.SaveGameData.bargeDeath && GameData.SaveGameData.difficulty >= GameData.DifficultyLevel.NIGHTMARE)
            Unlock(SteamAchievementsManager.Ach_BargeNoDeath);
    }

    protected override void OnFrame()
    {
        float time = (float)Time.Now;
        // Two sines of different speed, about 8.4 and 12.1 seconds a swing, reach 1.7 in X and
        // 2.55 in Y.
        GameData.GroundHeel = new Vector2(MathF.Sin(time * 0.75f), MathF.Sin(time * 0.52f) * 1.5f) * HEEL;
    }

    protected override void OnDestroy()
    {
        // GroundHeel belongs to GameData, not to this level, and would keep its last tilt.
        GameData.GroundHeel = default;
        EventManager.OnRainWholeLevelComplete.Dispatch();
    }
}
