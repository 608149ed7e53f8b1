namespace Drossen;

/// Whoever waits within earshot wakes, also behind a wall, and comes to see.
internal static class Noise
{
    private static readonly List<Collider> _near = [];

    internal static void Make(Vector3 place, float reach)
    {
        Physics.OverlapSphere(place, reach, Layers.Mask("Enemies"), _near);
        foreach (var collider in _near)
            collider.Object.GetAbove<AbstractEnemy>()?.Call();
    }
}
