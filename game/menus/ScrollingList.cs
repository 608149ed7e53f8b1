namespace Drossen;

/// <summary>Rows in a band that follows the focus. Keys repeat while they are held; the wheel moves the band alone.</summary>
public sealed class ScrollingList(Component owner, ScrollArea area, Element track, Element ruler, float rowHeight)
{
    private const float BASE_NEXT_PREV_DELAY = 0.2f;

    private readonly ScrollBar _bar = new(area, track, ruler);
    private readonly WheelSteps _wheel = new();
    private Routine? _prevNextItem;

    public List<MenuItem> Rows { get; private set; } = [];
    public int Focused { get; private set; }

    /// <summary>Each repeat of a held key waits this much of the one before.</summary>
    public float Acceleration { get; init; } = 1;
    public Action? OnFocused { get; init; }

    private float Height => Rows.Count == 0 ? 0 : rowHeight - Place(Rows.Count - 1);
    private float Band => area.Size.Y;

    /// <summary>Rows that the band must move for: those that can stand in its middle.</summary>
    private bool IsStep(int row) => Place(row) is var y && y >= Band / 2 - Height && y <= -Band / 2;

    /// <summary>Lines that are no rows may stand between them.</summary>
    private float Place(int row) => Rows[row].Get<Element>()!.Position.Y;

    private int StepsTo(int row)
    {
        int steps = 0;
        for (int i = 0; i <= row && i < Rows.Count; i++)
            if (IsStep(i))
                steps++;
        return steps;
    }

    public void Fill(List<MenuItem> rows, int focused = 0)
    {
        if (Focused < Rows.Count && IsAlive(Rows[Focused]))
            Rows[Focused].Unfocus();
        Rows = rows;
        _bar.Fit(Height);
        area.Step = rowHeight;
        Focused = Math.Clamp(focused, 0, Math.Max(0, rows.Count - 1));
        if (rows.Count > 0)
            rows[Focused].Focus();
        Follow();
    }

    /// <summary>Reads wheel and keys, which go on from the row in focus, whoever gave it that.</summary>
    public void Navigate()
    {
        if (_wheel.Read() is not 0 and var turn)
            Scroll(turn);
        int step = MenuKeys.Vertical;
        if (step != 0)
        {
            owner.Stop(_prevNextItem);
            _prevNextItem = owner.Run(Move(-step));
        }
        else if (MenuKeys.HeldVertical == 0)
            owner.Stop(_prevNextItem);
    }

    /// <summary>Focuses the row under the pointer while the mouse is in use; false where there is none.</summary>
    public bool Point(Canvas canvas)
    {
        if (Input.LastController != Controller.Mouse || canvas.Topmost(Input.Mouse)?.GetAbove<MenuItem>() is not { } row || Rows.IndexOf(row) is var index && index < 0)
            return false;
        if (index != Focused)
            FocusRow(index);
        return true;
    }

    /// <summary>A new press at either end goes on at the other; a held key stops there.</summary>
    private IEnumerator<Wait> Move(int step)
    {
        if (Rows.Count > 1 && Focused + step is var next && (next < 0 || next == Rows.Count))
        {
            FocusRow(next < 0 ? Rows.Count - 1 : 0);
            Follow();
            yield break;
        }
        for (float delay = BASE_NEXT_PREV_DELAY; Focused + step >= 0 && Focused + step < Rows.Count; delay *= Acceleration)
        {
            FocusRow(Focused + step);
            Follow();
            yield return Wait.RealSeconds(delay);
        }
    }

    /// <summary>The band stays where it is.</summary>
    public void FocusRow(int row)
    {
        Rows[Focused].Unfocus();
        Focused = row;
        Rows[row].Focus();
        OnFocused?.Invoke();
        EventManager.OnMenuNavigate.Dispatch();
    }

    private void Follow()
    {
        int steps = StepsTo(Rows.Count);
        _bar.ScrollTo(steps == 0 ? 1 : 1 - (float)StepsTo(Focused) / steps);
    }

    private void Scroll(int step)
    {
        int steps = StepsTo(Rows.Count);
        if (steps > 0)
            _bar.ScrollTo(_bar.Offset + (float)step / steps);
    }
}
