namespace Drossen;

/// <summary>Shows fatal errors in a message box of the operating system, in the player's language.</summary>
public static class ErrorBox
{
    private static bool _savesNoMore;

    /// <summary>From now on the player is asked what to do about files that another program has locked.</summary>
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
        DataFolder.RepeatsWriting = file =>
        {
            if (_savesNoMore || Ask(locale => locale.troubleWriting, file, locale => locale.troubleGoOn))
                return !_savesNoMore;
            (_savesNoMore, DataFolder.Patience) = (true, 0);        // otherwise each save would stop the game for a second
            return false;
        };
    }

    /// <summary>Returns false, and tells the player, if the game is running already: two games would overwrite each other's saved runs.</summary>
    public static bool IsOnlyGame()
    {
        if (DataFolder.Claim())
            return true;
        var locale = Texts();
        MessageBox.Ask(locale.title, locale.troubleOpenAlready, locale.troubleQuit);
        return false;
    }

    /// <summary>Reports the error that has ended the game. Returns the exit code.</summary>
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

    /// <summary>Shows a question; returns whether the player wants to try again.</summary>
    private static bool Ask(Func<Locale, string> text, string file, Func<Locale, string> other)
    {
        var locale = Texts();
        return MessageBox.Ask(locale.title, text(locale).Replace("{FILE}", file), locale.troubleAgain, other(locale)) == 0;
    }

    /// <summary>The texts, read here if the game has not done so yet; built-in ones if their files are missing.</summary>
    private static Locale Texts()
    {
        if (GameData.Locale != null)
            return GameData.Locale;
        Settings.LoadLanguage();
        try
        {
            Catalogs.LoadLocale();
            return GameData.Locale!;
        }
        catch (Exception)
        {
            return new() { title = "DROSSEN" };
        }
    }
}
