namespace Engine;

/// <summary>A text in lines, measured in dots of the font.</summary>
internal sealed class TextLayout
{
    internal readonly List<int> Starts = [], Widths = [];

    /// <summary>Of the longest line.</summary>
    internal int Width { get; private set; }

    /// <summary>Lines are as long as they are when `width` is 0.</summary>
    internal void Break(ReadOnlySpan<char> text, float width)
    {
        Starts.Clear();
        Widths.Clear();
        Width = 0;
        for (int start = 0; start <= text.Length;)
        {
            Starts.Add(start);
            start = EndLine(text, start, width > 0 ? width : float.MaxValue, out int taken);
            Widths.Add(taken);
            Width = Math.Max(Width, taken);
        }
    }

    /// <summary>Returns the start of the next line; past the text's end after the last one.</summary>
    private static int EndLine(ReadOnlySpan<char> text, int start, float width, out int taken)
    {
        int best = start, bestWidth = 0, inked = 0;
        taken = 0;
        for (int i = start; i < text.Length; i++)
        {
            char c = text[i];
            if (c == '\n')
                return i + 1;
            if (i > start && LineBreaks.IsAllowed(text, i))
                (best, bestWidth) = (i, inked);
            int advance = Font.Advance(i > start ? text[i - 1] : default, c);
            if (c != ' ' && taken + advance > width && i > start)
            {
                if (best == start)
                    (best, bestWidth) = (i, inked);
                taken = bestWidth;
                return best;
            }
            taken += advance;
            if (c != ' ')
                inked = taken;
        }
        return text.Length + 1;
    }
}
