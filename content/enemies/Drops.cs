/*
 * Builds the pickups that enemies drop. Most go through AddDrop, which puts the collectible, its
 * model and a light on the object itself; the dropped ammo is built by Containers instead, with
 * another look and behaviour.
 */
namespace Drossen.Content;

/// <summary>What dead enemies leave to pick up. Only these glow.</summary>
internal static class Drops
{
    [Template("Objects/Misc/EnemyMagnetAmmo")]
    private static void Ammo(SceneObject o) => AddDrop<EnemyMagnetAmmo>(o, "AmmoBox");

    [Template("Objects/Misc/EnemyMagnetHealth")]
    private static void Health(SceneObject o) => AddDrop<EnemyMagnetHealth>(o, "HealthDrop");

    [Template("Objects/Misc/EnemyMagnetArmor")]
    private static void Armor(SceneObject o) => AddDrop<EnemyMagnetArmor>(o, "Armor");

    /// <summary>
    /// The type decides what the pickup does and the model only how it looks, so a new drop needs
    /// just a template that names both.
    /// </summary>
    private static void AddDrop<T>(SceneObject o, string model) where T : AbstractCollectible, new()
    {
        o.Add<T>();
        var renderer = o.Add<Renderer>();
        (renderer.Model, renderer.Mark, renderer.Shade) = (model, ClassMark.Pickup, 1);
        o.AddLight(new(0, 2, 0), "#B8FF5A", 0.6f, 8);
    }

    [Template("Objects/Misc/EnemyDroppedAmmo")]
    private static void DroppedAmmo(SceneObject o) => Containers.AddTurning<EnemyDroppedAmmo>(o, "AmmoBox", "suppliesBox");

    /// <summary>Worth what the dead had on them.</summary>
    [Template("Objects/Misc/Cash")]
    private static void Cash(SceneObject o) => AddDrop<Cash>(o, "Cash");
}
