namespace Drossen;

/// Refuses until the player has found its key, which lies where the map says, or half as deep in the level as the switch.
public class SwitchWithKeyItem : BaseSwitch
{
    internal string _keyItemId = "";
    internal bool _destroyKeyItemAfterUse, _keyLiesHalfway;
    private SceneObject? _keySign;

    /// Holds its key.
    private AbstractLootable? Container => Scenes.All<AbstractLootable>().Find(lootable => lootable.items.Exists(item => item.id == _keyItemId));

    protected override void OnCreate()
    {
        base.OnCreate();
        if (GameData.locale.keyItems.Find(item => item.id == _keyItemId) is { } key)
            _hint += ": " + key.name;
        EventManager.OnMapShowHide.Add(MarkKey);
        Run(AskForKey());
    }

    /// What can be used comes to be as the level begins, one part after the other.
    private IEnumerator<Wait> AskForKey()
    {
        yield return Wait.EndOfFrame;
        if (_keyLiesHalfway && Object.Root.Get<LevelPart>() is { } part)
            EventManager.OnKeyItemSpawnRequest.Dispatch(part.indexInCombination / 2, new(InventoryLootItemVO.ITEM_TYPE.KEY_ITEM, _keyItemId, 0));
    }

    /// On the map, from when a volunteer has been in its room or was sent for it.
    private void MarkKey(bool mapIsShown)
    {
        if (!mapIsShown)
            return;
        if (IsAlive(_keySign))
            _keySign.Destroy();
        if (Container is { } container && (GameData.Knows(_keyItemId) || GameData.Knows(RoomOf(container))))
            _keySign = Templates.Create("Objects/Level/KeySign", container.Object);
    }

    private static string RoomOf(AbstractLootable container) =>
        Physics.Ray(container.Transform.Position + Vector3.UnitY, -Vector3.UnitY, 3, Layers.Mask("FloorRoof"), out var hit) ? hit.Collider.Object.Root.Name : "";

    protected override void InteractingBehaviour(Vector3 interactionPoint)
    {
        if (Inventory.Instance.ContainsItem(_keyItemId))
        {
            base.InteractingBehaviour(interactionPoint);
            if (_destroyKeyItemAfterUse)
                Inventory.Instance.DestroyItem(_keyItemId);
            return;
        }
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.generic, "Misc/beep-error");
        TellWhatIsMissing();
    }

    /// From then on his map shows it.
    internal void TellWhatIsMissing()
    {
        GameData.Learn(_keyItemId);
        string message = GameData.locale.Text(_keyItemId + "MissingMessage");
        FloatingNotification.Say(Container == null ? message : $"{message}\n{GameData.locale.keyOnMap}", PlayerMain.Instance.Object);
    }
}
