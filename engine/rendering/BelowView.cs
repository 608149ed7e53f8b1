namespace Engine;

/// <summary>Keeps its object on the floor at the middle of the view, for weather effects.</summary>
public sealed class BelowView : Component
{
    protected override void OnLateFrame()
    {
        if (Camera.Main is { } camera)
            Transform.Position = camera.Transform.Position with { Y = 0 };
    }
}
