namespace Drossen;

/// Reads the player's settings at the start; a missing one gets its default.
public static class Settings
{
    private const int LOWEST_FRAMERATE = 30, HIGHEST_FRAMERATE = 144, HANDHELD_UI_SIZE = 2;
    private const string WINDOW_MODE = "windowMode", LANGUAGE = "language";

    /// Each of them reads itself.
    internal static readonly List<Action> Choices = [];

    /// Before the window opens.
    public static void LoadWindowMode()
    {
        int mode = Preferences.GetInt(WINDOW_MODE, (int)WindowMode.Exclusive);
        Preferences.Set(WINDOW_MODE, mode);
        Display.Mode = (WindowMode)mode;
    }

    /// The mode in force is what is kept.
    public static void SetWindowMode(WindowMode mode)
    {
        Display.Mode = mode;
        Preferences.Set(WINDOW_MODE, (int)Display.Mode);
    }

    public static void LoadLanguage() => GameData.Language = Preferences.GetString(LANGUAGE, "EN");

    public static void SetLanguage(string id)
    {
        GameData.Language = id;
        Preferences.Set(LANGUAGE, id);
    }

    public static void Load()
    {
        LoadLanguage();
        SetLanguage(GameData.Language!);
        foreach (var load in Choices)
            load();
        GameData.Framerate.Set(Math.Clamp(GameData.Framerate, LOWEST_FRAMERATE, HIGHEST_FRAMERATE));
        if (GameData.IsSteamDeck)
            GameData.UiSize.Set(HANDHELD_UI_SIZE);
        LoadWindowMode();
    }
}
