namespace Engine;

/// Goes where the view goes, on the floor: weather.
public sealed class BelowView : Component
{
    protected override void OnLateFrame()
    {
        if (Camera.Main is { } camera)
            Transform.Position = camera.Transform.Position with { Y = 0 };
    }
}
