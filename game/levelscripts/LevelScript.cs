namespace Drossen;

/// What the controllers of the levels share.
public abstract class LevelScript : GenericLevel
{
    private const float REMEMBERED_AFTER = 2;

    protected override void OnCreate()
    {
        base.OnCreate();
        EventManager.OnLevelStart.Add(OnLevelStart);
        if (Edition.HasCheats)
            EventManager.OnDebugTestBoss.Add(TestBoss);
    }

    protected virtual void OnLevelStart() { }

    /// Completes what an earlier volunteer has done for good. Waits until the level has started, so that the player can read the message.
    private protected static IEnumerator<Wait> Remember(string objectiveId)
    {
        yield return Wait.Seconds(REMEMBERED_AFTER);
        Objectives.Complete(objectiveId);
    }

    /// Straight to the boss, where the level has one.
    protected virtual void TestBoss()
    {
        if (Scenes.First<BossTrigger>() is { } place)
            PlayerMain.Instance.Transform.Position = place.Transform.Position with { Y = 0 };
    }
}
