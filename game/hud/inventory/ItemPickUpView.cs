/*
 * Presents one found item: its model, its name and its story in typed pages, with a recording
 * where there is one. Show(itemId) finds the record and opens the view, OnOpen unlocks the item
 * and fills the view, and OnFrame turns the model until the last page is read and then hides it.
 * OnClose stops the recording and removes the model.
 */
namespace Drossen;

/// <summary>A found thing, turned before the player's eyes, with what it has to tell.</summary>
public sealed class ItemPickUpView : InGameOverview
{
    private const float ROTATION_SPEED = 45;
    private const int MAX_LINES_PER_PAGE = 6;

    private static ItemPickUpView? _instance;
    internal SceneObject _itemsContainer = null!;
    internal Label _itemName = null!, _itemDescription = null!;
    internal AudioSource _recordingsAudioSource = null!;
    private ItemVO _data = null!;
    private TypedPages _pages = null!;
    private bool _confirmed;

    public static ItemPickUpView Instance => Single.Of(ref _instance, "UI/ItemPickUpView");

    public override KeysHint.HintedAction[] Hints => [KeysHint.HintedAction.BACK];

    protected override void OnCreate()
    {
        base.OnCreate();
        _pages = new(this, _itemDescription, MAX_LINES_PER_PAGE, Voice, EventManager.OnItemPickUpViewUpdate);
        SteamAchievementsManager.Instance.CheckSyncUnlockedItems();
    }

    /// <summary>Does nothing: this view needs the overload that tells what to show.</summary>
    public override void Show() { }

    public void Show(string itemId)
    {
        // FindLast lets the later of two records with the same id win. An unknown id is logged and
        // the view stays closed.
        if (GameData.ItemsData.items.FindLast(item => item.id == itemId) is not { } data)
        {
            Log.Error($"There is no item {itemId}.");
            return;
        }
        // Must be set before Open, as OnOpen reads it.
        _data = data;
        // Left true from the last item, it would make OnFrame return early, and the view could not
        // be put away by reading.
        _confirmed = false;
        Open();
        _pages.Begin(() => data.Story);
        if (data.recordingSfx)
            SfxManager.Instance.PlayOneShot(_recordingsAudioSource, "ItemsRecordings/" + itemId);
    }

    protected override void OnOpen()
    {
        Unlock();
        if (_data.numericPadCode != "")
            GameData.NumericPadCodes.Add(_data.numericPadCode);
        _itemName.Text = _data.Name.ToUpperInvariant();
        Exhibit.Show(_itemsContainer, "Objects/Items/" + _data.resource, new(90, 0, 0));
    }

    private void Unlock()
    {
        if (_data.resource == "ProposalRing")
            SteamAchievementsManager.Instance.UnlockAchievement(SteamAchievementsManager.Ach_Ring);
        // The found items are counted once each: adding the id below makes later showings stop
        // here.
        if (GameData.IsItemUnlocked(_data.id))
            return;
        SteamAchievementsManager.Instance.IncreaseStat(SteamAchievementsManager.Stat_ItemsFound, 1);
        GameData.UnlockedItemsData.items.Add(_data.id);
        SaveManager.SaveUnlockedItems();
    }

    protected override void OnFrame()
    {
        // Around the third axis, because OnOpen lays the model down by 90 around the first.
        _itemsContainer.Transform.Turn(0, 0, ROTATION_SPEED * Time.RealDelta);
        // While the view closes, frames may go on; _confirmed keeps Hide from being called again
        // and further keys from turning pages.
        if (_confirmed || !IsRead())
            return;
        _confirmed = true;
        Hide();
    }

    /// <summary>The key that took it up puts it away too, and so does a click.</summary>
    private bool IsRead() => _pages.Read() || !Input.Pressed("Confirm") && (Input.Pressed("Use") || Input.Pressed("MouseConfirm")) && _pages.GoOn();

    protected override void OnClose()
    {
        SfxManager.Instance.Stop(_recordingsAudioSource);
        Exhibit.Clear(_itemsContainer);
    }
}
