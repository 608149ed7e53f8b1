namespace Drossen;

/// <summary>The looks of a kind: its model, and those whose names go on with "-". One after the other, so that no two who come together are alike.</summary>
internal sealed class Wardrobe
{
    private static readonly Dictionary<string, Wardrobe> _all = [];

    private readonly string[] _looks;
    private int _next;

    private Wardrobe(string model)
    {
        _looks = [model, .. Models.Names.Where(name => name.StartsWith(model + "-"))];
        Models.Expect(model);
    }

    internal static Wardrobe Of(string model)
    {
        if (!_all.TryGetValue(model, out var wardrobe))
            _all[model] = wardrobe = new(model);
        return wardrobe;
    }

    /// <summary>The one after it is made meanwhile.</summary>
    internal string Next()
    {
        string look = _looks[_next];
        _next = (_next + 1) % _looks.Length;
        Models.Expect(_looks[_next]);
        return look;
    }
}
