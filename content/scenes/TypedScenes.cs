/*
 * Builds the screens on which a long text is typed, all through the generic Build. Each scene
 * gives it a number of lines and, where wanted, a title, the level's picture or a backdrop of its
 * own. Build returns the finished screen, and EndPrologue goes on from there to add a large title
 * and a menu.
 */
namespace Drossen.Content;

/// <summary>Terminals that type a long text.</summary>
internal static class TypedScenes
{
    private const float WIDTH = 720;

    [Scene("StoryScreen")]
    private static void Story() => Build<StoryScreen>("StoryScreen", 16, () => GameData.LevelData?.Name ?? "", showsLevel: true);

    [Scene("DailyChallengeStoryScreen")]
    private static void DailyStory() => Build<DailyChallengeStoryScreen>("DailyChallengeStoryScreen", 16);

    /// <summary>
    /// The ending in the save is read when the scene is built: REBOOT gets its own backdrop, and
    /// any other value gets the far place.
    /// </summary>
    [Scene("EpilogueScreen")]
    private static void Epilogue() => Build<EpilogueScreen>("EpilogueScreen", 21,
        addBehind: GameData.SaveGameData.ending == GameData.Ending.REBOOT ? EndingRebootScene.AddBehind : FarPlace.AddBehind);

    [Scene("EndPrologueScreen")]
    private static void EndPrologue()
    {
        var screen = Build<EndPrologueScreen>("EndPrologueScreen", 16, showsLevel: true);
        screen._title = Terminal.Text(screen.Object, "Title", "", Corner.TopLeft, Terminal.LEFT, Terminal.TOP, Hue.Paper);
        screen._title.FontSize = 64;
        var menu = screen._buttons = Terminal.View<EndPrologueScreenMenu>(screen.Object);
        var list = Rows.List(menu.Object, Terminal.LEFT, -148);
        // As in the main menu, the rows carry no offsets and the menu receives their height.
        menu._rowHeight = Rows.HEIGHT;
        menu._btnWishlist = Rows.Add(list, "Wishlist");
        menu._btnDiscord = Rows.Add(list, "Chat");
        menu._btnExitToStartScreen = Rows.Add(list, "Exit");
    }

    private static T Build<T>(string name, int lines, Func<string>? title = null, bool showsLevel = false, Action<SceneObject>? addBehind = null) where T : TypedScreen, new()
    {
        // The level's picture is kept at 0.35 behind so much text, or at 0 if the scene doesn't
        // ask for it.
        var o = Terminal.Screen(name, title, level: showsLevel ? Scenery.FAINT : 0, addBehind: addBehind);
        var screen = o.Add<T>();
        screen._audioSource = o.Add<AudioSource>();
        var page = o.AddChild("Page");
        Terminal.KeyLine(page);
        // Each line counts for 20, so 16 lines make a page 320 high and 21 make 420.
        screen._text = Terminal.Page(page, "Text", Corner.Center, 0, 6, WIDTH, lines * 20);
        (screen._text.ShowsKeys, screen._text.LineSpacing, screen._text.Color) = (true, 1.25f, Hue.Paper);
        return screen;
    }
}
