namespace Drossen;

/// <summary>Wakes enemies within hearing distance, also behind walls. In the player's own room noises carry farther.</summary>
internal static class Noise
{
    private const float WITHIN_ROOM = 3;

    private static readonly List<Collider> _near = [];

    internal static void Make(Vector3 place, float reach)
    {
        Physics.OverlapSphere(place, WITHIN_ROOM * reach, Layers.Mask("Enemies"), _near);
        foreach (var collider in _near)
            if (collider.Object.GetAbove<AbstractEnemy>() is { Activated: false } enemy && (Vector3.Distance(place, enemy.Transform.Position) < reach || enemy.Object.Root.Name == GameData.CurrentLevelPartName))
                enemy.Call();
    }
}
