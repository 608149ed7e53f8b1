namespace Drossen;

/// <summary>A full-screen list; the row in focus is described below it, as if typed at that moment.</summary>
public abstract class ListOverview<TRow, TThing> : InGameOverview where TRow : MenuItem where TThing : class
{
    protected const float ROW_HEIGHT = 28;
    private const float RULE_DISTANCE = 14;
    /// <summary>On a canvas 1280 wide. Wide screens are low.</summary>
    private static readonly Vector2
        VISIBLE_AREA_SIZE_DEFAULT = new(700, 320), VISIBLE_AREA_SIZE_ULTRAWIDE = new(700, 220),
        DESCRIPTION_POSITION_DEFAULT = new(30, -487), DESCRIPTION_POSITION_ULTRAWIDE = new(30, -375);

    internal Canvas _canvas = null!;
    /// <summary>Below the list.</summary>
    internal Element _rule = null!;
    internal ScrollArea _scrollableList = null!;
    internal Element _scrolltrack = null!, _ruler = null!;
    internal Label _description = null!;
    /// <summary>The rows as they were when the view opened. Removed items leave an empty row, so that a second press doesn't hit the next item.</summary>
    private readonly List<TThing> _places = [];
    private Typewriter _typewriter = null!;

    protected static bool IsUltraWide => Misc.GetResolutionRatio() == Misc.ResolutionRatio.TWENTYONE_BY_NINE;

    protected ScrollingList List { get; private set; } = null!;
    protected virtual float TypingVolume => 1;
    protected abstract SingleKindPool<TRow> Pool { get; }
    /// <summary>What there is now.</summary>
    protected abstract IReadOnlyList<TThing> Things { get; }
    /// <summary>The row in focus when the view opens.</summary>
    protected virtual int First => 0;
    protected abstract string Description { get; }
    /// <summary>None on an empty place.</summary>
    protected internal TThing? Focused => List.Focused < _places.Count && Things.Contains(_places[List.Focused]) ? _places[List.Focused] : null;

    protected override void OnCreate()
    {
        base.OnCreate();
        List = new(this, _scrollableList, _scrolltrack, _ruler, ROW_HEIGHT) { OnFocused = OnFocused };
        _typewriter = new(this, _description, Voice, TypingVolume);
    }

    protected override void OnOpen()
    {
        var visible = IsUltraWide ? VISIBLE_AREA_SIZE_ULTRAWIDE : VISIBLE_AREA_SIZE_DEFAULT;
        _scrollableList.Size = visible with { Y = visible.Y - visible.Y % ROW_HEIGHT };      // whole rows
        _rule.Position = _rule.Position with { Y = _scrollableList.Position.Y - _scrollableList.Size.Y - RULE_DISTANCE };
        _scrolltrack.Size = _scrolltrack.Size with { Y = _scrollableList.Size.Y };
        _description.Position = IsUltraWide ? DESCRIPTION_POSITION_ULTRAWIDE : DESCRIPTION_POSITION_DEFAULT;
        AddRows();
        Describe();
    }

    protected override void OnClose() => EmptyList();

    private void AddRows()
    {
        EmptyList();
        _places.AddRange(Things);
        List<MenuItem> rows = [];
        foreach (var thing in _places)
        {
            var row = Pool.GetFromPool();
            row.Object.SetParent(_scrollableList.Object, keepWorld: false);
            row.Get<Element>()!.Position = new(0, -rows.Count * ROW_HEIGHT);
            Fill(row, thing);
            row.Unfocus();
            rows.Add(row);
        }
        List.Fill(rows, First);
    }

    /// <summary>After something was done with the thing in focus.</summary>
    protected void Refresh()
    {
        if (Things.Count == 0)
            EmptyList();
        for (int i = 0; i < _places.Count; i++)
        {
            Fill((TRow)List.Rows[i], Things.Contains(_places[i]) ? _places[i] : null);
            List.Rows[i].Unfocus();
        }
        if (_places.Count > 0)
            List.Rows[List.Focused].Focus();
        Describe();
    }

    /// <param name="thing">None for a place that is empty now.</param>
    protected abstract void Fill(TRow row, TThing? thing);

    private void EmptyList()
    {
        foreach (var row in List.Rows)
            Pool.AddToPool((TRow)row);
        List.Fill([]);
        _places.Clear();
    }

    private void OnFocused()
    {
        SfxManager.Instance.PlayOneShot(Voice, "navigation-beep", 0.5f);
        Describe();
    }

    protected virtual void Describe()
    {
        _typewriter.Type(Description);
        EventManager.OnHintsRequest.Dispatch(Hints);
    }

    protected override void OnFrame()
    {
        if (_places.Count == 0 || IsClosing)
            return;
        List.Navigate();
        if (List.Point(_canvas) && Input.Pressed("MouseConfirm") || IsConfirmed)
            Confirm();
    }

    protected virtual bool IsConfirmed => Input.Pressed("Confirm");

    protected abstract void Confirm();
}
