namespace Drossen;

/// The wall at the lower edge of a room hides what stands at its foot, and parts lie any way round: what the player looks for steps out from under it.
internal static class NearWall
{
    private const float HIDDEN = 3.6f, STEP = 1.6f, ROOM = 5, HEIGHT = 1;

    internal static void StepOut(SceneObject misc)
    {
        int solid = Layers.Mask("Environment");
        foreach (var thing in misc.AllBelow<AbstractInteractable>())
        {
            if (thing is not (AbstractLootable or PickableItem))
                continue;
            var place = thing.Transform.Position with { Y = HEIGHT };
            if (!Physics.Ray(place, -Vector3.UnitZ, HIDDEN, solid, out var wall) || Physics.Ray(place, Vector3.UnitZ, ROOM, solid, out _))
                continue;
            thing.Transform.Position += new Vector3(0, 0, STEP);
            if (thing is Crate && thing.Object.Get<BoxCollider>() is { } crate)
                FillBehind(misc, crate.Bounds, wall.Point.Z);
        }
    }

    /// Or a volunteer gets stuck between a crate and the wall.
    private static void FillBehind(SceneObject misc, Bounds crate, float wall)
    {
        var o = misc.AddChild("BehindCrate");
        o.Layer = Layers.Number("Environment");
        o.Transform.Position = new((crate.Min.X + crate.Max.X) / 2, 0, (wall + crate.Min.Z) / 2);
        o.Transform.Angles = default;
        var box = o.Add<BoxCollider>();
        (box.Center, box.Size) = (new(0, crate.Max.Y / 2, 0), new(crate.Size.X, crate.Max.Y, crate.Min.Z - wall));
    }
}
