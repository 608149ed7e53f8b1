/*
 * Builds the start screen with its menu, its other views and the place seen behind them. Each view
 * goes through Add, which creates it, has it filled and enters it in the screen's _views under its
 * kind, so that ChangeView can be asked for it by that kind. The screen, its sound source and the
 * title are made before the views, and the fillers of the catalogues are handed that sound source
 * as they run. Catalogue pages also get a callback that leads back to the main menu. Positions
 * count from the upper left corner in most views, and y falls as one goes down.
 */
namespace Drossen.Content;

internal static class StartScene
{
    /// <summary>
    /// DESCRIPTION is used twice: as the space that FillConfirm leaves free and as the height of
    /// the label that fills it. The two must stay equal.
    /// </summary>
    private const float LEFT = Terminal.LEFT, MENU_TOP = -140, TOP = Terminal.TOP, DESCRIPTION = 84;

    [Scene("StartScreen")]
    private static void Build()
    {
        var o = new SceneObject("StartScreen");
        o.Add<Canvas>();
        Terminal.Glass(o);
        var screen = o.Add<StartScreen>();
        // Must be set before AddCatalogues, which passes its value on at once and not through a
        // function that reads it later.
        screen._audioSource = o.Add<AudioSource>();
        AddBackdrop(screen);

        Terminal.Shade(o);
        // The function reads _title, which is assigned only further down, so it can't be called
        // before that. It gives the desk the game's title only while the large title is disabled,
        // so that the two don't appear together.
        Terminal.Desk(o, () => screen._title.Enabled ? "" : GameData.Locale.title);
        Terminal.KeyLine(o);

        screen._title = Terminal.Text(o, "Title", "", Corner.TopLeft, LEFT, Terminal.TOP, Hue.Paper);
        screen._title.FontSize = 64;
        screen._version = Terminal.Text(o, "Version", "", Corner.BottomRight, -28, 21, Hue.Faint);

        Add<MainMenu>(screen, StartScreen.View.MAIN_MENU, FillMainMenu);
        Add<DifficultySelection>(screen, StartScreen.View.DIFFICULTY_SELECTION, FillDifficulties);
        Add<Options>(screen, StartScreen.View.OPTIONS, view => OptionsPage.Fill(view, TOP));
        AddCatalogues(screen);
        Add<ControlsMappingKM>(screen, StartScreen.View.CONTROLS_REMAPPING_KM, view => ControlsPage.Fill(view, "optionsControlsKM", TOP));
        Add<ControlsMappingJ>(screen, StartScreen.View.CONTROLS_REMAPPING_J, view => ControlsPage.Fill(view, "optionsControlsJ", TOP));
        Add<NewGameConfirm>(screen, StartScreen.View.NEW_GAME_CONFIRM, view => FillConfirm(view, "menuNewGame"));
        Add<NewGameIronManConfirm>(screen, StartScreen.View.NEW_GAME_IRON_MAN_CONFIRM, view =>
        {
            // Moves the question down by 84, into which the description is then set. FillConfirm
            // works on any HeldConfirmView, so the description is stored here, where the exact
            // type is known.
            FillConfirm(view, "menuNGIronMan", DESCRIPTION);
            view._description = Description(view);
        });
        Add<NewGamePlusConfirm>(screen, StartScreen.View.NEW_GAME_PLUS_CONFIRM, view =>
        {
            FillConfirm(view, "menuNGPlus", DESCRIPTION);
            view._description = Description(view);
            AddResetDialog(view);
        });
    }

