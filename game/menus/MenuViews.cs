namespace Drossen;

/// The views of a screen, of which one is shown at a time.
internal sealed class MenuViews<T> where T : struct, Enum
{
    private readonly Dictionary<T, MenuView> _all = [];

    internal T? Shown { get; private set; }

    internal MenuView this[T kind] { set => _all[kind] = value; }

    internal bool Has(T kind) => _all.ContainsKey(kind);

    internal void Show(T kind)
    {
        if (Shown is { } last)
            _all[last].Hide();
        Shown = kind;
        _all[kind].Show();
    }
}
