namespace Engine;

/// <summary>What is shown where a model should be.</summary>
internal static class StandIn
{
    /// <summary>For a recipe that is missing or bad: glaring, so that nobody overlooks it.</summary>
    internal static Recipe Glaring => Box(new(0, 1.5f, 0), new(1, 1.5f, 1), new(new(1, 0, 1), 0.6f, 0));

    private static readonly Mesh _cube = Modeller.Make(Box(Vector3.Zero, Vector3.One, new(Vector3.One, 0, 0.2f)), Detail.Cheap);

    /// <summary>As large as the model and of its colour, for the moment until that is made.</summary>
    internal static Mesh Block(Recipe recipe)
    {
        var color = Vector3.Zero;
        foreach (var shape in recipe.Shapes)
            color += shape.Surface.Color / recipe.Shapes.Count;
        uint painted = Vertex.Pack(color.X, color.Y, color.Z, 1);
        var (middle, half) = (recipe.Bounds.Center, recipe.Bounds.Size * 0.4f);
        return new(Array.ConvertAll(_cube.Vertices, corner => corner with { Position = middle + corner.Position * half, Color = painted }), _cube.Indices, _cube.Parts);
    }

    private static Recipe Box(Vector3 middle, Vector3 half, Surface surface)
    {
        var recipe = new Recipe { Mottle = 0 };
        recipe.Shapes.Add(new Shape { Form = Form.Box, Role = Role.Hard, At = middle, Size = half, Surface = surface }.Settle());
        return recipe;
    }
}
