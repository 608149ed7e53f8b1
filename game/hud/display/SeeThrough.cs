/*
 * Fades a part of the display toward the lowest opacity that the things behind it ask for. A
 * routine looks for them at every CHECK_INTERVAL and leaves its finding in _opacity; OnFrame moves
 * the part there in small steps. The search goes from screen to world for a coarse sphere query,
 * then back to the screen to test each hit against the area.
 */
namespace Drossen;

/// <summary>A part of the display that becomes transparent while an enemy or a usable object is behind it.</summary>
public sealed class SeeThrough : Component
{
    private const float CHECK_INTERVAL = 0.15f, FADE_DURATION = 0.2f, FAINT = 0.25f, BREAST = 3, GIRTH = 2;

    /// <summary>The area that is tested.</summary>
    internal Element _area = null!;
    internal Element _part = null!;
    /// <summary>What is left of it over an enemy.</summary>
    internal float _faint = FAINT;
    private readonly List<Collider> _behind = [];
    private float _opacity = 1;

    protected override void OnEnable() => Run(Change.Every(CHECK_INTERVAL, () => _opacity = FindOpacity()));

    protected override void OnFrame()
    {
        float step = Time.Delta / FADE_DURATION;
        // Limited in both directions to a full range per FADE_DURATION: from 1 to 0.25 takes 0.15
        // seconds.
        _part.Opacity += Math.Clamp(_opacity - _part.Opacity, -step, step);
    }

    private float FindOpacity()
    {
        if (Camera.Main is not { } camera)
            return 1;
        var (min, max) = (_area.Rect.Min, _area.Rect.Max);
        var middle = Below(camera, (min + max) / 2);
        // The sphere reaches past the area's corner, so it also finds things outside the
        // rectangle; the loop below sorts those out.
        Physics.OverlapSphere(middle, Vector3.Distance(middle, Below(camera, max)) + GIRTH, Layers.Mask("Enemies", "Interactables"), _behind);
        var girth = new Vector2(Vector2.Distance(At(camera, middle), At(camera, middle + GIRTH * Vector3.UnitX)));
        var covered = new Rect(min - girth, max + girth);
        float least = 1;
        foreach (var collider in _behind)
            if (covered.Contains(At(camera, collider.Transform.Position with { Y = BREAST })))
                least = MathF.Min(least, OpacityOver(collider));
        return least;
    }

    /// <summary>
    /// Dead enemies, emptied lootables and items already read leave the part opaque.
    /// </summary>
    private float OpacityOver(Collider thing) =>
        thing.GetAbove<AbstractEnemy>() is { Life: > 0 } ? _faint
        : thing.GetAbove<AbstractLootable>() is { Empty: false } || thing.GetAbove<PickableItem>() is { IsRead: false } ? FAINT
        : 1;

    private static Vector2 At(Camera camera, Vector3 place)
    {
        var at = camera.ToScreen(place);
        return new(at.X, at.Y);
    }

    /// <summary>The point on the floor below a pixel of the screen.</summary>
    private static Vector3 Below(Camera camera, Vector2 pixel)
    {
        var ray = camera.Ray(pixel);
        // Meets the plane at height BREAST: from height 13 with a Direction.Y of -0.5, (3 - 13) /
        // -0.5 gives 20 along the ray.
        return ray.From + ray.Direction * ((BREAST - ray.From.Y) / ray.Direction.Y);
    }
}
