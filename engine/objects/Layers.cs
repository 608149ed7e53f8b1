/*
 * Keeps names for 32 layers and a table of the pairs that touch, one uint a layer with bit b
 * standing for layer b. Reset, also run by the static constructor, names three layers and lets all
 * pairs touch; Define and SetCollide change that.
 */
namespace Engine;

/// <summary>Named layers of objects, and which of them touch each other.</summary>
public static class Layers
{
    public const int Default = 0, IgnoreRaycast = 2, Interface = 5;

    private static readonly string[] _names = new string[32];
    private static readonly uint[] _collides = new uint[32];

    static Layers() => Reset();

    public const int All = -1;
    /// <summary>What queries see when they name no layers.</summary>
    public const int Seen = ~(1 << IgnoreRaycast);

    public static void Define(int layer, string name) => _names[layer] = name;

    public static int Number(string name)
    {
        int layer = Array.IndexOf(_names, name);
        return layer >= 0 ? layer : throw new ArgumentException($"There is no layer {name}.");
    }

    public static string Name(int layer) => _names[layer];

    public static int Mask(params ReadOnlySpan<string> names)
    {
        // Default and Interface give 1 << 0 | 1 << 5 = 33. No names give 0, and an unknown one
        // throws in Number.
        int mask = 0;
        foreach (string name in names)
            mask |= 1 << Number(name);
        return mask;
    }

    public static bool Collide(int a, int b) => (_collides[a] >> b & 1) != 0;

    public static void SetCollide(int a, int b, bool collide)
    {
        // Both rows are written, so that Collide gives the same answer for (a, b) and (b, a).
        if (collide)
        {
            _collides[a] |= 1u << b;
            _collides[b] |= 1u << a;
        }
        else
        {
            _collides[a] &= ~(1u << b);
            _collides[b] &= ~(1u << a);
        }
    }

    internal static void Reset()
    {
        Array.Fill(_names, "");
        Array.Fill(_collides, uint.MaxValue);
        _names[Default] = "Default";
        _names[IgnoreRaycast] = "IgnoreRaycast";
        _names[Interface] = "Interface";
    }
}
