namespace Engine;

/// <summary>What the canvases look like in this frame: squares of four corners each, in runs that are drawn at once.</summary>
internal sealed class Sheet
{
    /// <summary>`Picture` is none for text and plain colours.</summary>
    internal readonly record struct Run(int End, Picture? Picture, InkKind Kind, ScreenEffects? Effects);

    private Ink[] _corners = new Ink[4096];
    private int _count;
    internal readonly List<Run> Runs = [];

    /// <summary>Of the canvas that is being drawn.</summary>
    internal ScreenEffects? Effects { get; set; }
    internal ReadOnlySpan<Ink> Corners => _corners.AsSpan(0, _count);

    internal void Clear()
    {
        _count = 0;
        Runs.Clear();
    }

    /// <summary>Four corners to be filled in, in a circle.</summary>
    internal Span<Ink> Add(Picture? picture, InkKind kind)
    {
        if (_count + 4 > _corners.Length)
            Array.Resize(ref _corners, _corners.Length * 2);
        _count += 4;
        var run = new Run(_count, picture, kind, Effects);
        if (Runs.Count > 0 && Runs[^1] with { End = _count } == run)
            Runs[^1] = run;
        else
            Runs.Add(run);
        return _corners.AsSpan(_count - 4, 4);
    }
}
