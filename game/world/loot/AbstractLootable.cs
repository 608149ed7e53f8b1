namespace Drossen;

/// <summary>Holds items. While it is searched the loot viewer shows them, until the player walks away.</summary>
public abstract class AbstractLootable : AbstractInteractable
{
    private const float PLAYER_HAS_LEFT_DISTANCE = 6, CHECK_PLAYER_HAS_LEFT_INTERVAL = 0.25f;

    internal string _lootableName = "";
    internal List<InventoryLootItemVO> _items = [];
    internal List<SceneObject> _blinkingParts = [];
    internal bool _persistent, _secret, _prized, _excludeFromStats;

    protected bool _searching;
    private bool _wasEmptied;
    private Routine? _showLootViewer, _checkPlayerHasLeft;

    public string LootableName => _lootableName;
    /// <summary>Its contents are set by hand: the level's loot is not put into it.</summary>
    public bool Persistent => _persistent;
    /// <summary>It gets the loot for secret parts.</summary>
    public bool Secret => _secret;
    /// <summary>It gets one of the level's prizes, as a reward for a risk.</summary>
    public bool Prized => _prized;
    public bool ExcludeFromStats => _excludeFromStats;
    public bool Empty => _items.Count == 0;
    /// <summary>It was emptied by the player, so it isn't opened again.</summary>
    private bool IsKnownToBeEmpty => Empty && _wasEmptied;

    /// <summary>Seconds between the press and the list.</summary>
    protected virtual float ShowLootViewerDelay => 0;

    public List<InventoryLootItemVO> GetItems() => _items;

    /// <summary>Adds an item. Rows of level data (`fromJson`) have the kind of item as text.</summary>
    public void Fill(InventoryLootItemVO lootItemData, bool fromJson)
    {
        if (fromJson)
            lootItemData.ParseType();
        Loot.Stack(_items, lootItemData);
    }

    /// <summary>Removes an item that the player has taken. Removing the last one ends the search.</summary>
    public void WithdrawItem(InventoryLootItemVO item)
    {
        _items.Remove(item);
        if (_wasEmptied = Empty)
            StopSearching();
        else
            LootViewer.Instance.Refresh(_items, this);
    }

    public override void ShowHint()
    {
        if (!_searching && !IsKnownToBeEmpty)
            base.ShowHint();
    }

    /// <summary>Called before it is opened, or gets an item that the player drops: adapts its own contents to him, once.</summary>
    internal virtual void LookInside() { }

    protected override void OnCreate()
    {
        base.OnCreate();
        EventManager.OnPlayerFights.Add(StopSearching);
    }

    internal override bool IsOfUse => base.IsOfUse && !IsKnownToBeEmpty;

    /// <summary>Only within the distance at which it would close again.</summary>
    internal override bool IsInReach(Vector3 place) => Vector3.Distance(Transform.Position, place) <= PLAYER_HAS_LEFT_DISTANCE;

    protected override void InteractingBehaviour(Vector3 interactionPoint)
    {
        if (_searching && Empty)
            StopSearching();
        else if (!_searching && !IsKnownToBeEmpty && !Input.Held("Shoot"))      // not while the player shoots
            Search();
    }

    private void Search()
    {
        _searching = true;
        LookInside();
        OnOpened();
        Stop(_showLootViewer);
        _showLootViewer = Run(ShowLootViewer());
        Stop(_checkPlayerHasLeft);
        _checkPlayerHasLeft = Run(CheckPlayerHasLeft());
    }

    protected virtual void OnOpened() => PlayLid();
    protected virtual void OnClosed() => PlayLid();

    private static void PlayLid() => SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "crate-open", 0.35f);

    private IEnumerator<Wait> ShowLootViewer()
    {
        yield return Wait.Seconds(ShowLootViewerDelay);
        if (LootViewer.Instance.Owner is { } other && other != this)
            other.StopSearching();      // or it couldn't be opened again
        LootViewer.Instance.Show();
        LootViewer.Instance.Refresh(_items, this);
    }

    private IEnumerator<Wait> CheckPlayerHasLeft()
    {
        while (IsInReach(PlayerMain.Instance.Transform.Position))
            yield return Wait.Seconds(CHECK_PLAYER_HAS_LEFT_INTERVAL);
        StopSearching();
    }

    internal void StopSearching()
    {
        if (!_searching)
            return;
        Stop(_showLootViewer);
        Stop(_checkPlayerHasLeft);
        _searching = false;
        if (LootViewer.Instance.Owner == this)      // it may show another one by now
            LootViewer.Instance.Hide();
        OnClosed();
        if (PlayerMain.Current?.Get<PlayerInteractions>()?.Offered == this)
            ShowHint();
    }
}
