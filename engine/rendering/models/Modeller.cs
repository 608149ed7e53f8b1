using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>How detailed a mesh is. `Shadow` leaves out small parts; `Grown`, for plants in great numbers, leaves out sides that are never seen from above.</summary>
internal enum Detail { Whole, Cheap, Grown, Shadow }

/// <summary>Makes the mesh of a recipe: soft parts as one skin, hard ones as polygons. The cheap kinds have polygons only.</summary>
internal sealed class Modeller
{
    /// <summary>How far light is blocked by what stands near.</summary>
    private const float SHADOW_REACH = 0.8f;
    private const int SHADOW_STEPS = 5;
    /// <summary>From the middle of a part to its end.</summary>
    private const float LEAST_IN_SHADOW = 0.6f;
    /// <summary>Narrower sides of what has grown are left out: a block of the picture is as large, and without a graphics card each of them costs as much as sixteen.</summary>
    private const float LEAST_GROWN = 0.12f;

    private readonly Recipe _recipe;
    private readonly Detail _detail;
    private readonly bool _standsOnFloor;
    private readonly float _least;
    private readonly Shape[] _solid;
    private readonly List<Vertex> _vertices = [];
    private readonly List<int>[] _slots;

    private Modeller(Recipe recipe, Detail detail)
    {
        _recipe = recipe;
        _detail = detail;
        _solid = [.. recipe.Shapes.Where(s => s.Role is Role.Soft or Role.Hard)];
        _slots = [.. Enumerable.Range(0, recipe.Slots).Select(_ => new List<int>())];
        _least = detail == Detail.Shadow ? MathF.Min(LEAST_IN_SHADOW, recipe.Bounds.Size.Length() / 10) : 0;
        _standsOnFloor = recipe.Bounds.Min.Y is > -0.3f and < 0.3f;
    }

    internal static Mesh Make(Recipe recipe, Detail detail)
    {
        var modeller = new Modeller(recipe, detail);
        if (detail == Detail.Whole && recipe.Shapes.Any(s => s.Role == Role.Soft))
            modeller.AddSkin();
        modeller.AddSolids();
        return modeller.Finish();
    }

    private void AddSkin()
    {
        var skin = new Skin(_recipe);
        skin.Make();
        var indices = _slots[0];
        Span<float> weights = stackalloc float[_recipe.Bones.Count];
        List<Shape> near = [];
        int last = -1;
        foreach (var (point, normal, block) in skin.Points)
        {
            if (block != last)
            {
                FindNear(skin.Center(block), skin.BlockReach + SHADOW_REACH, near);
                last = block;
            }
            var surface = skin.SurfaceAt(point, block);
            _vertices.Add(Vertex(point, normal, Painted(surface, point, 0), near, skin.BonesAt(point, block, weights)));
        }
        indices.AddRange(skin.Indices);
    }

    private void AddSolids()
    {
        var solids = new Solids(_detail);
        List<Shape> near = [];
        List<int> numbers = [];
        foreach (int place in Order())
        {
            var shape = _recipe.Shapes[place];
            if (shape.Role != Role.Hard && (_detail == Detail.Whole || shape.Role != Role.Soft) || shape.Reach < _least)
                continue;
            FindNear(shape.Center, shape.Reach + SHADOW_REACH, near);
            solids.Make(shape);
            numbers.Clear();
            foreach (var _ in solids.Points)
                numbers.Add(-1);
            foreach (var (a, b, c) in solids.Triangles)
            {
                Vector3 p = shape.ToModel(solids.Points[a].Point), q = shape.ToModel(solids.Points[b].Point), r = shape.ToModel(solids.Points[c].Point);
                if (IsHidden(shape, near, p, q, r) || _detail == Detail.Grown && shape.Surface.Glow == 0 && IsNeverSeen(p, q, r))
                    continue;
                foreach (int corner in (ReadOnlySpan<int>)[a, b, c])
                {
                    if (numbers[corner] < 0)
                    {
                        numbers[corner] = _vertices.Count;
                        var (point, normal) = solids.Points[corner];
                        point = shape.ToModel(point);
                        _vertices.Add(Vertex(point, shape.DirectionToModel(normal), Painted(shape.Surface, point, place), near, (uint)shape.Bone | 255u << 16));
                    }
                    _slots[shape.Slot].Add(numbers[corner]);
                }
            }
        }
    }

