/*
 * Builds the Setting records behind the option rows, in two sequences with the rows for the keys
 * between them. A record works with places in a list: Get finds the place of the present value, or
 * -1 if it isn't there, and Set applies the value at a place. Some setters also raise an event, on
 * which Options writes its labels again.
 */
namespace Drossen;

/// <summary>All that can be set, in the order of the options.</summary>
internal static class SettingsList
{
    private static readonly int[] FRAMERATES = [30, 60, 75, 90, 100, 120, 144];
    private static readonly WindowMode[] WINDOW_MODES = [WindowMode.Exclusive, WindowMode.Borderless, WindowMode.Windowed];
    /// <summary>
    /// Runs parallel to WINDOW_MODES: the same place must mean the same mode in both.
    /// </summary>
    private static readonly string[] WINDOW_MODE_TEXTS = ["optionsValueFullscreen", "optionsValueBorderless", "optionsValueWindowed"];
    private static readonly string[] QUALITY_TEXTS = ["optionsQualityVeryLow", "optionsQualityLow", "optionsQualityMedium", "optionsQualityHigh", "optionsQualityVeryHigh", "optionsQualityUltra"];

    /// <summary>
    /// Read at each use, so that labels follow the locale in force.
    /// </summary>
    private static Locale Texts => GameData.Locale;

    /// <summary>What stands before the rows that lead to the keys.</summary>
    internal static IEnumerable<Setting> BeforeKeys()
    {
        if (Resolution() is { } resolution)
            yield return resolution;
        // The place itself is the quality level, so the order of QUALITY_TEXTS must match the
        // levels of Display.Quality.
        yield return new(() => Texts.optionsQuality, QUALITY_TEXTS.Length, () => Display.Quality, place => Display.Quality = place, place => Texts.Text(QUALITY_TEXTS[place]));
        yield return Setting.Tenths("optionsSfxVolume", GameData.SfxBaseVolume, "0.#");
    }

    internal static IEnumerable<Setting> AfterKeys(bool inGame)
    {
        // In a game the language is only a line of text: with a count of 0, OptionsEntry hides the
        // arrows and Step refuses each place, so the empty setter isn't reached.
        yield return inGame ? new(() => Texts.optionsLanguageNotAvailable, 0, () => 0, _ => { }, _ => "") : Language();
        yield return Setting.Tenths("optionsControllerVibrationMult", GameData.ControllerVibrationMult, "0.0");
        yield return Setting.Of("optionsUICameraShakeForce", GameData.UiCameraShakeForce, [0, 1, 2, 3], ["optionsUICameraShakeNone", "optionsUICameraShakeLow", "optionsUICameraShakeMedium", "optionsUICameraShakeStrong"]);
        yield return Setting.Of("optionsBloodColor", GameData.BloodColor, [0, 1], ["optionsBloodColorOriginal", "optionsBloodColorDarker"]);
        yield return Setting.Switch("optionsNumbersIndicator", GameData.NumbersIndicator);
        yield return Setting.Switch("optionsEnemiesHealthBar", GameData.EnemiesHealthBar);
        yield return Setting.Switch("optionsScanlines", GameData.Scanlines);
        // Values and texts are paired by place, not by size: place 1 stores 576 and reads
        // "optionsValueLow", place 2 stores 448 and reads "optionsValueNormal".
        yield return Setting.Of("optionsPixelationAmount", GameData.PixelationAmount, [0, 576, 448], ["optionsValueOff", "optionsValueLow", "optionsValueNormal"]);
        yield return Setting.Switch("optionsUIEffects", GameData.UiEffects);
        yield return Setting.Of("optionsUISize", GameData.UiSize, [0, 1, 2], ["optionsUISizeOriginal", "optionsUISizeMedium", "optionsUISizeBig"]) with { HasSample = true };
        yield return Setting.Of("optionsZoomType", GameData.ZoomType, [0, 1], ["optionsZoomTypeOriginal", "optionsZoomTypeManual"]);
        yield return Setting.Switch("optionsRunInBackground", GameData.RunInBackground);
        yield return new(() => Texts.optionsWindowMode, WINDOW_MODES.Length, () => Array.IndexOf(WINDOW_MODES, Display.Mode), SetWindowMode, place => place < 0 ? "" : Texts.Text(WINDOW_MODE_TEXTS[place]));
        yield return Setting.Switch("optionsVSync", GameData.Vsync);
        // The text ignores the place and shows the real framerate, so one outside the list can be
        // read too. At 50 the place is -1, the row shows 50, and a step to the right sets 30.
        yield return new(() => Texts.optionsFramerate, FRAMERATES.Length, () => Array.IndexOf(FRAMERATES, GameData.Framerate), place => GameData.Framerate.Set(FRAMERATES[place]), _ => $"{(int)GameData.Framerate}")
        { IsListed = () => GameData.Vsync == 0 };       // else the screen sets the pace
    }

    /// <summary>None where the screen offers no choice.</summary>
    private static Setting? Resolution()
    {
        // Modes for which Misc.RatioOf gives null are left out. The array is taken once, and
        // places refer to it as long as the row lives.
        var modes = Display.Resolutions.Where(mode => Misc.RatioOf(mode.Width, mode.Height) != null).ToArray();
        if (modes.Length == 0)
            return null;
        // Remembers which of several modes of equal size was picked, as IsInForce compares only
        // width and height. If places 4 and 5 differ only in their rate and 5 is picked, Find
        // keeps 5; a plain search would fall back to 4, and the player could never step past 5.
        int chosen = 0;
        return new(() => Texts.optionsResolution, modes.Length, Find, place =>
        {
            Display.SetResolution(modes[chosen = place]);
            // Options writes its labels again on this, with the size now in force.
            EventManager.OnResolutionOptionChange.Dispatch();
        }, place => place < 0 ? $"{Display.Width} x {Display.Height}" : $"{modes[place].Width} x {modes[place].Height}{(modes[place].RefreshRate > 0 ? $" @ {modes[place].RefreshRate}Hz" : "")}")
        { IsFixed = () => Display.Mode == WindowMode.Borderless };

        // sizes may have several rates, and a window may have a size that is none of them
        int Find() => chosen >= 0 && IsInForce(modes[chosen]) ? chosen : chosen = Array.FindIndex(modes, IsInForce);
    }

    private static bool IsInForce(Resolution mode) => (mode.Width, mode.Height) == (Display.Width, Display.Height);

    private static Setting Language() => new(() => Texts.optionsLanguage, LanguageVO.ALL.Length, () => Array.FindIndex(LanguageVO.ALL, language => language.Id == GameData.Language), place =>
    {
        // The event comes last, because its listeners read the texts from GameData.Locale, which
        // must be loaded by then.
        Settings.SetLanguage(LanguageVO.ALL[place].Id);
        Catalogs.LoadLocale();
        EventManager.OnLanguageChange.Dispatch();
    }, place => place < 0 ? "" : LanguageVO.ALL[place].Label);

    private static void SetWindowMode(int place)
    {
        Settings.SetWindowMode(WINDOW_MODES[place]);
        // The resolution row is fixed while the window is borderless, so its arrows have to be
        // updated after a change of mode.
        EventManager.OnResolutionOptionChange.Dispatch();
    }
}
