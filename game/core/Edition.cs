namespace Drossen;

/// What this start of the game is for. Players start it without a word; who builds it writes `./play cheats level=3`.
public static class Edition
{
    /// The first two levels, as a game of their own. The whole one takes over what was played there.
    public static bool IsPrologue { get; private set; }
    /// Typed words help: `CheatCodes` lists them.
    public static bool HasCheats { get; private set; }
    /// The frames a second are shown.
    public static bool ShowsFrameRate { get; private set; }
    /// Large letters, as on the storefront's own console.
    public static bool IsHandheld { get; private set; }
    /// Beaten bosses are there again.
    public static bool KeepsBosses { get; private set; }
    /// Past the menu, straight into this level of the list; -1 and -2 are the endings, -3 the daily challenge.
    public static int? Level { get; internal set; }

    /// Returns what it didn't understand: a storefront may have words of its own.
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
            case ['l', 'e', 'v', 'e', 'l', '=', .. var number] when int.TryParse(number, out int level): Level = level; return true;
            default: return false;
        }
    }
}
