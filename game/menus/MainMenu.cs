/*
 * Builds the main menu from the state of the saved game and sends the player on. SetupActions
 * gives every row its action, and each Show writes the texts anew, decides which rows are needed
 * and sets the focus. Most rows just change the view of StartScreen. Continue and the intro leave
 * the scene instead: they disable their own row, fade the music and load behind a black screen.
 */
namespace Drossen;

/// <summary>Continues the saved run, begins another, and leads to every other view. Which rows there are depends on the saved game.</summary>
public sealed class MainMenu : MenuView
{
    private const float FADE = 0.5f;

    /// <summary>Below one another, from the top; a row that is not needed leaves no gap.</summary>
    internal MenuItem _btnContinue = null!, _btnNGIronMan = null!, _btnNGPlus = null!, _btnNewGame = null!, _btnGameplayModifiers = null!, _btnDailyChallenge = null!,
        _btnTutorial = null!, _btnAbilities = null!, _btnItems = null!, _btnCompendium = null!, _btnHighScores = null!, _btnOptions = null!, _btnCredits = null!,
        _btnIntro = null!, _btnPlayQX7Demo = null!, _btnDiscord = null!, _btnWishlistOstrel = null!, _btnExit = null!;
    internal float _rowHeight;

    private static Locale Texts => GameData.Locale;
    private static SaveGameDataVO Saved => GameData.SaveGameData;

    /// <summary>The first cycle goes without a number.</summary>
    internal static string NewGamePlus => Texts.menuNGPlus + (Saved.ngCounter >= 2 ? $" {Saved.ngCounter}" : "");

    /// <summary>
    /// Rows get their action whether or not they are shown, because SetupItems decides that again
    /// at every Show.
    /// </summary>
    protected override void SetupActions()
    {
        _btnContinue.SetAction(PrepareContinue);
        _btnNGIronMan.SetAction(() => Open(StartScreen.View.NEW_GAME_IRON_MAN_CONFIRM));
        _btnNGPlus.SetAction(() => Open(StartScreen.View.NEW_GAME_PLUS_CONFIRM));
        _btnNewGame.SetAction(CheckForNewGame);
        _btnGameplayModifiers.SetAction(() => Open(StartScreen.View.GAMEPLAY_MODIFIERS));
        _btnDailyChallenge.SetAction(ShowDailyChallenge);
        _btnTutorial.SetAction(() => Open(StartScreen.View.TUTORIAL));
        _btnAbilities.SetAction(() => Open(StartScreen.View.ABILITIES));
        _btnItems.SetAction(() => Open(StartScreen.View.ITEMS));
        _btnCompendium.SetAction(() => Open(StartScreen.View.COMPENDIUM));
        _btnHighScores.SetAction(ShowHighScores);
        _btnOptions.SetAction(() => Open(StartScreen.View.OPTIONS));
        _btnCredits.SetAction(() => Open(StartScreen.View.CREDITS));
        _btnIntro.SetAction(PrepareReloadSplash);
        _btnPlayQX7Demo.SetAction(() => Browser.OpenStore(Texts.qx7DemoURL));
        _btnDiscord.SetAction(() => Browser.Open(Texts.discordURL));
        _btnWishlistOstrel.SetAction(() => Browser.OpenStore(Texts.ostrelURL));
        _btnExit.SetAction(Loop.Quit);
        base.SetupActions();
    }

    /// <summary>After a daily challenge the focus is on that row.</summary>
    public override void Show()
    {
        SetTexts();
        Object.Active = true;
        SetupItems();
        // Without a finished daily challenge this is null, which clears any row remembered from
        // before.
        FocusedRow = DailyRun.HasEnded ? _btnDailyChallenge : null;
        // Cleared once used, so that the next opening does not go to the daily challenge again.
        DailyRun.HasEnded = false;
        Run(FocusFirstItem());
    }

    private void SetTexts()
    {
        _btnContinue.SetText(Texts.menuContinueGame);
        _btnNGIronMan.SetText(Texts.menuNGIronMan);
        _btnNGPlus.SetText(NewGamePlus);
        _btnNewGame.SetText(Texts.menuNewGame);
        _btnGameplayModifiers.SetText(Texts.menuGameplayModifiers);
        // The row stays in the menu while locked and says so; ShowDailyChallenge then refuses to
        // open the view.
        _btnDailyChallenge.SetText(Texts.menuDailyChallenge + (Saved.ngPlusAvailable ? "" : $" ({Texts.dailyChallengeLockedLabel})"));
        _btnTutorial.SetText(Texts.menuTutorial);
        // The pattern covers null as well as an empty collection: neither adds the note.
        _btnAbilities.SetText(Texts.menuAbilities + (GameData.NewAvailableAbilities is { Count: > 0 } ? $" ({Texts.newAvailable})" : ""));
        _btnItems.SetText(Texts.menuItems);
        _btnCompendium.SetText(Texts.menuCompendium);
        // Outside the Steam version the row is shown with a note, and ShowHighScores does nothing.
        _btnHighScores.SetText(Texts.menuHighscores + (GameData.SteamVersion ? "" : $" ({Texts.highScoresLockedLabel})"));
        _btnOptions.SetText(Texts.menuOptions);
        _btnCredits.SetText(Texts.menuCredits);
        _btnIntro.SetText(Texts.menuIntro);
        _btnPlayQX7Demo.SetText(Texts.menuPlayQX7Demo);
        _btnDiscord.SetText(Texts.menuDiscord);
        _btnWishlistOstrel.SetText(Texts.menuWishlistOstrel);
        _btnExit.SetText(Texts.menuExit);
    }

