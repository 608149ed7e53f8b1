namespace Drossen;

/// <summary>Reads the player's settings at the start; a missing one gets its default.</summary>
public static class Settings
{
    private const int LOWEST_FRAMERATE = 30, HIGHEST_FRAMERATE = 144, HANDHELD_UI_SIZE = 2;
    private const string WINDOW_MODE = "windowMode", LANGUAGE = "language";

    /// <summary>Each of them reads itself.</summary>
    internal static readonly List<Action> Choices = [];

    /// <summary>Before the window opens.</summary>
    public static void LoadWindowMode()
    {
        int mode = Preferences.GetInt(WINDOW_MODE, (int)WindowMode.Exclusive);
        Preferences.Set(WINDOW_MODE, mode);
        Display.Mode = (WindowMode)mode;
    }

    /// <summary>The mode in force is what is kept.</summary>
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
