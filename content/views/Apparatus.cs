namespace Drossen.Content;

/// A machine behind the glass of a view. Its parts stand where the canvas has its labels, so that the pointer meets them.
internal static class Apparatus
{
    /// From so far away hardly anything is foreshortened.
    private const float DISTANCE = 40, FIELD_OF_VIEW = 20;
    /// Of the world, in a canvas pixel.
    internal static readonly float DOT = 2 * DISTANCE * MathF.Tan(FIELD_OF_VIEW / 2 * MathF.PI / 180) / Canvas.ScreenHeight;

    internal static SceneObject Add(SceneObject view)
    {
        var models = Terminal.Add<ModelView>(view, "Machine", Corner.Center, 0, 0);
        (models.Stretch, models.FieldOfView, models.Blocks) = (Vector2.One, FIELD_OF_VIEW, 640);
        models.Object.AddLight(new(-9, 11, 22), "#FFE6C4", 9, 50);
        return models.Object;
    }

    /// <param name="x">In canvas pixels from the middle.</param>
    /// <param name="ahead">Of the machine's front, in units of the world.</param>
    internal static SceneObject AddPart(SceneObject machine, string model, float x, float y, float ahead = 0)
    {
        var part = machine.AddAt(model, new(x * DOT, y * DOT, DISTANCE - ahead));
        part.Transform.LocalAngles = new(0, 180, 0);        // models look ahead, and this one at the player
        part.Add<Renderer>().Model = model;
        return part;
    }
}
