namespace Drossen;

/// <summary>The options of the command line, which are for development: `./play cheats level=3`.</summary>
public static class Edition
{
    /// <summary>The prologue edition, with only the first two levels. The full game takes over its saved run.</summary>
    public static bool IsPrologue { get; private set; }
    /// <summary>`CheatCodes` are enabled.</summary>
    public static bool HasCheats { get; private set; }
    /// <summary>The frames a second are shown.</summary>
    public static bool ShowsFrameRate { get; private set; }
    /// <summary>Large letters, as on the storefront's own console.</summary>
    public static bool IsHandheld { get; private set; }
    /// <summary>Defeated bosses are there again at the next attempt.</summary>
    public static bool KeepsBosses { get; private set; }
    /// <summary>Past the menu, straight into this level of the list; -1 and -2 are the endings, -3 the daily challenge.</summary>
    public static int? Level { get; internal set; }

    /// <summary>Reads the options and returns unknown words: a storefront may add some of its own.</summary>
    public static string[] Read(string[] words) => [.. words.Where(word => !Take(word))];

    private static bool Take(string word)
    {
        switch (word)
        {
            case "prologue": return IsPrologue = true;
            case "cheats": return HasCheats = true;
            case "frames": return ShowsFrameRate = true;
            case "handheld": return IsHandheld = true;
            case "bosses": return KeepsBosses = true;
            case ['l', 'e', 'v', 'e', 'l', '=', .. var number] when int.TryParse(number, out int level) && Exists(level): Level = level; return true;
            default: return false;
        }
    }

    private static bool Exists(int level)
    {
        Catalogs.LoadLevelList();
        return level >= StartScreen.DAILY && level < GameData.LevelsListData.levelsList.Count;
    }
}
