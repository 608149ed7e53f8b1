/*
 * Runs the inventory screen: rows for inventoryItems, the counters and a turning model of the
 * focused thing. OnOpen prepares the labels and the holder, Describe brings slots and model up to
 * date, and OnFrame and Confirm turn keys into a drop or a use. Use changes the carried things
 * first and calls Refresh afterwards, because the row may be gone by then. Drops only collect in
 * _itemsToDrop while the screen is open; OnClosed has them put into the world.
 */
using static Drossen.InventoryLootItemVO;

namespace Drossen;

/// The screen on which the carried things are looked at, used and dropped.
public sealed partial class Inventory
{
    private const float ITEM_MODEL_HOLDER_ROTATION_SPEED = 45, FEEDBACK_DURATION = 0.25f, JUST_PUT_AWAY = 6;
    private static readonly Vector3 ITEM_MODEL_HOLDER_POSITION_DEFAULT = new(30, 13, 50), ITEM_MODEL_HOLDER_POSITION_ULTRAWIDE = new(25, 14, 50);
    private static readonly Color FEEDBACK_IMAGE_VISIBLE_COLOR = Color.Bytes(255, 255, 255, 50);

    internal Label _slots = null!, _life = null!, _armor = null!;
    internal SceneObject _itemModelHolder = null!;
    internal Image _feedbackImage = null!;
    private Routine? _hideFeedbackImage;
    private string _putAway = "";
    private Countdown _justPutAway;

    public override KeysHint.ACTIONS[] Hints => Focused is not { } item ? [KeysHint.ACTIONS.BACK]
        : CanUse(item) ? [KeysHint.ACTIONS.INVENTORY_EQUIP, KeysHint.ACTIONS.INVENTORY_DROP, KeysHint.ACTIONS.BACK]
        : [KeysHint.ACTIONS.INVENTORY_DROP, KeysHint.ACTIONS.BACK];

    protected override float TypingVolume => 0.15f;
    protected override SingleKindPool<InventoryItem> Pool => InventoryItemsPool.Instance;
    protected override IReadOnlyList<InventoryLootItemVO> Things => inventoryItems;
    /// The first focus: an item that was put away a moment ago, otherwise another loaded gun, so that changing guns in a fight takes two keys.
    protected override int First => ((_justPutAway.IsRunning ? Find(_putAway) : null) ?? LoadedGun) is { } item ? inventoryItems.IndexOf(item) : 0;
    protected override string Description => Focused is { } item ? ItemTexts.Description(item) : "";

    protected override bool IsConfirmed => base.IsConfirmed || Input.Pressed("Use") && Input.LastController != Controller.Gamepad;

    protected override void OnCreate()
    {
        base.OnCreate();
        // Binds inventoryItems to the saved list before Listen registers the handlers that search
        // it.
        Reset();
        Listen();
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
        // Health and armor events can arrive while the screen is closed or there is no player; the
        // labels are then left alone, and OnOpen catches up.
        if (!shown || PlayerMain.Current is not { } player)
            return;
        _life.Text = $"H{player.life}/{player.maxHealth}";
        _armor.Text = $"A{player.armor}/{player.maxArmor}";
    }

    protected override void Fill(InventoryItem row, InventoryLootItemVO? item) => row.Init(item);

    protected override void Describe()
    {
        base.Describe();
        _slots.Text = $"{Taken}/{Capacity}";
        ShowModel();
    }

    private void ShowModel()
    {
        // The model's name comes from a CarriedRecord. For another kind of record, or with no
        // focus, the holder is emptied so that no earlier model stays in it.
        if (Focused is { } item && ItemTexts.Record(item) is CarriedRecord record)
            Exhibit.Show(_itemModelHolder, "Objects/InventoryModels/" + record.inventoryModel, new(0, 180, 0));
        else
            Exhibit.Clear(_itemModelHolder);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!IsClosing && Focused is { } item && Input.Pressed("DropInventoryItem") && (!Input.MousePressed(Key.MouseRight) || List.Point(_canvas)))       // a click beside the list means something else
            PrepareItemForDrop(item);
        _itemModelHolder.Transform.Turn(0, ITEM_MODEL_HOLDER_ROTATION_SPEED * Time.RealDelta, 0);
    }

    protected override void Confirm()
    {
        if (Focused is { } item)
            Use(item);
    }

    /// <summary>
    /// A consumable is usable only while EffectOf finds something to do: a medikit25 is refused at
    /// full life and accepted one point below it.
    /// </summary>
    private static bool CanUse(InventoryLootItemVO item) => item.itemType switch
    {
        ITEM_TYPE.CONSUMABLE => Consumables.EffectOf(item) != null,
        ITEM_TYPE.AMMO or ITEM_TYPE.KEY_ITEM => false,
        _ => true,
    };

    private void Use(InventoryLootItemVO item)
    {
        if (!CanUse(item))
        {
            Play("denied-buzz", 0.5f);
            return;
        }
        switch (item.itemType)
        {
            case ITEM_TYPE.SHOOTING_WEAPON or ITEM_TYPE.MELEE_WEAPON: EquipWeapon(item); break;
            case ITEM_TYPE.CONSUMABLE: UseConsumable(item); break;
            // Using the gadget in hand puts it away, since null makes EquipGadget unequip.
            case ITEM_TYPE.GADGET: EquipGadget(item == Saved.equippedGadget ? null : item); break;
        }
        Play("navigation-beep", 0.5f);
        Refresh();
        // A flash that is still fading is stopped first; otherwise its last step would switch the
        // image off in the middle of the new one.
        Stop(_hideFeedbackImage);
        _hideFeedbackImage = Run(FlashFeedbackImage());
        EventManager.OnMenuItemConfirm.Dispatch();
    }

    private IEnumerator<Wait> FlashFeedbackImage()
    {
        _feedbackImage.Enabled = true;
        // Alpha falls in a straight line: at t = 0.5 the 50 has come down to 25. Real time keeps
        // the fade independent of the game's own clock.
        yield return Wait.For(Change.Over(FEEDBACK_DURATION, t => _feedbackImage.Color = FEEDBACK_IMAGE_VISIBLE_COLOR with { A = FEEDBACK_IMAGE_VISIBLE_COLOR.A * (1 - t) }, inRealTime: true));
        _feedbackImage.Enabled = false;
    }

    protected override void OnClosed()
    {
        // Without this check, closing with nothing dropped could still create an empty box.
        if (_itemsToDrop.Count > 0)
            DropItems();
    }
}
