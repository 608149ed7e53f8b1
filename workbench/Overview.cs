/*
 * Adds a camera above the level that looks straight down, high enough to take in the floors of all
 * parts or of the one named. The level must already stand, since the bounds come from its floor
 * colliders.
 */
namespace Drossen.Workbench;

/// <summary>Looks straight down on all level parts there are, or on one and what joins it.</summary>
internal static class Overview
{
    internal static Camera Look(string? part = null)
    {
        var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var floor in Scenes.All<LevelPartFloor>().Where(floor => part == null || floor.Object.Root.Name == part))
            foreach (var collider in floor.Object.All<Collider>())
                (min, max) = (Vector3.Min(min, collider.Bounds.Min), Vector3.Max(max, collider.Bounds.Max));
        var size = max - min;
        var o = new SceneObject("Overview");
        var camera = o.Add<Camera>();
        const float ANGLE = 20;
        // Half the larger extent over the tangent of half the angle: a square of 100 needs about
        // 284, then a margin. A single part gets more of it, to show its neighbours.
        float height = Math.Max(size.Z, size.X / camera.Aspect) / 2 / MathF.Tan(ANGLE / 2 * MathF.PI / 180) * (part == null ? 1.04f : 1.3f);
        (camera.FieldOfView, camera.Far, camera.Order) = (ANGLE, height + 100, 100);
        o.Transform.Position = ((min + max) / 2) with { Y = height + 7 };
        o.Transform.Angles = new(90, 0, 0);
        o.Add<Atmosphere>().Fog = 0;
        var effects = o.Add<ScreenEffects>();
        effects.Film.Enabled = effects.Bloom.Enabled = true;
        return camera;
    }
}
