namespace Drossen;

/// <summary>Its leaf leans back as far as the whole hangs above its place.</summary>
public sealed class Drawbridge : Component
{
    private const float DOWN = 1, STEEPEST = -64;

    internal SceneObject _leaf = null!;
    private float _raised;

    protected override void OnStart() => _raised = Transform.LocalPosition.Y - DOWN;

    protected override void OnFrame()
    {
        float height = Transform.LocalPosition.Y - DOWN;
        _leaf.Transform.LocalPosition = new(0, -height - DOWN, 0);
        _leaf.Transform.LocalAngles = new(_raised > 0 ? STEEPEST * height / _raised : 0, 0, 0);
    }
}
