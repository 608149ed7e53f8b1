/*
 * Shows the carried records as a list with a turning model and passes the player's choices on to
 * Inventory, which holds the records and the rules. Confirm and OnFrame turn keys into Use and
 * Drop, and each is followed by Refresh because the list may have changed. OnClosed calls
 * PutDownDropped once for all the drops of a visit.
 */
namespace Drossen;

/// <summary>The full-screen view in which the player looks at his items, uses and drops them.</summary>
public sealed class InventoryView : ListOverview<InventoryItem, InventoryLootItemVO>
{
    private const float ITEM_MODEL_HOLDER_ROTATION_SPEED = 45, FEEDBACK_DURATION = 0.25f, TALLEST_MODEL_DEFAULT = 23, TALLEST_MODEL_ULTRAWIDE = 14;
    private static readonly Vector3 ITEM_MODEL_HOLDER_POSITION_DEFAULT = new(30, 13, 50), ITEM_MODEL_HOLDER_POSITION_ULTRAWIDE = new(25, 15, 50);
    private static readonly Color FEEDBACK_IMAGE_VISIBLE_COLOR = Color.Bytes(255, 255, 255, 50);

    internal Label _slots = null!, _life = null!, _armor = null!;
    internal SceneObject _itemModelHolder = null!;
    internal Image _feedbackImage = null!;
    private Routine? _hideFeedbackImage;
    private Inventory _inventory = null!;

    /// <summary>
    /// Goes through Inventory.Instance because both components sit on the same object.
    /// </summary>
    public static InventoryView Instance => Inventory.Instance.Get<InventoryView>()!;

    /// <summary>
    /// Worked out on each read, so the equip hint follows both the focus and the player's state.
    /// </summary>
    public override KeysHint.HintedAction[] Hints => Focused is not { } item ? [KeysHint.HintedAction.BACK]
        : Inventory.CanUse(item) ? [KeysHint.HintedAction.INVENTORY_EQUIP, KeysHint.HintedAction.INVENTORY_DROP, KeysHint.HintedAction.BACK]
        : [KeysHint.HintedAction.INVENTORY_DROP, KeysHint.HintedAction.BACK];

    protected override float TypingVolume => 0.15f;
    protected override SingleKindPool<InventoryItem> Pool => InventoryItemsPool.Instance;
    protected override IReadOnlyList<InventoryLootItemVO> Things => _inventory.InventoryItems;
    /// <summary>So changing guns in a fight takes two keys.</summary>
    protected override int First => _inventory.Suggested is { } item ? _inventory.InventoryItems.IndexOf(item) : 0;
    protected override string Description => Focused is { } item ? ItemTexts.Description(item) : "";

    /// <summary>
    /// On a gamepad the Use key doesn't confirm; there only the base's own check counts.
    /// </summary>
    protected override bool IsConfirmed => base.IsConfirmed || Input.Pressed("Use") && Input.LastController != Controller.Gamepad;

    protected override void OnCreate()
    {
        base.OnCreate();
        // Things, First and Describe read this field, so it must be set before the list is first
        // filled.
        _inventory = Get<Inventory>()!;
        EventManager.OnPlayerHealthChange.Add((_, _, _) => ShowState());
        EventManager.OnPlayerArmorChange.Add(_ => ShowState());
    }

    protected override void OnOpen()
    {
        _feedbackImage.Enabled = false;
        _itemModelHolder.Transform.LocalPosition = IsUltraWide ? ITEM_MODEL_HOLDER_POSITION_ULTRAWIDE : ITEM_MODEL_HOLDER_POSITION_DEFAULT;
        ShowState();
        base.OnOpen();
    }

    private void ShowState()
    {
        // The handlers stay registered while the view is hidden, so this is also reached with
        // nothing to show.
        if (!Shown || PlayerMain.Current is not { } player)
            return;
        _life.Text = $"H{player.Life}/{player.MaxHealth}";
        _armor.Text = $"A{player.Armor}/{player.MaxArmor}";
    }

    protected override void Fill(InventoryItem row, InventoryLootItemVO? item) => row.Init(item);

    protected override void Describe()
    {
        base.Describe();
        // Keys are not counted in Taken: seven guns and two keys read 7/8 without extra slots.
        _slots.Text = $"{_inventory.Taken}/{Inventory.Capacity}";
        ShowModel();
    }

    private void ShowModel()
    {
        // Exhibit.Show gets a lower limit for the model on an ultra-wide screen, 14 instead of 23,
        // along with the other holder position.
        if (Focused is { } item && ItemTexts.Record(item) is CarriedRecord record)
            Exhibit.Show(_itemModelHolder, "Objects/InventoryModels/" + record.inventoryModel, new(0, 180, 0), IsUltraWide ? TALLEST_MODEL_ULTRAWIDE : TALLEST_MODEL_DEFAULT);
        else
            Exhibit.Clear(_itemModelHolder);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // Nothing more may be dropped once closing has begun, since OnClosed settles the drops.
        if (!IsClosing && Focused is { } item && Input.Pressed("DropInventoryItem") && (!Input.MousePressed(Key.MouseRight) || List.Point(_canvas)))       // a click beside the list means something else
            Drop(item);
        _itemModelHolder.Transform.Turn(0, ITEM_MODEL_HOLDER_ROTATION_SPEED * Time.RealDelta, 0);
    }

    private void Drop(InventoryLootItemVO item)
    {
        _inventory.Drop(item);
        Refresh();
    }

    protected override void Confirm()
    {
        if (Focused is not { } item)
            return;
        // A refusal ends here: the list isn't rebuilt, nothing flashes and no confirm event goes
        // out.
        if (!Inventory.CanUse(item))
        {
            Inventory.Play("denied-buzz", 0.5f);
            return;
        }
        _inventory.Use(item);
        Inventory.Play("navigation-beep", 0.5f);
        Refresh();
        // Two fades at once would both write the image's color, and the older would hide it too
        // early.
        Stop(_hideFeedbackImage);
        _hideFeedbackImage = Run(FlashFeedbackImage());
        EventManager.OnMenuItemConfirm.Dispatch();
    }

    private IEnumerator<Wait> FlashFeedbackImage()
    {
        _feedbackImage.Enabled = true;
        yield return Wait.For(Change.Over(FEEDBACK_DURATION, t => _feedbackImage.Color = FEEDBACK_IMAGE_VISIBLE_COLOR with { A = FEEDBACK_IMAGE_VISIBLE_COLOR.A * (1 - t) }, inRealTime: true));
        _feedbackImage.Enabled = false;
    }

    protected override void OnClosed() => _inventory.PutDownDropped();
}
