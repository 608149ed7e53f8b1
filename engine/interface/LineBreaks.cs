namespace Engine;

/// <summary>Where a line of text may end, in any of the languages.</summary>
internal static class LineBreaks
{
    private const string NeverFirst = "、。，．！？：；）」』】〉》〕｝］”’…‥ー々ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ・!?,.:;)]}»%°";
    private const string NeverLast = "（「『【〈《〔｛［“‘([{«¿¡£¥";
    /// <summary>French sets blanks before these.</summary>
    private const string NeverFirstAfterBlank = "!?:;»%)]";

    /// <summary>Between the character at `i` and the one before it. Blanks stay at the end of their line.</summary>
    internal static bool IsAllowed(ReadOnlySpan<char> text, int i)
    {
        char before = text[i - 1], after = text[i];
        char earlier = i > 1 ? text[i - 2] : ' ';
        if (after == ' ')
            return false;
        if (before == ' ')
            return !NeverFirstAfterBlank.Contains(after) && !NeverLast.Contains(earlier);
        if (NeverLast.Contains(before) || NeverFirst.Contains(after))
            return false;
        return IsHan(before) || IsHan(after) || earlier != ' ' && !NeverLast.Contains(earlier) && before is '-' or '/' or '\\' or '–' or '—';
    }

    /// <summary>Chinese and Japanese signs, which need no blanks between words.</summary>
    private static bool IsHan(char c) => c is >= '\u2E80' and < '\uA000' or >= '\uF900' and < '\uFB00' or >= '\uFF00' and < '\uFFE0';
}