    private static void AddCatalogues(StartScreen screen)
    {
        Add<Tutorial>(screen, StartScreen.View.TUTORIAL, view =>
        {
            Terminal.Heading(view.Object, "menuTutorial", TOP);
            const float Picture = 230;
            Portrait.Add(view.Object, Corner.TopRight, -LEFT, TOP - Terminal.HEAD, Picture, 320).Develop();
            // In a parent W wide the text begins at LEFT and ends at W - LEFT - 260. The picture,
            // 230 wide, begins at W - LEFT - 230, so 30 stay free between them at every width.
            view._text = Terminal.Page(view.Object, "Text", Corner.TopLeft, LEFT, TOP - Terminal.HEAD, -2 * LEFT - Picture - 30, 350);
            view._text.Stretch = Vector2.UnitX;
            (view._text.ShowsKeys, view._text.LineSpacing, view._text.Color) = (true, 1.25f, Hue.Paper);
        });
        Add<Abilities>(screen, StartScreen.View.ABILITIES, view => ListPages.FillShop(view, TOP, screen._audioSource, Leave));
        Add<Items>(screen, StartScreen.View.ITEMS, view =>
        {
            ListPages.Fill(view, "itemsTitle", TOP, screen._audioSource, Leave);
            // The separator lies inside the list, so ListPages.Fill has to run first: the list it
            // hangs on is read from the view here.
            view._separator = Terminal.Text(view._scrollableList.Object, "Separator", "", Corner.TopLeft, 8, 0, Hue.Amber);
            ListPages.AddModel(view, TOP);
        });
        Add<Compendium>(screen, StartScreen.View.COMPENDIUM, view =>
        {
            ListPages.Fill(view, "compendiumTitle", TOP, screen._audioSource, Leave);
            ListPages.AddModel(view, TOP);
        });
        Add<GameplayModifiers>(screen, StartScreen.View.GAMEPLAY_MODIFIERS, view =>
        {
            ListPages.Fill(view, "gameplayModifiersTitle", TOP, screen._audioSource, Leave);
            ListPages.AddModel(view, TOP);
        });

        Add<DailyChallenge>(screen, StartScreen.View.DAILY_CHALLENGE, view => DailyScenes.FillView(view, TOP));
        Add<HighScores>(screen, StartScreen.View.HIGH_SCORES, view =>
        {
            Terminal.Heading(view.Object, "menuHighscores", TOP);
            view._board = Boards.AddHighScores(view.Object, TOP - Terminal.HEAD);
        });

        Add<Credits>(screen, StartScreen.View.CREDITS, view =>
        {
            // Names is the height of the fixed block between the heading and the scrolled list,
            // and Top is where the list begins. The ground's height is the sum of heading, names
            // and list, so it ends exactly at the list's lower edge.
            const float Width = 640, Names = 70, Height = 320, Top = TOP - Terminal.HEAD - Names;
            Terminal.Ground(view.Object, TOP, Width + 14, Terminal.HEAD + Names + Height);
            Terminal.Heading(view.Object, "creditsTitle", TOP);
            view._names = Terminal.Text(view.Object, "Names", "", Corner.TopLeft, LEFT, TOP - Terminal.HEAD - 6, Hue.Paper);
            (view._names.Size, view._names.IsTable, view._names.LineSpacing, view._names.Heading) = (new(Width, 0), true, 1.4f, Hue.Amber);
            Terminal.Rule(view.Object, Corner.TopLeft, LEFT, Top + 8, Width);
            view._scrollable = Terminal.Add<ScrollArea>(view.Object, "List", Corner.TopLeft, LEFT, Top, Width, Height);
            (view._scrolltrack, view._ruler) = Terminal.Ruler(view.Object, Corner.TopLeft, LEFT + Width + 8, Top, Height);
            // The page has no fixed height, while the scroll area around it shows 320 of it at a
            // time.
            view._text = Terminal.Page(view._scrollable.Object, "Text", Corner.TopLeft, 0, 0, Width, 0);
            view._text.Color = Hue.Soft;
        });

        // Passed as a callback above. It only asks for the view when it is called, by which time
        // the main menu has been entered.
        void Leave() => screen.ChangeView(StartScreen.View.MAIN_MENU);
    }

