/*
 * Builds the floor of a whole map from squares of half a cell, or smaller where the edge of a pit
 * runs through. Each is cut by the outline of the pits: the inner part goes to SoftPits as ground,
 * the outer one gets the floors as layers, from the highest index down to the base. Share says how
 * far a layer covers each corner. The lists are refilled for each square, so one must be finished
 * before the next is cut.
 */
namespace Engine;

/// <summary>Floors that do not end where their cells do: they are cut along soft pits, run on below soft walls, and spread over each other.</summary>
internal static class SoftFloor
{
    private const float SIZE = CellMap.SIZE, THICK = 0.02f, DARKEST = 0.4f;

    /// <summary>
    /// A floor with a Spread of null ends straight, with 0 raggedly, and with more than 0 it creeps
    /// over others. Here 0 counts too.
    /// </summary>
    private static bool Spreads(LevelStyle style) => Array.Exists(style.Floors, floor => floor.Spread != null);

    internal static bool Creeps(LevelStyle style) => Array.Exists(style.Floors, floor => floor.Spread > 0);

    internal static Traits TraitsOf(LevelStyle style) => Creeps(style) ? Traits.Layered | Traits.Creeping : Spreads(style) ? Traits.Layered : Traits.None;

    internal static bool IsNeeded(LevelStyle style) => style.IsSoft || Spreads(style) || Array.Exists(style.Pits, pit => pit.Bank > 0);

    internal static void Add(MeshBuilder builder, CellMap cells, LevelStyle style)
    {
        var pits = new SoftPits(cells, style);
        int creeping = Array.FindIndex(style.Floors, floor => floor.Spread > 0);
        List<Vector2> inside = [], outside = [];
        List<(Vector2, Vector2)> line = [];
        for (int z = 0; z < cells.Height; z++)
            for (int x = 0; x < cells.Width; x++)
            {
                // Soft walls follow an outline and not the cells, so the floor must run on into
                // cells beside open ones.
                if (!(style.IsSoft ? CellMap.IsNear(x, z, cells.IsOpen) : cells.IsOpen(x, z)))
                    continue;
                bool isFarIn = IsFarIn(cells, x, z);
                bool isNearPit = CellMap.IsNear(x, z, cells.IsPit);
                var middle = new Vector2(cells.Middle(x, z).X, cells.Middle(x, z).Z);
                foreach (var corner in (ReadOnlySpan<Vector2>)[new(-SIZE / 2), new(-SIZE / 2, 0), new(0, -SIZE / 2), default])
                    AddSquare(middle + corner, SIZE / 2);

                // Small only along the pits.
                void AddSquare(Vector2 corner, float side)
                {
                    // Divided once at most: half a cell becomes quarters, which are no longer
                    // larger than SIZE / 4.
                    if (isNearPit && side > SIZE / 4 && pits.Outline.Crosses(corner, side))
                    {
                        foreach (var part in (ReadOnlySpan<Vector2>)[default, new(0, side / 2), new(side / 2, 0), new(side / 2)])
                            AddSquare(corner + part, side / 2);
                        return;
                    }
                    pits.Outline.Cut(corner, side, inside, outside, line);
                    pits.AddGround(builder, x, z, inside);
                    pits.AddLip(builder, line);
                    // PitMesh builds a shaft here, so the floor stays open. In the cell of a soft
                    // pit the outline may still leave some floor.
                    if (cells.IsPit(x, z) && !style.HasSoft(style.PitOf(cells[x, z])))
                        return;
                    int ground = BaseOf(cells, style, x, z);
                    // From the top down: what lies below is not drawn then.
                    for (int layer = style.Floors.Length - 1; layer > 0; layer--)
                        if (style.Floors[layer].Spread is { } spread && (spread > 0 || ground == 0))
                        {
                            AddPiece(outside, layer, p => new(Share(cells, style, layer, p), spread, 1));
                            // Where a floor covers all, Share adds the same weights to both its
                            // sums, so the quotient is exactly 1. Without corners this holds as
                            // well, and nothing is left to add.
                            if (spread == 0 && outside.TrueForAll(p => Share(cells, style, layer, p) == 1))
                                return;         // it has no gaps there
                        }
                    // The base carries the share of the first creeping floor, with 0 instead of 1
                    // at the end to tell it from a layer.
                    AddPiece(outside, ground, p => creeping < 0 ? default : new(Share(cells, style, creeping, p), style.Floors[creeping].Spread!.Value, 0));
                }

                void AddPiece(List<Vector2> corners, int floor, Func<Vector2, Vector3> layer)
                {
                    // Near walls a creeping floor is kept even where its share is 0; a ragged one
                    // is dropped.
                    if (corners.Count < 3 || floor > 0 && style.Floors[floor].Spread is { } spread && (isFarIn || spread == 0) && corners.TrueForAll(p => layer(p).X == 0))
                        return;
                    foreach (var p in corners)
                        builder.Corner(new(p.X, floor * THICK, p.Y), Vector3.UnitY, style.Floors[floor], Open(p), layer(p));
                    if (inside.Count == 0)
                        builder.CloseSlab();
                    else
                        builder.Close(corners.Count);
                }

                float Open(Vector2 p)
                {
                    // The place within the cell, from 0 to 1: its middle gives 0.5.
                    float open = LevelMesh.Open(cells, x, z, p.X / SIZE + cells.OriginX + 0.5f - x, p.Y / SIZE + cells.OriginZ + 0.5f - z);
                    return style.IsSoft ? MathF.Max(open, DARKEST) : open;
                }
            }
    }

