namespace Engine;

/// <summary>Where an object of a canvas lies: its own space, with the origin at its pivot, and its rectangle in it.</summary>
internal readonly record struct Frame(Matrix3x2 ToScreen, Rect Area, float Opacity = 1)
{
    internal static Frame Of(SceneObject o)
    {
        if (o.Parent is not { } parent)
            return o.Get<Canvas>() is { } canvas ? canvas.Frame : new(Matrix3x2.Identity, default);
        if (o.Get<Canvas>() is { } own && parent.GetAbove<Canvas>() == null)
            return own.Frame;
        return Of(parent).Below(o, o.Get<Element>());
    }

    /// <summary>Objects without an element only move, turn and scale what hangs below them.</summary>
    internal Frame Below(SceneObject o, Element? element)
    {
        if (element != null)
            return element.Place(this);
        return this with { ToScreen = Turn(o.Transform, default) * ToScreen };
    }

    /// <summary>The upright box round it, in pixels.</summary>
    internal Rect OnScreen
    {
        get
        {
            var a = Vector2.Transform(Area.Min, ToScreen);
            var b = Vector2.Transform(Area.Max, ToScreen);
            var c = Vector2.Transform(new(Area.Min.X, Area.Max.Y), ToScreen);
            var d = Vector2.Transform(new(Area.Max.X, Area.Min.Y), ToScreen);
            return new(Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)));
        }
    }

    internal static Matrix3x2 Turn(Transform transform, Vector2 from)
    {
        var place = transform.LocalPosition;
        var scale = transform.LocalScale;
        var q = transform.LocalRotation;
        float cos = 1, sin = 0;
        if (q.Z != 0)
            (cos, sin) = (1 - 2 * (q.Y * q.Y + q.Z * q.Z), 2 * (q.X * q.Y + q.W * q.Z));
        return new(cos * scale.X, sin * scale.X, -sin * scale.Y, cos * scale.Y, from.X + place.X, from.Y + place.Y);
    }
}
