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

    /// Asks for the key of a switch half as deep in the level as the switch itself.
    protected void SpawnKey(string switchName, string keyItemId) => Run(RequestKey(switchName, keyItemId));

    private static IEnumerator<Wait> RequestKey(string switchName, string keyItemId)
    {
        yield return Wait.EndOfFrame;
        if (Scenes.Find(switchName)?.Root.Get<LevelPart>() is not { } part)
            yield break;
        var key = new InventoryLootItemVO { itemType = InventoryLootItemVO.ITEM_TYPE.KEY_ITEM, id = keyItemId };
        EventManager.OnKeyItemSpawnRequest.Dispatch(part.indexInCombination / 2, key);
    }
}
