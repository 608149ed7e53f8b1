namespace Drossen.Workbench;

/// Solves what a screen asks for.
internal sealed class Puzzler(Hands hands)
{
    private const float STEP = 0.15f, CLOSING_TIME = 0.5f;

    /// First the antenna that moves most others.
    internal void Align(AntennasAlignementPuzzleView view)
    {
        var columns = view._columns;
        int focused = view.Focused;
        if (columns.Where(column => column.marker.step != 0).MaxBy(column => CountRelated(column.marker)) is not { } wrong)
            hands.Tap(Key.Escape, CLOSING_TIME);
        else if (columns.IndexOf(wrong) is var place && place != focused)
            hands.Tap(place > focused ? Key.Right : Key.Left, STEP);
        else
            hands.Tap(wrong.marker.step > 0 ? Key.Down : Key.Up, STEP);
    }

    /// Tries all that eight levers can show, in its head.
    internal void Flush(FlushPuzzleView view)
    {
        var levers = view._switches;
        int right = Enumerable.Range(0, 1 << levers.Count).First(set => levers.Where((_, i) => (set >> i & 1) != 0).Sum(lever => lever.value) == FlushPuzzleView.TARGET_VALUE);
        int focused = levers.FindIndex(lever => lever.IsFocused), wrong = levers.FindIndex(lever => lever.on != ((right >> levers.IndexOf(lever) & 1) != 0));
        if (wrong < 0)
            hands.Tap(Key.Escape, CLOSING_TIME);
        else
            hands.Tap(wrong == focused ? Key.Space : wrong > focused ? Key.Right : Key.Left, STEP);
    }

    private static int CountRelated(AntennasAlignementPuzzleMarker marker) => marker._relatedMarker is { } related ? 1 + CountRelated(related) : 0;
}
