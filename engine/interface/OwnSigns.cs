namespace Engine;

/// Signs of our own, in place of letters that no text needs.
internal static class OwnSigns
{
    private static readonly Dictionary<char, string[]> _rows = new()
    {
        ['¦'] = // text cursor
        [
            "        ", "        ", "####### ", "####### ", "####### ", "####### ", "####### ", "####### ",
            "####### ", "####### ", "####### ", "####### ", "####### ", "####### ", "        ", "        ",
        ],
        ['|'] = // stands between numbers: must not look like one of them
        [
            "   #    ", "   #    ", "   #    ", "   #    ", "   #    ", "   #    ", "   #    ", "   #    ",
            "   #    ", "   #    ", "   #    ", "   #    ", "   #    ", "   #    ", "   #    ", "        ",
        ],
        ['£'] = // open box
        [
            "        ", "        ", "        ", "####### ", "#     # ", "#     # ", "#     # ", "#     # ",
            "#     # ", "#     # ", "#     # ", "####### ", "        ", "        ", "        ", "        ",
        ],
        ['¥'] = // ticked box
        [
            "        ", "        ", "       #", "#####  #", "#     ##", "#     # ", "##   ## ", "##   #  ",
            "### ## #", "# ###  #", "#  #   #", "########", "        ", "        ", "        ", "        ",
        ],
        ['>'] = // marks the focus right before a text: kept apart from its first letter
        [
            "        ", "        ", "        ", "        ", "##      ", " ##     ", "  ##    ", "   ##   ",
            "  ##    ", " ##     ", "##      ", "        ", "        ", "        ", "        ", "        ",
        ],
        ['и'] = // the terminal's own looks like a u
        [
            "        ", "        ", "        ", "        ", "        ", "##   ## ", "##   ## ", "##  ### ",
            "## #### ", "#### ## ", "###  ## ", "##   ## ", "        ", "        ", "        ", "        ",
        ],
        ['й'] =
        [
            "        ", "        ", " ## ##  ", "  ###   ", "        ", "##   ## ", "##   ## ", "##  ### ",
            "## #### ", "#### ## ", "###  ## ", "##   ## ", "        ", "        ", "        ", "        ",
        ],
        ['œ'] = // the terminal's own looks like an e
        [
            "           ", "           ", "           ", "           ", "           ", " #### ###  ", "##  ##  ## ", "##  ##  ## ",
            "##  ###### ", "##  ##     ", "##  ##     ", " #### #### ", "           ", "           ", "           ", "           ",
        ],
        ['Œ'] =
        [
            "           ", "           ", " ######### ", "##  ##     ", "##  ##     ", "##  ##     ", "##  #####  ", "##  ##     ",
            "##  ##     ", "##  ##     ", "##  ##     ", " ######### ", "           ", "           ", "           ", "           ",
        ],
    };

    internal static Glyph? Find(char c)
    {
        if (!_rows.TryGetValue(c, out var rows))
            return null;
        return new([.. string.Concat(rows).Select(dot => dot == '#' ? (byte)255 : (byte)0)]);
    }
}
