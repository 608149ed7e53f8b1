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
            if (Physics.Ray(place, -Vector3.UnitZ, HIDDEN, solid, out _) && !Physics.Ray(place, Vector3.UnitZ, ROOM, solid, out _))
                thing.Transform.Position += new Vector3(0, 0, STEP);
        }
    }
}
