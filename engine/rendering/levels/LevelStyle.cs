namespace Engine;

/// <summary>What a surface of a level is made of. `Wear` runs from 0, just cleaned, to 1, given up.</summary>
/// <param name="Spread">Of a floor that ends raggedly, over those before it: 0 stays on its cells, up to 1 creeps in from the walls as well.</param>
public readonly record struct Finish(Pattern Pattern, Color Color, float Gloss = 0.35f, float Wear = 0.5f, float? Spread = null);

/// <summary>How the floors and walls of a level part look; that of the first part also says what lies round the level, and in what light.</summary>
public sealed record LevelStyle
{
    public Finish[] Floors { get; init; } = [new(Pattern.Plates, Color.Parse("#5D6A68")), new(Pattern.Hazard, Color.White)];
    public Finish[] Walls { get; init; } = [new(Pattern.Panels, Color.Parse("#586461"))];
    /// <summary>Skirtings, ledges, ribs.</summary>
    public Finish Trim { get; init; } = new(Pattern.Trim, Color.Parse("#2C3331"), 0.4f);
    /// <summary>Soft walls and pits do without, if it has no pattern.</summary>
    public Finish Ledge { get; init; } = new(Pattern.Trim, Color.Parse("#4B5552"), 0.4f);
    public Finish Pipe { get; init; } = new(Pattern.Trim, Color.Parse("#6A4A35"), 0.5f);
    /// <summary>The tops of pillars.</summary>
    public Finish Cap { get; init; } = new(Pattern.Roof, Color.Parse("#8D9994"), 0.3f);
    /// <summary>The tops of walls, and what lies between the rooms where there is no outside.</summary>
    public Finish Roof { get; init; } = new(Pattern.Deck, Color.Parse("#2C3334"), 0.3f);
    public Pit[] Pits { get; init; } = [new()];
    /// <summary>None where the part itself puts something there to walk on.</summary>
    public Finish Bridge { get; init; } = new(Pattern.Lattice, Color.Parse("#7A7A6C"), 0.5f);
    public Finish Railing { get; init; } = new(Pattern.Trim, Color.Parse("#A8801E"), 0.4f);
    public float WallHeight { get; init; } = 7;
    /// <summary>With it walls and pits are soft: they follow an outline instead of the sides of their cells, and stray from it so far, in units. Round halls 0, rock and flesh about 1.</summary>
    public float? Roughness { get; init; }
    /// <summary>How far soft walls lean back, up to half a cell.</summary>
    public float Lean { get; init; } = 1.6f;
    /// <summary>How walls of the second kind and pillars look among soft ones: straight.</summary>
    public LevelStyle? Built { get; init; }
    /// <summary>Pipes, ribs, vents and switch boxes on the walls.</summary>
    public bool HasFittings { get; init; } = true;
    /// <summary>None: roofs lie between the rooms.</summary>
    public Outside? Outside { get; init; }
    public Growth[] Growths { get; init; } = [];
    public Atmosphere? Air { get; init; }
    public Echo Echo { get; init; }

    internal bool IsSoft => Roughness != null;
    internal bool HasSoft(Pit pit) => IsSoft || pit.Bank > 0;
    internal Pit PitOf(Cell cell) => Pits[Math.Min(cell.Finish, Pits.Length - 1)];

    /// <summary>Of a cell, or of one beside it: outlines stray.</summary>
    internal Pit? PitNear(CellMap cells, int x, int z)
    {
        if (cells.IsPit(x, z))
            return PitOf(cells[x, z]);
        for (int j = -1; j <= 1; j++)
            for (int i = -1; i <= 1; i++)
                if (cells.IsPit(x + i, z + j))
                    return PitOf(cells[x + i, z + j]);
        return null;
    }

    internal bool IsBuilt(Cell cell) => Built != null && (cell.Kind == CellKind.Pillar || cell.Kind == CellKind.Wall && cell.Finish > 0);
}
