namespace Drossen;

/// <summary>The woods, in the rain.</summary>
public sealed class Level3 : LevelScript
{
    protected override void OnLevelStart() => EventManager.OnRainWholeLevelRequest.Dispatch();

    /// <summary>Puts the player beside the flare launcher, which wakes the giant eye.</summary>
    protected override void TestBoss()
    {
        const float AHEAD = 3.5f;
        if (Scenes.All<WoodsFlaresLauncher>().Find(launcher => launcher._boss != null) is { } place)
            PlayerMain.Instance.Transform.Position = place.Transform.ToWorld(new(0, 0, AHEAD)) with { Y = 0 };
    }

    protected override void OnDestroy() => EventManager.OnRainWholeLevelComplete.Dispatch();
}