    /// <summary>Of what has grown the highest part comes first: what lies below it is not lit then.</summary>
    private IEnumerable<int> Order()
    {
        var places = Enumerable.Range(0, _recipe.Shapes.Count);
        return _detail == Detail.Grown ? places.OrderByDescending(place => _recipe.Shapes[place].Center.Y) : places;
    }

    /// <summary>A triangle counts as hidden only inside one and the same other solid: a gap might show between two.</summary>
    private static bool IsHidden(Shape own, List<Shape> near, Vector3 a, Vector3 b, Vector3 c)
    {
        const float DEEP = -0.02f;
        foreach (var other in near)
            if (!ReferenceEquals(other, own) && other.Form != Form.Tor && other.Distance(a) < DEEP && other.Distance(b) < DEEP && other.Distance(c) < DEEP)
                return true;
        return false;
    }

    /// <summary>Whether a triangle is never seen from above: it faces the ground, or is very narrow.</summary>
    private static bool IsNeverSeen(Vector3 a, Vector3 b, Vector3 c)
    {
        var across = Vector3.Cross(b - a, c - a);
        float longest = MathF.Max((b - a).Length(), MathF.Max((c - b).Length(), (a - c).Length()));
        return across.Y < (across.Length() / longest < LEAST_GROWN ? 0.5f : -0.3f) * across.Length();
    }

    private void FindNear(Vector3 center, float reach, List<Shape> near)
    {
        near.Clear();
        foreach (var shape in _solid)
            if ((shape.Center - center).LengthSquared() < (shape.Reach + reach) * (shape.Reach + reach))
                near.Add(shape);
    }

    /// <summary>Paint covers what stands before it in the recipe; the soft skin always.</summary>
    private Surface Painted(Surface surface, Vector3 point, int place)
    {
        for (int i = place; i < _recipe.Shapes.Count; i++)
            if (_recipe.Shapes[i].Role == Role.Paint && _recipe.Shapes[i].Distance(point) < 0)
                surface = _recipe.Shapes[i].Surface;
        return surface;
    }

    private Vertex Vertex(Vector3 point, Vector3 normal, Surface surface, List<Shape> near, uint bones)
    {
        var color = surface.Color * (1 - _recipe.Mottle + 2 * _recipe.Mottle * Grain.At(point * 2.3f + new Vector3(7)));
        return new()
        {
            Position = point, Normal = normal, Color = Engine.Vertex.Pack(color.X, color.Y, color.Z, Openness(point, normal, near)),
            Surface = Engine.Vertex.Pack(surface.Glow, surface.Gloss, (int)surface.Pattern / 255f, 0), Bones = bones,
        };
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private float Openness(Vector3 point, Vector3 normal, List<Shape> near)
    {
        float open = 1;
        for (int i = 1; i <= SHADOW_STEPS; i++)
        {
            float step = i * SHADOW_REACH / SHADOW_STEPS, free = step;
            var p = point + normal * step;
            if (_standsOnFloor)
                free = MathF.Min(free, p.Y);
            foreach (var shape in near)
                free = MathF.Min(free, shape.Distance(p));
            open -= (step - free) * 0.9f / i;
        }
        return Math.Clamp(open, 0.12f, 1);
    }

    private Mesh Finish()
    {
        List<int> indices = [];
        List<MeshPart> parts = [];
        foreach (var slot in _slots)
        {
            parts.Add(new(indices.Count, slot.Count));
            indices.AddRange(slot);
        }
        var vertices = _vertices.ToArray();
        if (_recipe.Frozen != null)
            Freeze(vertices, _recipe.Frozen);
        return new(vertices, [.. indices], [.. parts]);
    }

    private static void Freeze(Vertex[] vertices, Matrix4x4[] bones)
    {
        foreach (ref var vertex in vertices.AsSpan())
        {
            var moved = Matrix4x4.Lerp(bones[vertex.Bones >> 8 & 255], bones[vertex.Bones & 255], (vertex.Bones >> 16 & 255) / 255f);
            vertex.Position = Vector3.Transform(vertex.Position, moved);
            vertex.Normal = Vector3.Normalize(Vector3.TransformNormal(vertex.Normal, moved));
            vertex.Bones = 255 << 16;
        }
    }
}
