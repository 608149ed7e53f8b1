namespace Drossen;

/// Reads the player's settings at the start; a missing one gets its default.
public static class Settings
{
    private const int LOWEST_FRAMERATE = 30, HIGHEST_FRAMERATE = 144, HANDHELD_UI_SIZE = 2;
    private const string WINDOW_MODE = "windowMode";

    /// Before the window opens.
    public static void LoadWindowMode() => Display.Mode = (WindowMode)Get(WINDOW_MODE, (int)WindowMode.Exclusive);

    /// The mode in force is what is kept.
    public static void SetWindowMode(WindowMode mode)
    {
        Display.Mode = mode;
        Preferences.Set(WINDOW_MODE, (int)Display.Mode);
    }

    public static void Load()
    {
        bool handheld = GameData.IS_STEAM_DECK;
        GameData.language = Get("language", "EN");
        Audio.Volume = Get("sfxBaseVolume", 1f);
        GameData.controllerVibrationMult = Get("controllerVibrationMult", handheld ? 0.3f : 1);
        GameData.uiCameraShakeForce = Get("uiCameraShakeForce", 2);
        GameData.vsync = Get("vsync", 0);
        Display.VerticalSync = GameData.vsync != 0;
        GameData.framerate = Get("framerate", 60);
        if (GameData.framerate is < LOWEST_FRAMERATE or > HIGHEST_FRAMERATE)
            Preferences.Set("framerate", GameData.framerate = Math.Clamp(GameData.framerate, LOWEST_FRAMERATE, HIGHEST_FRAMERATE));
        Display.FrameRate = GameData.framerate;
        GameData.numbersIndicator = Get("numbersIndicator", 1);
        GameData.enemiesHealthBar = Get("enemiesHealthBar", 1);
        GameData.scanlines = Get("scanlines", 1);
        GameData.pixelationAmount = Get("pixelationAmount", 448);
        GameData.uiEffects = Get("uiEffects", 1);
        GameData.uiSize = Get("uiSize", handheld ? HANDHELD_UI_SIZE : 0);
        if (handheld)
            Preferences.Set("uiSize", GameData.uiSize = HANDHELD_UI_SIZE);
        GameData.zoomType = Get("zoomType", 0);
        GameData.bloodColor = Get("bloodColor", 0);
        Display.RunInBackground = Get("runInBackground", 1) == 1;
        LoadWindowMode();
    }

    private static string Get(string key, string missing)
    {
        if (!Preferences.Has(key))
            Preferences.Set(key, missing);
        return Preferences.GetString(key, missing);
    }

    private static int Get(string key, int missing)
    {
        if (!Preferences.Has(key))
            Preferences.Set(key, missing);
        return Preferences.GetInt(key, missing);
    }

    private static float Get(string key, float missing)
    {
        if (!Preferences.Has(key))
            Preferences.Set(key, missing);
        return Preferences.GetFloat(key, missing);
    }
}
