namespace Drossen;

/// <summary>The list beside a container that is being searched. The game goes on meanwhile.</summary>
[HookOrder(-5)]     // a click on a row is no shot
public sealed class LootViewer : MenuView
{
    private const float X_OFFSET = 75, Y_OFFSET = 25, ITEMS_Y_DISTANCE = 18, BIGGER_ITEMS_Y_DISTANCE = 24;
    private const int MOUSE_WHEEL_FRAMES_LIMITER = 10;

    private static LootViewer? _instance;
    internal Label _lootableNameLabel = null!, _emptyLabel = null!;
    /// <summary>The whole of it; what the rows hang from; the line to the container.</summary>
    internal Element _panel = null!, _list = null!;
    internal Stroke _line = null!;
    private long _lastTake;
    private readonly WheelSteps _wheel = new(MOUSE_WHEEL_FRAMES_LIMITER);

    public static LootViewer Instance => Single.Of(ref _instance, "UI/LootViewer");
    public static bool IsShown => IsAlive(_instance) && _instance.Owner != null;

    /// <summary>The key that uses things takes one of the list in this frame.</summary>
    public static bool TakesUse => IsAlive(_instance) && (_instance._items.Count > 0 || _instance._lastTake == Time.Frame);

    /// <summary>On the screen, in pixels: from the last row to the container's name.</summary>
    internal Rect Area
    {
        get
        {
            Rect list = _list.Rect, name = _lootableNameLabel.Rect;
            return new(list.Min, new(list.Max.X, name.Max.Y));
        }
    }

    /// <summary>The container whose items it shows.</summary>
    public AbstractLootable? Owner { get; private set; }

    private static float RowHeight => GameData.IsSteamDeck ? BIGGER_ITEMS_Y_DISTANCE : ITEMS_Y_DISTANCE;

    protected override void OnCreate()
    {
        Object.Keep();
        Object.Active = false;
        _lootableNameLabel.EnlargeOnHandheld();
        _emptyLabel.EnlargeOnHandheld();
        EventManager.OnLevelStart.Add(Hide);
        EventManager.OnGameOver.Add(Hide);
        EventManager.OnLevelComplete.Add(Hide);
        EventManager.OnLeavingGame.Add(Object.Destroy);
    }

    public override void Show()
    {
        Object.Active = true;
        _emptyLabel.Enabled = false;
        EventManager.OnLootViewerShown.Dispatch();
    }

    public void Refresh(List<InventoryLootItemVO> items, AbstractLootable lootable)
    {
        EmptyList();
        Owner = lootable;
        _lootableNameLabel.Text = GameData.Locale.Text(lootable.LootableName).ToUpperInvariant();
        Place();
        foreach (var item in items)
            AddRow(item);
        _list.Size = _list.Size with { Y = Math.Max(1, items.Count) * RowHeight };
        _emptyLabel.Enabled = items.Count == 0;
        FocusWhatFits(items);
        DrawLine();
    }

    /// <summary>Puts the focus on the first item that can be taken.</summary>
    private void FocusWhatFits(List<InventoryLootItemVO> items)
    {
        if (_items.Count == 0)
            return;
        _focusedItemInd = Math.Max(0, items.FindIndex(Inventory.Instance.Takes));
        _items[_focusedItemInd].Focus();
    }

    /// <summary>To the right of the container, and of the volunteer where he stands there.</summary>
    private void Place()
    {
        _panel.Follow(PlayerMain.Instance.Transform, X_OFFSET, Y_OFFSET);
        float besidePlayer = _panel.ScreenPosition.X;
        _panel.Follow(Owner!.Transform, X_OFFSET, Y_OFFSET);
        _panel.ScreenPosition = _panel.ScreenPosition with { X = MathF.Max(besidePlayer, _panel.ScreenPosition.X) };
    }

    private void AddRow(InventoryLootItemVO item)
    {
        var row = LootViewerItemsPool.Instance.GetFromPool();
        row.Object.SetParent(_list.Object, keepWorld: false);
        row.Get<Element>()!.Position = new(0, -_items.Count * RowHeight);
        row.Init(item);
        row.Unfocus();
        row.SetAction(() => AddItemToInventory(item));
        _items.Add(row);
    }

    private void EmptyList()
    {
        foreach (var row in _items)
            LootViewerItemsPool.Instance.AddToPool((LootViewerItem)row);
        _items.Clear();
        _focusedItemInd = 0;
    }

    /// <summary>Takes no part in the menus' own keys.</summary>
    protected override void OnFrame()
    {
        if (GameData.GamePaused || _items.Count == 0)
            return;
        int step = _wheel.Read();
        if (step > 0 || Input.Pressed("LootUp"))
            NavigateUp();
        else if (step < 0 || Input.Pressed("LootDown"))
            NavigateDown();
        if (Input.Pressed("MouseConfirm") && Under()?.GetAbove<MenuItem>() is { } row && GetItemInd(row) is >= 0 and var clicked)
        {
            Input.Take("Shoot");
            if (clicked != _focusedItemInd)
                NavigateToItem(clicked);
            Confirm();
        }
        else if (Input.Pressed("Use") || Input.Pressed("MouseConfirm") && !Input.Pressed("Shoot"))
            Confirm();
    }

    protected override void OnLateFrame() => DrawLine();

    private void DrawLine()
    {
        if (!IsAlive(Owner))
            return;
        _line.Follow(Owner.Transform);
        _line.To = (_panel.ScreenPosition - _line.ScreenPosition) * _canvas.Height / Display.Height;
    }

    protected override void NavigateToItem(int itemInd)
    {
        base.NavigateToItem(itemInd);
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Ui, "navigation-beep", 0.5f);
    }

    protected override void Confirm()
    {
        _lastTake = Time.Frame;
        base.Confirm();
    }

    /// <summary>The container gives up what was taken, and shows the rest.</summary>
    private void AddItemToInventory(InventoryLootItemVO item)
    {
        bool isFull = Inventory.IsHeld(item) && !Inventory.Instance.SpaceAvailable(item);
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, isFull ? "denied-buzz" : "UI/loot-pickup");
        if (isFull)
            FloatingNotification.Say($"{GameData.Locale.inventoryFull}  {Inventory.InBag}", Owner!.Object);      // it opens from here, and closes to this list
        else
            Inventory.Instance.AddItem(Owner, item);
    }

    public override void Hide()
    {
        if (!Object.Active)
            return;
        Owner = null;
        Object.Active = false;
        EmptyList();
    }
}
