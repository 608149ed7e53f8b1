namespace Engine;

/// <summary>A model as its text describes it, ready to be meshed.</summary>
internal sealed class Recipe
{
    internal readonly List<Bone> Bones = [new("root", -1, default)];
    internal readonly List<Shape> Shapes = [];
    /// <summary>Of materials that the game may change.</summary>
    internal int Slots => Shapes.Count == 0 ? 1 : Shapes.Max(shape => shape.Slot) + 1;
    /// <summary>Edge of the grid on which soft parts are meshed.</summary>
    internal float Cell = 0.2f;
    /// <summary>Roughness of soft parts: height and how many to a unit.</summary>
    internal float Rough, RoughScale = 3;
    /// <summary>How far the colour varies from place to place.</summary>
    internal float Mottle = 0.12f;
    /// <summary>Where a pose holds each bone for good: bodies on the floor.</summary>
    internal Matrix4x4[]? Frozen;
    /// <summary>Itself, or some of what it uses.</summary>
    internal bool ShowsBodies;

    /// <summary>As its mesh will have them.</summary>
    internal Pattern[] Patterns => [.. Shapes.Select(shape => shape.Surface.Pattern).Distinct()];

    internal int BoneNumber(string name) => Bones.FindIndex(b => b.Name == name);

    internal Bounds Bounds
    {
        get
        {
            Vector3 min = new(1e9f), max = new(-1e9f);
            foreach (var shape in Shapes)
                if (shape.Role is Role.Soft or Role.Hard)
                {
                    var (low, high) = Frozen == null ? shape.Extent : shape.RoundExtent(Frozen[shape.Bone]);
                    min = Vector3.Min(min, low);
                    max = Vector3.Max(max, high);
                }
            return min.X > max.X ? new(default, default) : new(min, max);
        }
    }
}