    /// <summary>
    /// The view is filled before it is entered in _views, so a filler can't find its own view
    /// there. A second call with the same kind would replace the entry but leave the first view's
    /// object on the screen.
    /// </summary>
    private static void Add<T>(StartScreen screen, StartScreen.View kind, Action<T> fill) where T : MenuView, new()
    {
        var view = Terminal.View<T>(screen.Object);
        fill(view);
        screen._views[kind] = view;
    }

    /// <summary>One of those who went before, and what waits for him.</summary>
    private static void AddBackdrop(StartScreen screen)
    {
        var back = screen.Object.AddChild("Backdrop");
        // The backdrop has a canvas of its own, kept by the screen, so it can be handled apart
        // from the pages.
        screen._backImageCanvas = back.Add<Canvas>();
        Terminal.Cover(back, Color.Parse("#030806"));
        // With the full stretch, 30 and 20 are added to the screen's size. The picture reaches 15
        // past each side and 10 past the top and bottom, so its movement doesn't bare an edge.
        var cover = Terminal.Add<SceneView>(back, "Cover", Corner.Center, 0, 0, 30, 20);       // it stirs
        cover.Stretch = Vector2.One;
        screen._coverImage = cover;

        // The style named here replaces the room's own for the shape, but AddRoom still takes the
        // echo from the room's own style.
        Scenery.AddRoom("Levels/Level0/Level0LoadingBay", "Industrial");
        // The eye stands at x 2 and looks down towards x -20. The volunteer at -10 is therefore
        // nearer than the others, who stand from -20 to -31. The angle of 37 is narrower than the
        // 50 that LookBehind uses.
        Scenery.Look(cover, new(2, 7.4f, 0), new(-20, 2.6f, 4), 37);
        Scenery.AddVolunteer(new(-10, 0, 7.7f), 258);
        // Speed follows from x: -20 gives 0.9, -22 gives 0.92 and -31 gives 1.01. Figures at the
        // same x move at the same speed, so a new one needs an x of its own to fall out of step.
        foreach (var (model, x, z, yaw) in new[] { ("ZombieScientist", -22f, 6f, 100f), ("ZombiePatient", -26, 11, 100), ("ZombieBig", -31, 5.4f, 95), ("ZombieScientist", -20, 12.5f, 120), ("ZombieWorker", -31, 14, 100) })
            Scenery.AddFigure(model, "ZombieDrossen", new(x, 0, z), yaw).Speed = 0.7f - x * 0.01f;        // each breathes by itself
        // Both lamps are at x -36, beyond the farthest figure, and so shine from behind as the eye
        // sees it.
        foreach (float z in (ReadOnlySpan<float>)[4, 18])
            new SceneObject("Alarm").AddLight(new(-36, 7.6f, z), "#FF2A18", 5, 32);

        screen._particlesObject = new SceneObject("Motes");
        // Placed before the effect is added, because that starts playing at once.
        screen._particlesObject.Transform.Position = new(-16, 4, 5);
        screen._particlesObject.AddEffect("dust/screen", playsAtOnce: true);
    }

    private static void FillMainMenu(MainMenu menu)
    {
        // The rows below are added without an offset, unlike those of the difficulties, and the
        // menu is given the row height to space them by.
        menu._rowHeight = Rows.HEIGHT;
        var list = List(menu, MENU_TOP);
        MenuItem Row(string name) => Rows.Add(list, name);
        menu._btnContinue = Row("Continue");
        menu._btnNGIronMan = Row("IronMan");
        menu._btnNGPlus = Row("NewGamePlus");
        menu._btnNewGame = Row("NewGame");
        menu._btnGameplayModifiers = Row("Modifiers");
        menu._btnDailyChallenge = Row("Daily");
        menu._btnTutorial = Row("Tutorial");
        menu._btnAbilities = Row("Abilities");
        menu._btnItems = Row("Items");
        menu._btnCompendium = Row("Compendium");
        menu._btnHighScores = Row("HighScores");
        menu._btnOptions = Row("Options");
        menu._btnCredits = Row("Credits");
        menu._btnIntro = Row("Intro");
        menu._btnPlayQX7Demo = Row("Demo");
        menu._btnDiscord = Row("Chat");
        menu._btnWishlistOstrel = Row("Wishlist");
        menu._btnExit = Row("Exit");
        InPlay.Shade(menu.Object);
    }