    /// <summary>Nothing creeps so far from the walls; beyond the cells there may be some.</summary>
    private static bool IsFarIn(CellMap cells, int x, int z)
    {
        const int REACH = 2;
        for (int j = -REACH; j <= REACH; j++)
            for (int i = -REACH; i <= REACH; i++)
                if (!cells.IsOpen(x + i, z + j))
                    return false;
        return true;
    }

    /// <summary>What lies below all that spreads.</summary>
    private static int BaseOf(CellMap cells, LevelStyle style, int x, int z) =>
        cells.IsFloor(x, z) && cells[x, z].Kind != CellKind.Bridge && style.Floors[cells[x, z].Finish].Spread == null ? cells[x, z].Finish : 0;

    /// <summary>How much of the ground round a place a floor and those over it have: 0 to 1. What only ends raggedly runs on below walls, and up to floors that lie straight.</summary>
    private static float Share(CellMap cells, LevelStyle style, int floor, Vector2 p)
    {
        // Middles of cells lie at whole numbers, and the four round the place are weighed by
        // nearness. At u = 3.25 and a whole v, cell 3 weighs 0.75 and cell 4 weighs 0.25.
        float u = p.X / SIZE + cells.OriginX, v = p.Y / SIZE + cells.OriginZ, sum = 0, known = 0;
        int x = (int)MathF.Floor(u), z = (int)MathF.Floor(v);
        for (int j = 0; j <= 1; j++)
            for (int i = 0; i <= 1; i++)
            {
                var cell = cells[x + i, z + j];
                bool isFloor = cell.Kind is CellKind.Floor or CellKind.Pillar, isStraight = isFloor && cell.Finish > 0 && style.Floors[cell.Finish].Spread == null;
                // Left out of both sums, so that a ragged floor keeps its full share: beside a
                // wall that weighs 0.25 it has 0.75 / 0.75 = 1, a creeping one only 0.75.
                if (style.Floors[floor].Spread == 0 && (!isFloor || isStraight))
                    continue;
                float weight = (i == 0 ? 1 - u + x : u - x) * (j == 0 ? 1 - v + z : v - z);
                known += weight;
                // Higher floors count too, so that a lower one runs on below their edges.
                sum += isFloor && !isStraight && cell.Finish >= floor ? weight : 0;
            }
        // With no cell counted the share is 0, which avoids a division by 0.
        return known < 1e-4f ? 0 : sum / known;
    }
}
