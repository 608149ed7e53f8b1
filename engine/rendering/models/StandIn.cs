namespace Engine;

/// What is shown for a recipe that is missing or bad: a glaring block that nobody overlooks.
internal static class StandIn
{
    internal static Recipe Recipe
    {
        get
        {
            var recipe = new Recipe { Mottle = 0 };
            recipe.Shapes.Add(new Shape
            {
                Form = Form.Box, Role = Role.Hard, At = new(0, 1.5f, 0), Size = new(1, 1.5f, 1), Radius = 0.1f, Surface = new(new(1, 0, 1), 0.6f, 0),
            }.Settle());
            return recipe;
        }
    }
}