    private static SceneObject List(MenuView view, float y) => Rows.List(view.Object, LEFT, y);

    private static void FillDifficulties(DifficultySelection view)
    {
        Terminal.Ground(view.Object, TOP, 480, 282);
        Terminal.Heading(view.Object, "selectDifficulty", TOP);
        var list = List(view, TOP - Terminal.HEAD);
        view._btnEasy = Rows.Add(list, "Easy");
        view._btnMedium = Rows.Add(list, "Medium", -Rows.HEIGHT);
        view._btnHard = Rows.Add(list, "Hard", -2 * Rows.HEIGHT);
        view._btnNightmare = Rows.Add(list, "Nightmare", -3 * Rows.HEIGHT);
        // Four rows and a gap of 24 below the heading. Another difficulty needs another row
        // counted here, and more ground above.
        float top = TOP - Terminal.HEAD - 4 * Rows.HEIGHT - 24;
        view._description = Terminal.Page(view.Object, "Description", Corner.TopLeft, LEFT + 8, top, 464, 60);
        view._description.Color = Hue.Paper;
        view._factors = Terminal.Page(view.Object, "Factors", Corner.TopLeft, LEFT + 8, top - 52, 320, 80);
        (view._factors.Color, view._factors.IsTable, view._factors.LineSpacing) = (Hue.Amber, true, 1.2f);
    }

    /// <summary>What is told about it stands above the question.</summary>
    private static void FillConfirm(HeldConfirmView view, string heading, float description = 0)
    {
        Terminal.Ground(view.Object, TOP, 480, Terminal.HEAD + description + 142);
        Terminal.Heading(view.Object, heading, TOP);
        // The top of the question, from which the row, the arrow and the counter are all measured.
        // It lies right under the heading without a description and 84 lower with one. The ground
        // grows by the same amount, so it reaches 142 below y in both cases.
        float y = TOP - Terminal.HEAD - description;
        view._info = Terminal.Page(view.Object, "Info", Corner.TopLeft, LEFT, y, 480, 80);
        view._info.ShowsKeys = true;
        view._btnConfirm = Rows.Add(List(view, y - 90), "Confirm");
        // The field keeps the object and not the label, and the arrow's own component is added to
        // that object.
        view._arrow = Terminal.Text(view.Object, "Arrow", "►", Corner.TopLeft, LEFT - 10, y - 93, Hue.Alarm).Object;
        view._arrow.Add<RedArrow>();
        view._newGameConfirmCounterLabel = Terminal.Text(view.Object, "Counter", "", Corner.TopLeft, LEFT + 8, y - 120, Hue.Amber);
    }

    /// <summary>
    /// Fills exactly the band between the heading and the question, and only if FillConfirm was
    /// given the same DESCRIPTION.
    /// </summary>
    private static Label Description(MenuView view) => Terminal.Page(view.Object, "Description", Corner.TopLeft, LEFT, TOP - Terminal.HEAD, 480, DESCRIPTION);

    private static void AddResetDialog(NewGamePlusConfirm view)
    {
        // Sits in the lower right corner, away from the question at the upper left, and catches
        // the pointer while it is there.
        var panel = Terminal.Panel(view.Object, () => GameData.Locale.resetNewGamePlusCycles, Corner.BottomRight, -LEFT, 56, 520, 130);
        (view._resetDialog, panel.CatchesPointer) = (panel.Object, true);
        view._resetMessage = Terminal.Page(panel.Object, "Message", Corner.TopLeft, 20, -34, 480, 60);
        view._resetMessage.ShowsKeys = true;
        view._resetCounterLabel = Terminal.Text(panel.Object, "Counter", "", Corner.Bottom, 0, 14, Hue.Amber);
    }
}
