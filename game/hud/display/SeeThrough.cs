namespace Drossen;

/// A part of the display that becomes transparent while an enemy or a usable object is behind it.
public sealed class SeeThrough : Component
{
    private const float CHECK_INTERVAL = 0.15f, FADE_DURATION = 0.2f, FAINT = 0.25f, BREAST = 3, GIRTH = 2;

    /// The area that is tested.
    internal Element _area = null!;
    internal Element _part = null!;
    private readonly List<Collider> _behind = [];
    private bool _hides;

    protected override void OnEnable() => Run(Change.Every(CHECK_INTERVAL, () => _hides = HidesAny()));

    protected override void OnFrame()
    {
        float step = Time.Delta / FADE_DURATION;
        _part.Opacity = Math.Clamp(_part.Opacity + (_hides ? -step : step), FAINT, 1);
    }

    private bool HidesAny()
    {
        if (Camera.Main is not { } camera)
            return false;
        var (min, max) = (_area.Rect.Min, _area.Rect.Max);
        var middle = Below(camera, (min + max) / 2);
        Physics.OverlapSphere(middle, Vector3.Distance(middle, Below(camera, max)) + GIRTH, Layers.Mask("Enemies", "Interactables"), _behind);
        var girth = new Vector2(Vector2.Distance(At(camera, middle), At(camera, middle + GIRTH * Vector3.UnitX)));
        var covered = new Rect(min - girth, max + girth);
        foreach (var collider in _behind)
            if (covered.Contains(At(camera, collider.Transform.Position with { Y = BREAST })) && IsWorthSeeing(collider))
                return true;
        return false;
    }

    private static bool IsWorthSeeing(Collider thing) =>
        thing.GetAbove<AbstractEnemy>() is { Life: > 0 } || thing.GetAbove<AbstractLootable>() is { Empty: false } || thing.GetAbove<PickableItem>() is { IsRead: false };

    private static Vector2 At(Camera camera, Vector3 place)
    {
        var at = camera.ToScreen(place);
        return new(at.X, at.Y);
    }

    /// The point on the floor below a pixel of the screen.
    private static Vector3 Below(Camera camera, Vector2 pixel)
    {
        var ray = camera.Ray(pixel);
        return ray.From + ray.Direction * ((BREAST - ray.From.Y) / ray.Direction.Y);
    }
}
