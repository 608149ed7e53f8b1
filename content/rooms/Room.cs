namespace Drossen.Content;

/// <summary>A level part as its text tells it. Places are in the part's own space: its origin is the middle of the cell marked @.</summary>
internal sealed class Room(string level, string name, TextLine head)
{
    /// <summary>Cells across an opening. Odd, or the parts of a level would not lie on one lattice.</summary>
    internal const int OPENING = 3;

    internal string Level => level;
    internal string Name => name;
    internal TextLine Head => head;
    internal string Path => LevelPart.PathOf(level, name);
    internal bool IsStart => name.Contains("Start");
    internal bool IsSecret => LevelPart.IsSecret(name);
    /// <summary>A secret part that all levels can use.</summary>
    internal bool IsShared => level == LevelPart.SECRET_LEVEL;

    internal LevelStyle Style = new();
    internal bool IsMandatory;
    /// <summary>A whole scene: it has no openings, and what it holds is there at once.</summary>
    internal bool IsAlone;
    /// <summary>How many ways round a start may lie, and the level with it: 1 as it is drawn, 2 also upside down.</summary>
    internal int Turns = 4;
    internal int MinIndex, MaxIndex, Zoom;
    /// <summary>Models of what lies about on the floor, and how much of it.</summary>
    internal IReadOnlyList<string> Litter = [];
    internal int LitterCount = 12;

    internal CellMap Cells = new(0, 0);
    internal readonly List<Opening> Openings = [];
    internal readonly List<Thing> Things = [];
    internal readonly List<TextLine> Scripts = [], Happenings = [];

    /// <summary>The variants that the text gives after `or`: one is drawn whenever the part is built.</summary>
    internal readonly List<Room> Variants = [];
    /// <summary>Forces one of the variants, for pictures; 0 is the first.</summary>
    internal static int? ForcedVariant;

    internal Room Draw()
    {
        int variant = Variants.Count == 0 ? 0 : ForcedVariant ?? Rng.Range(0, Variants.Count + 1);
        return variant == 0 ? this : Variants[variant - 1];
    }

    /// <summary>Random numbers for decoration, always the same for a part.</summary>
    internal Random Dice { get; } = new(name.Aggregate(17, (sum, letter) => sum * 31 + letter));

    /// <summary>The middles of all cells that it takes up, walls included.</summary>
    internal IReadOnlyList<Vector3> Ground => field ??= [.. FindGround()];

    private IEnumerable<Vector3> FindGround()
    {
        for (int z = 0; z < Cells.Height; z++)
            for (int x = 0; x < Cells.Width; x++)
                if (Cells[x, z].Kind != CellKind.Nothing)
                    yield return Cells.Middle(x, z);
    }

    internal IEnumerable<Thing> AllOf(string what) => Things.Where(thing => thing.Meaning.What == what);

    internal TextError Wrong(string why) => head.Wrong($"{name}: {why}");

    /// <summary>The map begins on the line after the head.</summary>
    internal TextError Wrong(int x, int z, string why) => head.Wrong($"{name}, column {x + 1}: {why}", Cells.Height - z);
}

/// <summary>The middle of an opening, on the outer edge. The angle is 0 for up, 90 for right.</summary>
internal readonly record struct Opening(Vector3 Place, int Angle);
