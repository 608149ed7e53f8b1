/*
 * Checks the texts now on screen for faults of layout and returns one line for each, or an empty
 * list. Find first gathers the visible labels with the rectangle their letters cover, then tests
 * them against their frames, for broken words and against one another. Last it looks for rows
 * hidden by panels. The helpers below decide what is visible, which frames apply and how much
 * overlap is forgiven.
 */
using Drossen.Content;

namespace Drossen.Workbench;

/// <summary>Finds texts that are cut, run out of their frames or lie over one another.</summary>
internal static class Crowding
{
    private const float SLACK = 3;          // in pixels: letters have air round them

    internal static List<string> Find()
    {
        List<string> faults = [];
        var texts = Scenes.All<Label>().Where(IsSeen).Select(label => (Label: label, Ink: Ink(label))).Where(text => !text.Ink.IsEmpty).ToList();
        // Frames are the screen, the panel and row above the label, and panels under the middle of
        // its left edge: ink from (10, 20) to (110, 40) is tested at (10, 30). When all hold, the
        // default, empty rectangle comes back and nothing is reported.
        foreach (var (label, ink) in texts)
            if (Frames(label).Concat(PanelsUnder(label, ink)).FirstOrDefault(frame => !Holds(frame, ink)) is { IsEmpty: false })
                faults.Add($"{Name(label)} runs out of its frame");
        foreach (var (label, _) in texts)
            foreach (int start in label.Lines)
                if (start > 0 && start < label.Text.Length && IsLatin(label.Text[start]) && IsLatin(label.Text[start - 1]))
                    faults.Add($"{Name(label)} breaks a word before {label.Text[start..]}");
        // Each pair is met once, and only texts whose canvases agree on InPlay are compared.
        for (int i = 0; i < texts.Count; i++)
            for (int n = i + 1; n < texts.Count; n++)
                if (Canvas.Of(texts[i].Label.Object)!.InPlay == Canvas.Of(texts[n].Label.Object)!.InPlay && Overlap(texts[i].Ink, texts[n].Ink))
                    faults.Add($"{Name(texts[i].Label)} and {Name(texts[n].Label)} overlap");
        foreach (var panel in Scenes.All<Panel>().Where(IsSeen))
            foreach (var row in Scenes.All<RowLight>().Where(IsSeen))
                if (!IsBelow(row.Object, panel.Object.Parent!) && Overlap(panel.Rect, row.Rect))
                    faults.Add($"The row {Name(row._label)} lies under a panel");
        return faults;
    }

    /// <summary>
    /// Takes in every letter below the Arabic block, so Greek and Cyrillic too. Scripts further up,
    /// such as Chinese, may break between any two characters and aren't reported.
    /// </summary>
    private static bool IsLatin(char c) => char.IsLetter(c) && c < 0x600;

    private static bool IsSeen(Element element)
    {
        for (var o = element.Object; o != null; o = o.Parent)
            if (o.Get<Canvas>() is { IsActive: false })
                return false;
        // Insists on a canvas, which is why Find can use Canvas.Of without a null check.
        return element.IsActive && element.Color.A > 0 && Canvas.Of(element.Object) != null;
    }

    private static bool IsBelow(SceneObject o, SceneObject above)
    {
        for (var at = o; at != null; at = at.Parent)
            if (at == above)
                return true;
        return false;
    }

    /// <summary>
    /// Text in a scrolling list is cut to the visible area, so lines scrolled away don't count as
    /// overlapping.
    /// </summary>
    private static Rect Ink(Label label) => label.GetAbove<ScrollArea>() is { } list ? label.Written.Within(list.Rect) : label.Written;

    private static IEnumerable<Rect> Frames(Label label)
    {
        yield return new(default, Canvas.Screen);
        if (label.GetAbove<Panel>() is { } panel)
            yield return panel.Rect;
        if (label.GetAbove<RowLight>() is { } row)
            yield return row.Rect;
    }

    /// <summary>A heading may be no part of the panel that it begins on.</summary>
    private static IEnumerable<Rect> PanelsUnder(Label label, Rect ink) =>
        from panel in Scenes.All<Panel>()
        where IsSeen(panel) && Canvas.Of(panel.Object)!.InPlay == Canvas.Of(label.Object)!.InPlay && panel.Rect.Contains((ink.Min + ink.Max with { X = ink.Min.X }) / 2)
        select panel.Rect;

    private static bool Holds(Rect frame, Rect ink) =>
        ink.Min.X >= frame.Min.X - SLACK && ink.Max.X <= frame.Max.X + SLACK && ink.Min.Y >= frame.Min.Y - SLACK && ink.Max.Y <= frame.Max.Y + SLACK;

    /// <summary>
    /// The shared part must exceed SLACK both ways: 50 by 2 pixels is no overlap, 4 by 4 is.
    /// </summary>
    private static bool Overlap(Rect a, Rect b) => a.Within(b) is var shared && shared.Width > SLACK && shared.Height > SLACK;

    private static string Name(Label label) => $"\"{label.Text.Replace('\n', ' ')}\" ({label.Object.Parent?.Name}/{label.Object.Name})";
}
