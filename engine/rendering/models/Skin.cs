/*
 * Samples a blended signed distance on a regular grid and turns it into a net of triangles where
 * the sign changes. The constructor only measures the box and allocates; Make must run before
 * Points and Indices hold anything and before SurfaceAt or BonesAt can be asked. Make fills the
 * grid block by block, puts one point in each cell the surface crosses, then joins the points of
 * the four cells round each crossed grid edge. The shape lists stored for the blocks serve the
 * later steps too, which is why a point carries its block number.
 */
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>The surface of all soft parts melted together, as a net of small squares.</summary>
internal sealed class Skin
{
    /// <summary>Cells along the edge of a block; what is near is looked up once for each block.</summary>
    private const int BLOCK = 4;
    /// <summary>An ellipsoid's distance may be off by this factor.</summary>
    private const float SAFETY = 1.35f;

    private readonly Recipe _recipe;
    private readonly float _cell;
    private readonly Vector3 _low;
    /// <summary>
    /// Counts of grid samples along each axis, then of blocks along x and y. Sample and block
    /// numbers both run along x first, then y, then z.
    /// </summary>
    private readonly int _nx, _ny, _nz, _bx, _by;
    private readonly float[] _field;
    /// <summary>
    /// Soft and cut shapes close to each block, in recipe order. Stays null for a block far from
    /// the surface unless Settle needs it.
    /// </summary>
    private readonly Shape[]?[] _near;

    internal readonly List<(Vector3 Point, Vector3 Normal, int Block)> Points = [];
    internal readonly List<int> Indices = [];

    internal Skin(Recipe recipe)
    {
        _recipe = recipe;
        _cell = recipe.Cell;
        Vector3 low = new(1e9f), high = new(-1e9f);
        foreach (var shape in recipe.Shapes)
            if (shape.Role == Role.Soft)
            {
                // One blend swells the surface by at most a quarter of Blend, so 0.3 leaves room
                // for it; the extra cell helps to keep the surface off the grid's outer layer,
                // where AddSquares does not start.
                var margin = new Vector3(shape.Blend * 0.3f + recipe.Rough * 1.6f + _cell);
                low = Vector3.Min(low, shape.Extent.Min - margin);
                high = Vector3.Max(high, shape.Extent.Max + margin);
            }
        _low = low;
        // The cast drops the fraction, so three more samples reach past the high side: 10.4 cells
        // give 13 samples, the last at 12.
        var size = (high - low) / _cell;
        (_nx, _ny, _nz) = ((int)size.X + 3, (int)size.Y + 3, (int)size.Z + 3);
        (_bx, _by) = (Blocks(_nx), Blocks(_ny));
        _field = new float[_nx * _ny * _nz];
        _near = new Shape[_bx * _by * Blocks(_nz)][];
    }

    private static int Blocks(int cells) => (cells + BLOCK - 1) / BLOCK;

    /// <summary>From the middle of a block to its corner, and a cell more.</summary>
    internal float BlockReach => _cell * (BLOCK * 0.5f + 1) * 1.74f;

    /// <summary>
    /// Takes the block number apart: with 3 blocks along x and 2 along y, block 10 is the second
    /// along each axis.
    /// </summary>
    internal Vector3 Center(int block) => _low + new Vector3(block % _bx + 0.5f, block / _bx % _by + 0.5f, block / (_bx * _by) + 0.5f) * (BLOCK * _cell);

    internal void Make()
    {
        List<Shape> near = [];
        for (int block = 0; block < _near.Length; block++)
            FillBlock(block, near);
        var numbers = AddPoints();
        AddSquares(numbers);
    }

    private void FillBlock(int block, List<Shape> near)
    {
        var center = Center(block);
        // Past this limit a block counts as free of the surface: its reach, stretched for inexact
        // distances, plus room for roughness.
        float reach = BlockReach, farthest = reach * SAFETY + _recipe.Rough * 3;
        near.Clear();
        bool isSoft = false;
        // The sphere test comes first as it is cheaper than Distance. Blend widens the limit,
        // since a shape begins to pull at the surface from that far. Recipe order must be kept,
        // for the blending depends on it.
        foreach (var shape in _recipe.Shapes)
            if (shape.Role is Role.Soft or Role.Cut && (shape.Center - center).Length() - shape.Reach < farthest + shape.Blend && shape.Distance(center) < farthest + shape.Blend)
            {
                near.Add(shape);
                isSoft |= shape.Role == Role.Soft;
            }
        // A block with cuts alone holds nothing solid, so it gets 1, which is outside.
        float middle = isSoft ? Distance(center, near) : 1;
        // A far block is filled with the value at its middle, which saves sampling its 64 points.
        bool isFar = !isSoft || MathF.Abs(middle) > farthest;
        if (!isFar)
            _near[block] = [.. near];
        int x0 = block % _bx * BLOCK, y0 = block / _bx % _by * BLOCK, z0 = block / (_bx * _by) * BLOCK;
        for (int z = z0; z < Math.Min(_nz, z0 + BLOCK); z++)
            for (int y = y0; y < Math.Min(_ny, y0 + BLOCK); y++)
                for (int x = x0; x < Math.Min(_nx, x0 + BLOCK); x++)
                    _field[x + _nx * (y + _ny * z)] = isFar ? middle : Rough(_low + new Vector3(x, y, z) * _cell, _near[block]!);
    }

