namespace Drossen;

/// The barge: it rolls, and it rains. Its siren, its waves and its end are still to come.
public sealed class Level4 : AbstractWaveLevel
{
    private const float HEEL = 1.7f;

    protected override void OnCreate()
    {
        base.OnCreate();
        EventManager.OnLevelStart.Add(EventManager.OnRainWholeLevelRequest.Dispatch);
        EventManager.OnGameOver.Add(() => GameData.saveGameData.bargeDeath = true);
    }

    private protected override void UnlockOwnAchievements()
    {
        if (!GameData.saveGameData.bargeDeath && GameData.saveGameData.difficulty >= GameData.DIFFICULTIES.NIGHTMARE)
            Unlock(SteamAchievementsManager.Ach_BargeNoDeath);
    }

    protected override void OnFrame()
    {
        float time = (float)Time.Now;
        GameData.groundHeel = new Vector2(MathF.Sin(time * 0.75f), MathF.Sin(time * 0.52f) * 1.5f) * HEEL;
    }

    protected override void OnDestroy()
    {
        GameData.groundHeel = default;
        EventManager.OnRainWholeLevelComplete.Dispatch();
    }
}
