namespace Drossen;

/// What keeps the game from going on, said in a box of the desktop and in the player's own language.
public static class Trouble
{
    private static bool _savesNoMore;

    /// From now on somebody is there to be asked about files that another program holds.
    public static void Watch()
    {
        DataFolder.RepeatsReading = file =>
        {
            if (Ask(locale => locale.troubleReading, file, locale => locale.troubleQuit))
                return true;
            Loop.Quit();
            return false;
        };
        DataFolder.OnSetAside = (file, kept) =>
        {
            var locale = Texts();
            MessageBox.Ask(locale.title, locale.troubleDamaged.Replace("{FILE}", file).Replace("{KEPT}", kept), locale.troubleGoOn);
        };
        DataFolder.RepeatsWriting = file => !_savesNoMore && !(_savesNoMore = !Ask(locale => locale.troubleWriting, file, locale => locale.troubleGoOn));
    }

    /// False where the game is open already: of two, the forgotten one would take progress back.
    public static bool IsOnlyGame()
    {
        if (DataFolder.Claim())
            return true;
        var locale = Texts();
        MessageBox.Ask(locale.title, locale.troubleOpenAlready, locale.troubleQuit);
        return false;
    }

    /// The game has ended with this. Returns the exit code.
    public static int Tell(Exception failure)
    {
        while (failure is TypeInitializationException or AggregateException && failure.InnerException is { } cause)
            failure = cause;
        Log.Error(failure.ToString());
        var locale = Texts();
        string text = failure switch
        {
            GraphicsException => locale.troubleGraphics,
            FileNotFoundException or DirectoryNotFoundException or DllNotFoundException => locale.troubleFiles,
            _ => locale.troubleCrash,
        };
        MessageBox.Ask(locale.title, $"{text}\n\n({failure.Message})", locale.troubleQuit);
        return 1;
    }

    /// Whether to try once more.
    private static bool Ask(Func<Locale, string> text, string file, Func<Locale, string> other)
    {
        var locale = Texts();
        return MessageBox.Ask(locale.title, text(locale).Replace("{FILE}", file), locale.troubleAgain, other(locale)) == 0;
    }

    /// They may be needed before the game has read them, or where they are missing.
    private static Locale Texts()
    {
        if (GameData.locale != null)
            return GameData.locale;
        Settings.LoadLanguage();
        try
        {
            Catalogs.LoadLocale();
            return GameData.locale!;
        }
        catch (Exception)
        {
            return new() { title = "DROSSEN" };
        }
    }
}