    /// <summary>
    /// Pairs each row with whether it is needed, from top to bottom. Rows for a view need
    /// StartScreen to have that view, those for New Game+ and Iron Man need the save to allow them,
    /// and links need an address in the current locale.
    /// </summary>
    private void SetupItems()
    {
        var screen = StartScreen.Instance;
        Arrange(_rowHeight,
        [
            (_btnContinue, true),
            (_btnNGIronMan, Saved.ironManAvailable),
            (_btnNGPlus, Saved.ngPlusAvailable),
            (_btnNewGame, true),
            (_btnGameplayModifiers, screen.HasView(StartScreen.View.GAMEPLAY_MODIFIERS)),
            (_btnDailyChallenge, screen.HasView(StartScreen.View.DAILY_CHALLENGE)),
            (_btnTutorial, screen.HasView(StartScreen.View.TUTORIAL)),
            (_btnAbilities, screen.HasView(StartScreen.View.ABILITIES)),
            (_btnItems, screen.HasView(StartScreen.View.ITEMS)),
            (_btnCompendium, screen.HasView(StartScreen.View.COMPENDIUM)),
            (_btnHighScores, screen.HasView(StartScreen.View.HIGH_SCORES)),
            (_btnOptions, screen.HasView(StartScreen.View.OPTIONS)),
            (_btnCredits, screen.HasView(StartScreen.View.CREDITS)),
            (_btnIntro, true),
            (_btnPlayQX7Demo, Texts.qx7DemoURL != ""),
            (_btnDiscord, Texts.discordURL != ""),
            (_btnWishlistOstrel, Texts.ostrelURL != ""),
            (_btnExit, true),
        ]);
        // Continuing needs a level of at least 1 and an existing scene: the final one if the game
        // is complete, otherwise the one at that index in the list. With 10 levels in the list, a
        // saved level of 10 lies past the end and gives an empty name instead of an exception.
        _btnContinue.Inactive = Saved.level < 1
            || !Scenes.Exists(GameData.GameComplete ? Saved.finalScene : GameData.LevelsListData.levelsList.ElementAtOrDefault(Saved.level) ?? "");
        // Removed only after Arrange, so the row keeps its place on screen, dimmed, but is no
        // longer among the items.
        if (_btnContinue.Inactive)
            _items.Remove(_btnContinue);
    }

    private static void Open(StartScreen.View view) => StartScreen.Instance.ChangeView(view);

    private void PrepareContinue()
    {
        // Stops a second confirmation during the fade, which would start the loading twice.
        _btnContinue.DisableConfirm();
        MusicManager.Instance.FadeOut(MusicManager.MusicReference.BASE, FADE, true);
        MonitorOverlay.Instance.ShowBlackScreen(ContinueGame);
    }

    private static void ContinueGame()
    {
        // Restored from the save before any scene is entered, since the difficulty in use is held
        // apart from the saved one.
        GameData.Difficulty = Saved.difficulty;
        // A completed game has no next level to enter, so its saved final scene is loaded
        // directly.
        if (GameData.GameComplete)
            Scenes.Load(Saved.finalScene);
        else
            NewRun.Enter();
    }

    /// <summary>Asks first where a run would be lost.</summary>
    private static void CheckForNewGame() =>
        Open(Saved.level != 0 || Saved.ngPlus || Saved.ironMan ? StartScreen.View.NEW_GAME_CONFIRM : StartScreen.View.DIFFICULTY_SELECTION);

    private static void ShowDailyChallenge()
    {
        // Confirming the locked row ends here without a change of view.
        if (Saved.ngPlusAvailable)
            Open(StartScreen.View.DAILY_CHALLENGE);
    }

    private static void ShowHighScores()
    {
        if (GameData.SteamVersion)
            Open(StartScreen.View.HIGH_SCORES);
    }

    private void PrepareReloadSplash()
    {
        _btnIntro.DisableConfirm();
        // Set before the scene is loaded, so that the splash screen can tell a replay from a
        // normal start.
        GameData.RedoingIntro = true;
        MusicManager.Instance.FadeOut(MusicManager.MusicReference.BASE, FADE, true);
        MonitorOverlay.Instance.ShowBlackScreen(() => Scenes.Load("SplashScreen"));
    }
}
