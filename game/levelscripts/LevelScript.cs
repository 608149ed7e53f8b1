namespace Drossen;

/// <summary>What the controllers of the levels share.</summary>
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

    /// <summary>Completes what an earlier volunteer has done for good. Waits until the level has started, so that the player can read the message.</summary>
    private protected static IEnumerator<Wait> Remember(string objectiveId)
    {
        yield return Wait.Seconds(REMEMBERED_AFTER);
        Objectives.Complete(objectiveId);
    }

    /// <summary>Straight to the boss, where the level has one.</summary>
    protected virtual void TestBoss()
    {
        if (Scenes.First<BossTrigger>() is { } place)
            PlayerMain.Instance.Transform.Position = place.Transform.Position with { Y = 0 };
    }
}