    /// <summary>
    /// Folds the shapes in order: a soft one joins by a smooth minimum, a cut is taken out by a
    /// smooth maximum with its negated distance, so a cut works only on what came before it. With
    /// Blend 0.2 and two equal distances h is 1 and the surface swells by 0.05. Blend is a divisor
    /// and must be above zero.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static float Distance(Vector3 p, ReadOnlySpan<Shape> near)
    {
        float d = 1e3f;
        foreach (var shape in near)
        {
            float other = shape.Distance(p), k = shape.Blend;
            if (shape.Role == Role.Soft)
            {
                float h = MathF.Max(k - MathF.Abs(d - other), 0) / k;
                d = MathF.Min(d, other) - h * h * k * 0.25f;
            }
            else
            {
                float h = MathF.Max(k - MathF.Abs(d + other), 0) / k;
                d = MathF.Max(d, -other) + h * h * k * 0.25f;
            }
        }
        return d;
    }

    private static float Distance(Vector3 p, List<Shape> near) => Distance(p, System.Runtime.InteropServices.CollectionsMarshal.AsSpan(near));

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private float Rough(Vector3 p, Shape[] near)
    {
        float d = Distance(p, near), rough = _recipe.Rough;
        // Grain is looked up only near the surface, to save work farther off; the second, finer
        // layer has half the strength.
        if (rough > 0 && MathF.Abs(d) < rough * 3 + 0.3f)
            d += rough * (Grain.At(p * _recipe.RoughScale) * 2 - 1 + 0.5f * (Grain.At(p * _recipe.RoughScale * 2.1f) * 2 - 1));
        return d;
    }

    /// <summary>
    /// Takes four samples at the corners of a tetrahedron, where central differences would need
    /// six. The four directions add up to zero, so what the samples have in common cancels. Where
    /// no slope is left, the Y axis stands in, as a zero vector cannot be normalized.
    /// </summary>
    private Vector3 Slope(Vector3 p, float e, Shape[] near)
    {
        Vector3 a = new(1, -1, -1), b = new(-1, -1, 1), c = new(-1, 1, -1), d = new(1, 1, 1);
        var slope = a * Rough(p + a * e, near) + b * Rough(p + b * e, near) + c * Rough(p + c * e, near) + d * Rough(p + d * e, near);
        return slope.LengthSquared() < 1e-12f ? Vector3.UnitY : Vector3.Normalize(slope);
    }

    /// <summary>One point in each cell that the surface passes, pulled onto it.</summary>
    private int[] AddPoints()
    {
        var numbers = new int[_field.Length];
        Array.Fill(numbers, -1);
        for (int z = 0; z < _nz - 1; z++)
            for (int y = 0; y < _ny - 1; y++)
                for (int x = 0; x < _nx - 1; x++)
                {
                    // Bit 0 of a corner number is a step along x, bit 1 along y, bit 2 along z.
                    // The mask has a bit for each corner below zero; 0 and 255 mean that all eight
                    // agree and no surface passes.
                    int cell = x + _nx * (y + _ny * z), inside = 0;
                    for (int corner = 0; corner < 8; corner++)
                        if (Field(cell, corner) < 0)
                            inside |= 1 << corner;
                    if (inside is 0 or 255)
                        continue;
                    numbers[cell] = Points.Count;
                    int block = x / BLOCK + _bx * (y / BLOCK + _by * (z / BLOCK));
                    Points.Add(Settle(_low + (new Vector3(x, y, z) + Crossing(cell, inside)) * _cell, block));
                }
        return numbers;
    }

    private float Field(int cell, int corner) => _field[cell + (corner & 1) + _nx * ((corner >> 1 & 1) + _ny * (corner >> 2))];

    /// <summary>The mean of the places where the surface cuts the edges of a cell.</summary>
    private Vector3 Crossing(int cell, int inside)
    {
        var sum = Vector3.Zero;
        int count = 0;
        for (int a = 0; a < 8; a++)
            for (int axis = 0; axis < 3; axis++)
            {
                // Setting a bit that is already set gives a again, so each of the twelve edges
                // counts once, from its lower end.
                int b = a | 1 << axis;
                if (a == b || (inside >> a & 1) == (inside >> b & 1))
                    continue;
                float from = Field(cell, a), to = Field(cell, b);
                var p = new Vector3(a & 1, a >> 1 & 1, a >> 2);
                // The signs differ, so the divisor is not zero: -0.1 and 0.3 put the cut a quarter
                // of the way along.
                p[axis] += from / (from - to);
                sum += p;
                count++;
            }
        return sum / count;
    }

