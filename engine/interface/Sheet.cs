namespace Engine;

/// What the canvases look like in this frame: squares of four corners each, in runs that are drawn at once.
internal sealed class Sheet
{
    /// `Picture` is none for text and plain colours; with a `Model` there are no squares.
    internal readonly record struct Run(Picture? Picture, int End, ModelView? Model = null, Rect Place = default);

    private Ink[] _corners = new Ink[4096];
    private int _count;
    internal readonly List<Run> Runs = [];

    internal ReadOnlySpan<Ink> Corners => _corners.AsSpan(0, _count);

    internal void Clear()
    {
        _count = 0;
        Runs.Clear();
    }

    /// Four corners to be filled in, in a circle.
    internal Span<Ink> Add(Picture? picture)
    {
        if (_count + 4 > _corners.Length)
            Array.Resize(ref _corners, _corners.Length * 2);
        _count += 4;
        if (Runs.Count > 0 && Runs[^1] is { Model: null } last && last.Picture == picture)
            Runs[^1] = last with { End = _count };
        else
            Runs.Add(new(picture, _count));
        return _corners.AsSpan(_count - 4, 4);
    }

    internal void Add(ModelView model, Rect place) => Runs.Add(new(null, _count, model, place));
}
