namespace Drossen;

/// <summary>The camera can't see the wall at the lower edge of a room, and parts are rotated, so any wall can be that one. Important objects at its foot are moved out, and switches on it are laid on its upper edge.</summary>
internal static class NearWall
{
    private const float HIDDEN = 3.6f, STEP = 1.6f, ROOM = 5, HEIGHT = 1, ABOVE_FURNITURE = 8;

    internal static void StepOut(SceneObject misc)
    {
        foreach (var thing in misc.AllBelow<AbstractInteractable>())
            if (thing is AbstractLootable or PickableItem)
                StepOut(misc, thing);
            else if (thing is BaseSwitch && HangsOnNearWall(thing.Transform))
                LayOnEdge(thing);
    }

    /// <summary>Whether an object that looks in this direction hangs on that wall.</summary>
    internal static bool Holds(Vector3 look) => look.Z > 0.9f;

    internal static float Edge(SceneObject o) => o.Root.GetBelow<LevelShape>()!.Style.WallHeight;

    private static int Solid => Layers.Mask("Environment");

    private static void StepOut(SceneObject misc, AbstractInteractable thing)
    {
        var place = thing.Transform.Position with { Y = HEIGHT };
        if (!Physics.Ray(place, -Vector3.UnitZ, HIDDEN, Solid, out var wall) || Physics.Ray(place, Vector3.UnitZ, ROOM, Solid, out _))
            return;
        thing.Transform.Position += new Vector3(0, 0, STEP);
        if (thing is Crate && thing.Object.Get<BoxCollider>() is { } crate)
            FillBehind(misc, crate.Bounds, wall.Point.Z);
    }

    /// <summary>Closes the gap between a moved crate and the wall, in which the player could get stuck.</summary>
    private static void FillBehind(SceneObject misc, Bounds crate, float wall)
    {
        var o = misc.AddChild("BehindCrate");
        o.Layer = Layers.Number("Environment");
        o.Transform.Position = new((crate.Min.X + crate.Max.X) / 2, 0, (wall + crate.Min.Z) / 2);
        o.Transform.Angles = default;
        var box = o.Add<BoxCollider>();
        (box.Center, box.Size) = (new(0, crate.Max.Y / 2, 0), new(crate.Size.X, crate.Max.Y, crate.Min.Z - wall));
    }

    private static bool HangsOnNearWall(Transform thing) =>
        Holds(thing.Forward) && Physics.Ray(thing.ToWorld(new(0, HEIGHT, 2)), -Vector3.UnitZ, 3, Solid, out _);

    /// <summary>Lays a switch on the upper edge of the wall, facing up. Its ring stays on the floor.</summary>
    private static void LayOnEdge(AbstractInteractable thing)
    {
        const float HUNG_AT = 3, BEHIND_EDGE = 1.6f;
        var face = thing.Object.AddChild("Face");
        foreach (var part in thing.Object.Children.ToArray())
            if (part.Get<Renderer>() != null && part != thing._circle)      // its light still falls on the floor
                part.SetParent(face, keepWorld: false);
        face.Transform.LocalRotation = Angle.About(Vector3.Normalize(new(0, 1, 1)), 180);
        face.Transform.LocalPosition = new(0, Edge(thing.Object), -HUNG_AT - BEHIND_EDGE);
        if (thing._circle is { } circle)
            circle.Transform.LocalPosition += new Vector3(0, 0, HIDDEN);
    }

    /// <summary>Moves painted words out from under that wall, after they have been turned, as far as there is room.</summary>
    internal static void StepOut(UprightText words)
    {
        var text = words._words;
        float half = text.Size * text.Text.Split('\n').Length / 2, reach = HIDDEN + half, front = reach, back = reach + ROOM;
        for (int end = -1; end <= 1; end++)
        {
            var place = words.Transform.Position with { Y = ABOVE_FURNITURE } + new Vector3(end * text.Width / 2, 0, 0);
            if (Physics.Ray(place, -Vector3.UnitZ, front, Solid, out var near))
                front = near.Distance;
            if (Physics.Ray(place, Vector3.UnitZ, back, Solid, out var far))
                back = far.Distance;
        }
        if (back > ROOM)
            words.Transform.Position += new Vector3(0, 0, Math.Clamp(back - half - 1, 0, reach - front));
    }
}