    private (Vector3, Vector3, int) Settle(Vector3 p, int block)
    {
        // A cell of a far block can still be crossed, as its upper corners may lie in the next
        // block. The full list is stored, so that SurfaceAt and BonesAt find one for every point's
        // block.
        var near = _near[block] ??= [.. _recipe.Shapes.Where(s => s.Role is Role.Soft or Role.Cut)];
        // Each of the two steps is held to 0.4 of a cell, so that a poor distance cannot throw the
        // point far from its cell and fold the net.
        for (int i = 0; i < 2; i++)
            p -= Slope(p, _cell * 0.3f, near) * Math.Clamp(Rough(p, near), -_cell * 0.4f, _cell * 0.4f);
        return (p, Slope(p, _cell * 0.4f, near), block);
    }

    private void AddSquares(int[] numbers)
    {
        // Each sample looks only forward along the axes, so an edge is met once. Starting at 1
        // leaves room for the cells one step back.
        int sx = 1, sy = _nx, sz = _nx * _ny;
        for (int z = 1; z < _nz - 1; z++)
            for (int y = 1; y < _ny - 1; y++)
                for (int x = 1; x < _nx - 1; x++)
                {
                    int o = x + _nx * (y + _ny * z);
                    bool isInside = _field[o] < 0;
                    if (isInside != _field[o + sx] < 0)
                        Square(numbers[o], numbers[o - sy], numbers[o - sy - sz], numbers[o - sz], isInside);
                    if (isInside != _field[o + sy] < 0)
                        Square(numbers[o], numbers[o - sz], numbers[o - sz - sx], numbers[o - sx], isInside);
                    if (isInside != _field[o + sz] < 0)
                        Square(numbers[o], numbers[o - sx], numbers[o - sx - sy], numbers[o - sy], isInside);
                }
    }

    private void Square(int a, int b, int c, int d, bool isInside)
    {
        if (a < 0 || b < 0 || c < 0 || d < 0)
            return;
        // The order flips with isInside so that the cross product of a triangle's sides points out
        // of the body.
        Indices.AddRange(isInside ? [a, b, c, a, c, d] : [a, d, c, a, c, b]);
    }

    /// <summary>What the parts here are made of, mixed where they meet.</summary>
    internal Surface SurfaceAt(Vector3 p, int block)
    {
        const float SEAM = 0.06f;
        float d = 1e3f;
        var surface = Surface.Plain;
        foreach (var shape in _near[block]!)
        {
            float other = shape.Distance(p);
            if (shape.Role == Role.Soft)
            {
                // The first soft shape meets a d of 1000, so t is 1 and Plain is gone. At equal
                // distances two surfaces mix half and half; a lead of SEAM takes all.
                float t = Math.Clamp(0.5f + 0.5f * (d - other) / SEAM, 0, 1);
                surface = new(Vector3.Lerp(surface.Color, shape.Surface.Color, t), surface.Glow + (shape.Surface.Glow - surface.Glow) * t, surface.Gloss + (shape.Surface.Gloss - surface.Gloss) * t);
                d = MathF.Min(d, other);
            }
            else
            {
                // A cut's surface is not mixed: it takes over wherever its wall bounds the body,
                // with 0.03 to spare.
                if (-other > d - 0.03f)
                    surface = shape.Surface;
                d = MathF.Max(d, -other);
            }
        }
        return surface;
    }

    /// <summary>The two bones whose parts are nearest, as a vertex holds them.</summary>
    internal uint BonesAt(Vector3 p, int block, Span<float> weights)
    {
        const float JOINT = 0.09f;
        weights.Clear();
        // A bone weighs as much as its nearest shape: 1 on the surface, about 0.37 at JOINT away,
        // and no more than at a depth of 0.1. The caller's span needs a place for each Bone number
        // in use.
        foreach (var shape in _near[block]!)
            if (shape.Role == Role.Soft)
                weights[shape.Bone] = MathF.Max(weights[shape.Bone], MathF.Exp(-MathF.Max(shape.Distance(p), -0.1f) / JOINT));
        int first = 0, second = 0;
        for (int i = 1; i < weights.Length; i++)
            if (weights[i] > weights[first])
                (first, second) = (i, first);
            else if (second == first || weights[i] > weights[second])
                second = i;
        float share = weights[first] / (weights[first] + (second == first ? 0 : weights[second]) + 1e-9f);
        // The first bone fills the low byte, the second the next, and the first one's share of 255
        // the third: weights 1 and 0.37 give 186. Bone numbers must stay below 256 to fit.
        return (uint)first | (uint)second << 8 | (uint)(share * 255 + 0.5f) << 16;
    }
}
