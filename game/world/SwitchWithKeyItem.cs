namespace Drossen;

/// <summary>A switch that needs a key item. The key lies where the map puts it or, with `_keyLiesHalfway`, half as deep in the level as the switch.</summary>
public class SwitchWithKeyItem : BaseSwitch
{
    internal string _keyItemId = "";
    internal bool _destroyKeyItemAfterUse, _keyLiesHalfway;
    private SoughtSign _wanted = null!;
    private SceneObject? _placeSign;

    private AbstractLootable? Container => Scenes.All<AbstractLootable>().Find(lootable => lootable._items.Exists(item => item.id == _keyItemId));

    protected override void OnCreate()
    {
        base.OnCreate();
        if (GameData.Locale.keyItems.Find(item => item.id == _keyItemId) is { } key)
            _hint += ": " + key.name;
        _wanted = SoughtSign.Add(Object, _keyItemId, () => Container?.Object);
        EventManager.OnMapShowHide.Add(MarkPlace);
        Run(AskForKey());
    }

    /// <summary>Marks the switch on the map for whoever carries its key, even before he has been there.</summary>
    private void MarkPlace(bool mapIsShown)
    {
        if (!mapIsShown)
            return;
        if (IsAlive(_placeSign))
            _placeSign.Destroy();
        if (!Disabled && Inventory.Instance.ContainsItem(_keyItemId) && !GameData.Knows(Object.Root.Name))
            _placeSign = Templates.Create("Objects/Level/PlaceSign", Object);
    }

    /// <summary>Waits for the end of the frame, when the spawners of all parts listen.</summary>
    private IEnumerator<Wait> AskForKey()
    {
        yield return Wait.EndOfFrame;
        if (_keyLiesHalfway && Object.Root.Get<LevelPart>() is { } part)
            EventManager.OnKeyItemSpawnRequest.Dispatch(part.IndexInCombination / 2, new(InventoryLootItemVO.ItemType.KEY_ITEM, _keyItemId, 0));
    }

    protected override void InteractingBehaviour(Vector3 interactionPoint)
    {
        if (Inventory.Instance.ContainsItem(_keyItemId))
        {
            base.InteractingBehaviour(interactionPoint);
            if (_destroyKeyItemAfterUse)
                Inventory.Instance.DestroyItem(_keyItemId);
            return;
        }
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "Misc/beep-error");
        TellWhatIsMissing();
    }

    internal void TellWhatIsMissing() => _wanted.Ask(GameData.Locale.Text(_keyItemId + "MissingMessage"));
}
