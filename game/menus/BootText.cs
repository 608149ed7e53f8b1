/*
 * Holds the boot sequence as one list of text pieces with their delays in seconds, built once when
 * the class is first used. Small helpers turn the banner, whole lines and single key strokes into
 * such pairs, and their order in the list is the order on the screen.
 */
namespace Drossen;

/// <summary>What the in-game operating system writes while it starts. An entry of its own is typed after its delay.</summary>
internal static class BootText
{
    /// <summary>Clears the screen.</summary>
    internal const string CLEAR = "cls";

    /// <summary>
    /// The indentation of the closing quotes is cut from each line, so moving them shifts or breaks
    /// the drawing.
    /// </summary>
    private const string BANNER =
        """
         _   _ _   ___     _____
        | \ | | | | \ \   / / _ \  ___  ___
        |  \| | | | |\ \ / / | | |/ _ \/ __|
        | |\  | |_| | \ V /| |_| | (_) \__ \
        |_| \_|\___/   \_/  \___/ \___/|___/
                                          v3.1
        """;

    /// <summary>
    /// Pieces carry their own line breaks, so one without a break continues the line before it: the
    /// keys of "read tr" are followed by "anscr_clssfd" in one go. The file list has a delay of 0
    /// for each line.
    /// </summary>
    internal static readonly (string Text, float Delay)[] ENTRIES =
    [
        .. Banner(),
        .. Lines(0.1f, "820486 CPU at 33MHZ", "Memory test: 4096K OK", "", "LOADING OPERATING SYSTEM, PLEASE WAIT..."),
        (CLEAR, 2),
        ("NUVOos v3.1", 0.1f),
        ("\n", 0.1f),
        ("\nC:\\>", 0),
        .. Keys("a:", 0.75f, 0.2f),
        ("\nA:\\>", 0.5f),
        .. Keys("cd misc", 0.5f, 0.2f, 0.3f, 0.1f, 0.15f, 0.2f, 0.25f),
        ("\nA:\\Misc>", 0.3f),
        .. Keys("dir", 0.4f, 0.2f, 0.3f),
        ("\n Volume Serial Number is 0E7A-773B", 0.6f),
        .. Lines(0,
            "",
            " Directory of A:\\Misc",
            "",
            "08-09-94 05:58 PM    <DIR>       .",
            "08-09-94 05:58 PM    <DIR>       ..",
            "04-21-52 06:12 PM     9,438      antennaschk.exe",
            "04-21-52 06:12 PM     9,234      read.exe",
            "04-21-52 06:12 PM    10,146      conf.ini",
            "02-19-53 06:12 PM     3,242      report_19530219.txt",
            "07-18-54 06:13 PM     4,522      report_19540718.txt",
            "10-13-75 06:13 PM     3,666      transcr_clssfd.txt",
            "02-22-76 06:12 PM    11,383      sthell.exe",
            "06-19-76 06:15 PM     9,231      grood.exe",
            "",
            "A:\\Misc>"),
        .. Keys("read tr", 1.25f, 0.2f, 0.25f, 0.25f, 0.1f, 0.2f, 0.1f),
        ("anscr_clssfd", 0.3f),
        ("\n", 0.5f),
        ("Insert password", 0.5f),
        ("\n", 0),
        .. Keys("*******", 1, 0.2f, 0.25f, 0.25f, 0.1f, 0.2f, 0.1f),
    ];

    /// <summary>
    /// Breaks after each line, unlike Lines, which breaks before it, so the first line of the
    /// banner starts at the top without a delay.
    /// </summary>
    private static IEnumerable<(string, float)> Banner() => BANNER.Split('\n').Select((line, i) => (line + "\n", i == 0 ? 0 : 0.1f));

    private static IEnumerable<(string, float)> Lines(float delay, params string[] lines) => lines.Select(line => ("\n" + line, delay));

    /// <summary>
    /// Needs at least one delay for each character, or the index fails while the list is built.
    /// "dir" with 0.4, 0.2, 0.3 gives d after 0.4, i after 0.2 and r after 0.3.
    /// </summary>
    private static IEnumerable<(string, float)> Keys(string keys, params float[] delays) => keys.Select((key, i) => (key.ToString(), delays[i]));
}
