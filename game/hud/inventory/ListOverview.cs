namespace Drossen;

/// A full-screen list; the row in focus is described below it, as if typed at that moment.
public abstract class ListOverview<T> : InGameOverview where T : MenuItem
{
    protected const float ROW_HEIGHT = 26;
    private const float RULE_DISTANCE = 14;
    /// On a canvas 1280 wide. Wide screens are low.
    private static readonly Vector2
        VISIBLE_AREA_SIZE_DEFAULT = new(700, 320), VISIBLE_AREA_SIZE_ULTRAWIDE = new(700, 220),
        DESCRIPTION_POSITION_DEFAULT = new(30, -487), DESCRIPTION_POSITION_ULTRAWIDE = new(30, -375);

    internal Canvas _canvas = null!;
    /// Below the list.
    internal Element _rule = null!;
    internal ScrollArea _scrollableList = null!;
    internal Element _scrolltrack = null!, _ruler = null!;
    internal Label _description = null!;
    private readonly List<MenuItem> _listItems = [];
    private Typewriter _typewriter = null!;

    protected static bool IsUltraWide => Misc.GetResolutionRatio() == Misc.RESOLUTION_RATIO.TWENTYONE_BY_NINE;

    protected ScrollingList List { get; private set; } = null!;
    protected virtual float TypingVolume => 1;
    protected abstract SingleKindPool<T> Pool { get; }
    protected abstract int Count { get; }
    protected abstract string Description { get; }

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
        Refresh(keepIndex: false);
    }

    protected override void OnClose() => EmptyList();

    protected void Refresh(bool keepIndex)
    {
        EmptyList();
        for (int i = 0; i < Count; i++)
        {
            var row = Pool.GetFromPool();
            row.Object.SetParent(_scrollableList.Object, keepWorld: false);
            row.Get<Element>()!.Position = new(0, -i * ROW_HEIGHT);
            Fill(row, i);
            row.Unfocus();
            _listItems.Add(row);
        }
        List.Fill([.. _listItems], keepIndex && List.Focused < Count ? List.Focused : 0);
        Describe();
    }

    protected abstract void Fill(T row, int index);

    private void EmptyList()
    {
        foreach (var row in _listItems)
            Pool.AddToPool((T)row);
        _listItems.Clear();
    }

    private void OnFocused()
    {
        SfxManager.Instance.PlayOneShot(Voice, "navigation-beep", 0.5f);
        Describe();
    }

    protected virtual void Describe() => _typewriter.Type(Description);

    protected override void OnFrame()
    {
        if (Count == 0 || !List.Navigate())
            return;
        if (List.Point(_canvas) && Input.Pressed("MouseConfirm") || Input.Pressed("Confirm") || Input.Pressed("Use") && Input.LastController != Controller.Gamepad)
            Confirm();
    }

    protected abstract void Confirm();
}
