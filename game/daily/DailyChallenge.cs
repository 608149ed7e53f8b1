/*
 * Presents the day's room, equipment and reward in the menu, and starts the run. Show draws the
 * content anew each time and fills the labels; Confirm checks that the day is still the same,
 * fades to black and loads the room's scene. With a storefront the view also opens and steers the
 * leaderboard, otherwise it lists the player's own days.
 */
namespace Drossen;

/// <summary>Shows what today asks for, and lets the volunteer go there.</summary>
public sealed partial class DailyChallenge : MenuView
{
    internal Label _roomName = null!, _info = null!, _startDailyChallengeLabel = null!, _reward = null!, _ownDays = null!;
    internal Image _roomPic = null!;
    /// <summary>Only where there is a storefront.</summary>
    internal DailyChallengeBoard _board = null!;
    /// <summary>
    /// Once set, it blocks both a second start and the way back while the screen goes dark.
    /// </summary>
    private bool _confirmed;

    public override void Show()
    {
        var (room, info) = GenerateDailyContent();
        _roomName.Text = GameData.Locale.Text(room.id + "Name").ToUpperInvariant();
        _roomPic.Picture = Resources.Picture("UI/DailyChallengeRooms/" + room.pic);
        _info.Text = info;
        _reward.Text = DescribeReward();
        NamedKeys.Write(_startDailyChallengeLabel, () => Controls.NameKeys("[Confirm] " + GameData.Locale.startDailyChallenge).ToUpperInvariant());
        Object.Active = true;
        if (GameData.SteamVersion)
            _board.Open();
        else
            _ownDays.Text = DailyDays.List();
        // This edition goes straight to the room. Day has just been set above, so Confirm does not
        // come back to Show unless the day turns in between.
        if (Edition.Level == StartScreen.DAILY)
            Confirm();
    }

    /// <summary>Names the next document that can be earned; empty once the player has them all.</summary>
    private static string DescribeReward()
    {
        // With 3 of 10 documents unlocked, the text names 3, 10 and the 12 waves needed. An empty
        // list counts as complete.
        var (found, all) = (Config.loreItems.Count(GameData.IsItemUnlocked), Config.loreItems.Count);
        return found == all ? "" : GameData.Locale.dailyChallengeReward.Replace("[WAVES]", $"{AbstractDailyChallengeRoom.UNLOCK_LORE_ITEM_AT_WAVE_END}")
            .Replace("[FOUND]", $"{found}").Replace("[ALL]", $"{all}");
    }

    protected override void CheckMouseNavigation() { }
    protected override void NavigateUp() { }
    protected override void NavigateDown() { }

    protected override void Confirm()
    {
        if (_confirmed)
            return;
        // Today is worked out at each reading, while Day keeps what Show has drawn.
        if (DailyChallengeData.Day != DailyChallengeData.Today)
        {
            Show();         // midnight has passed, and this is another day's room
            return;
        }
        // Set before the fade, as the scene is loaded later, in the callback.
        _confirmed = true;
        MonitorOverlay.Instance.ShowBlackScreen(LoadDailyChallengeStoryScreen);
    }

    private static void LoadDailyChallengeStoryScreen() => Scenes.Load(DailyChallengeData.RoomId);

    protected override void OnFrame()
    {
        base.OnFrame();
        if (GameData.SteamVersion)
            _board.Control();
        if (Input.Pressed("Back") && !_confirmed)
            Back();
    }

    public override void Back()
    {
        base.Back();
        _board.EmptyItems();
        StartScreen.Instance.ChangeView(StartScreen.View.MAIN_MENU);
    }
}
