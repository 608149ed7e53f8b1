namespace Drossen;

/// <summary>A list over a full screen; what is in focus is described beside it. Its rows are made anew whenever it is shown.</summary>
public abstract class ListView<T> : MenuView where T : MenuItem
{
    public const float HEIGHT = 22;
    private const float CHEAT_SECONDS = 2.5f;

    internal Label _description = null!;
    internal ScrollArea _scrollableList = null!;
    internal Element _scrolltrack = null!, _ruler = null!;
    internal AudioSource _audioSource = null!;
    /// <summary>To the menu that it was opened from.</summary>
    internal Action _leave = null!;

    private float _useHeld;

    protected ScrollingList List { get; private set; } = null!;
    protected T Focused => (T)List.Rows[List.Focused];
    /// <summary>The factor on the delay between repeats of a held key, below 1 to speed up.</summary>
    protected virtual float Acceleration => 1;
    protected abstract string RowTemplate { get; }
    protected abstract int Count { get; }

    protected override void OnCreate()
    {
        base.OnCreate();
        List = new(this, _scrollableList, _scrolltrack, _ruler, HEIGHT) { OnFocused = Describe, Acceleration = Acceleration };
    }

    /// <summary>Opens with the focus on the row that had it last.</summary>
    public override void Show()
    {
        Object.Active = true;
        _useHeld = 0;
        List.Fill([.. Enumerable.Range(0, Count).Select(AddRow)], List.Focused);
        Describe();
    }

    private MenuItem AddRow(int index)
    {
        var row = Templates.Create<T>(RowTemplate, _scrollableList.Object)!;
        row.Get<Element>()!.Position = new(0, -LinesAbove(index) * HEIGHT);
        Fill(row, index);
        return row;
    }

    /// <summary>The number of lines above a row, including headings between the rows.</summary>
    protected virtual int LinesAbove(int index) => index;

    protected abstract void Fill(T row, int index);
    protected abstract void Describe();

    protected override void OnFrame()
    {
        List.Navigate();
        ReadKeys(isClicked: List.Point(_canvas) && IsClicked);
        if (Edition.HasCheats)
            ReadCheat();
        if (Input.Pressed("Back"))
            Back();
    }

    /// <summary>A cheat: holding the key for a while unlocks everything in the list.</summary>
    private void ReadCheat()
    {
        float before = _useHeld;
        _useHeld = Input.Held("Use") ? before + Time.RealDelta : 0;
        if (before >= CHEAT_SECONDS || _useHeld < CHEAT_SECONDS)
            return;
        foreach (var row in List.Rows.OfType<LockableItem>())
            row.DebugUnlock();
        Describe();
    }

    /// <param name="isClicked">The row in focus.</param>
    protected abstract void ReadKeys(bool isClicked);

    public override void Back()
    {
        base.Back();
        foreach (var row in List.Rows)
            row.Object.Destroy();
        _leave();
    }
}
