namespace Drossen;

/// <summary>The views of a screen, of which one is shown at a time.</summary>
internal sealed class MenuViews<T> where T : struct, Enum
{
    private readonly Dictionary<T, MenuView> _all = [];

    internal T? Shown { get; private set; }

    internal MenuView this[T kind] { set => _all[kind] = value; }

    internal bool Has(T kind) => _all.ContainsKey(kind);

    /// <summary>Shows a view. On returning to the first one, the focus is on the row that led to the view just left.</summary>
    internal void Show(T kind)
    {
        var (view, last) = (_all[kind], Shown);
        bool comesBack = last is { } other && !other.Equals(kind) && kind.Equals(default(T));
        var row = comesBack ? view.FocusedRow : null;
        if (last is { } left)
            _all[left].Hide();
        Shown = kind;
        view.Show();
        if (comesBack)
            view.FocusedRow = row;
    }
}
