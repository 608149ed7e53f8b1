namespace Engine;

/// What is shown where a model should be.
internal static class StandIn
{
    /// For a recipe that is missing or bad: glaring, so that nobody overlooks it.
    internal static Recipe Glaring => Box(new(0, 1.5f, 0), new(1, 1.5f, 1), new(new(1, 0, 1), 0.6f, 0));

    /// As large as the model and of its colour, for the moment until that is made.
    internal static Recipe Block(Recipe recipe)
    {
        var color = recipe.Shapes.Aggregate(Vector3.Zero, (sum, shape) => sum + shape.Surface.Color) / Math.Max(1, recipe.Shapes.Count);
        return Box(recipe.Bounds.Center, recipe.Bounds.Size * 0.4f, new(color, 0, 0.2f));
    }

    private static Recipe Box(Vector3 middle, Vector3 half, Surface surface)
    {
        var recipe = new Recipe { Mottle = 0 };
        recipe.Shapes.Add(new Shape { Form = Form.Box, Role = Role.Hard, At = middle, Size = half, Surface = surface }.Settle());
        return recipe;
    }
}
