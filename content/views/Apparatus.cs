namespace Drossen.Content;

/// <summary>A machine behind the glass of a view. Its parts stand where the canvas has its labels, so that the pointer meets them.</summary>
internal static class Apparatus
{
    /// <summary>From so far away hardly anything is foreshortened.</summary>
    private const float DISTANCE = 40, FIELD_OF_VIEW = 20;
    /// <summary>Of the world, in a canvas pixel.</summary>
    internal static readonly float DOT = 2 * DISTANCE * MathF.Tan(FIELD_OF_VIEW / 2 * MathF.PI / 180) / Canvas.ScreenHeight;

    internal static SceneObject Add(SceneObject view)
    {
        var models = Terminal.Add<ModelView>(view, "Machine", Corner.Center, 0, 0);
        (models.Stretch, models.Size, models.FieldOfView, models.Blocks) = (Vector2.UnitX, new(0, Canvas.ScreenHeight), FIELD_OF_VIEW, 640);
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

    /// <summary>Its marks stand where the needle, which is returned, points for their value. Long ones have a number.</summary>
    internal static SceneObject AddGauge(SceneObject view, SceneObject machine, float x, float y, int from, int to, int step, int longStep, Func<float, float> angleOf)
    {
        const float MARKS = 48;
        AddPart(machine, "GaugeFace", x, y);
        for (int value = from; value <= to; value += step)
        {
            bool isLong = value % longStep == 0;
            AddPart(machine, isLong ? "GaugeTickLong" : "GaugeTick", x, y, 0.3f).Transform.LocalAngles = new(0, 180, angleOf(value));
            var at = Angle.Direction(angleOf(value)) * MARKS;
            if (isLong)
                Terminal.Text(view, "Mark", $"{value}", Corner.Center, x + at.X, y + at.Z, Hue.Night);
        }
        var needle = AddPart(machine, "GaugePin", x, y, 0.4f).AddChild("Needle");
        needle.Add<Renderer>().Model = "GaugeNeedle";
        return needle;
    }

    /// <summary>On the machine's screen; long ones are broken.</summary>
    internal static Label AddNote(SceneObject view, float x, float y, float width, Color color)
    {
        var note = Terminal.Page(view, "Note", Corner.Center, x, y, width, 0);
        (note.Pivot, note.Color) = (Corner.TopLeft, color);
        return note;
    }
}
