/*
 * Finds the living killables whose colliders overlap a sphere or a box. Each query writes its hits
 * into the one shared collider list, and Alive turns them into a list of victims straight away,
 * before another query can overwrite them.
 */
namespace Drossen;

/// <summary>Whom machines and falling things hurt: the player and his enemies, each once, however many colliders he has.</summary>
internal static class Victims
{
    private static readonly List<Collider> _colliders = [];

    internal static List<IKillable> Within(Vector3 place, float radius)
    {
        Physics.OverlapSphere(place, radius, Layers.Mask("Player", "Enemies"), _colliders);
        return Alive();
    }

    internal static List<IKillable> In(Vector3 middle, Vector3 halfSize, Quaternion rotation)
    {
        Physics.OverlapBox(middle, halfSize, rotation, Layers.Mask("Player", "Enemies"), _colliders);
        return Alive();
    }

    /// <summary>The player's enemies alone.</summary>
    internal static List<IKillable> EnemiesIn(Vector3 middle, Vector3 halfSize, Quaternion rotation)
    {
        Physics.OverlapBox(middle, halfSize, rotation, Layers.Mask("Enemies"), _colliders);
        return Alive();
    }

    private static List<IKillable> Alive()
    {
        // A new list for each call, so a caller can still walk it when hurting a victim leads to
        // another query.
        List<IKillable> victims = [];
        // Two colliders of one body lead up to the same IKillable, and Contains drops the second.
        // Bodies with no life left are passed over.
        foreach (var collider in _colliders)
            if (collider.GetAbove<IKillable>() is { Life: > 0 } victim && !victims.Contains(victim))
                victims.Add(victim);
        return victims;
    }
}
