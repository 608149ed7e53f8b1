namespace Drossen;

/// What the controllers of the levels share.
public abstract class LevelScript : GenericLevel
{
    protected override void OnCreate()
    {
        base.OnCreate();
        EventManager.OnLevelStart.Add(OnLevelStart);
        if (Edition.HasCheats)
            EventManager.OnDebugTestBoss.Add(TestBoss);
    }

    protected virtual void OnLevelStart() { }

    /// Straight to the boss, where the level has one.
    protected virtual void TestBoss()
    {
        if (Scenes.First<BossTrigger>() is { } place)
            PlayerMain.Instance.Transform.Position = place.Transform.Position with { Y = 0 };
    }
}
