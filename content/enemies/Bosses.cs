/*
 * Builds the boss Zuze and the monoliths that belong to the fight, and holds the builders that
 * other templates share. AddStrike assembles anything that hits a marked spot, and Show adds a
 * child with a model. AddStrike returns the component, so callers write their own damage and
 * timing over its defaults.
 */
namespace Drossen.Content;

internal static class Bosses
{
    [Template("Objects/Enemies/Zuze")]
    private static void Zuze(SceneObject o)
    {
        o.Name = "Zuze";
        var zuze = EnemyBody.Add<Zuze>(o, "Zuze", radius: 2.6f, speed: 8.2f);
        (zuze._life, zuze._points, zuze._deathVariations, zuze._healthBarType, zuze._strikesHard) = (5200, 1500, 4, AbstractEnemy.HealthBarType.BOSS, true);
        // Needs the animator and body that Add made. The size scales the limbs' shape but not
        // their mass: the chest's radius becomes 0.75 x 1.9 = 1.425.
        EnemyBody.AddRagdoll(zuze, size: 1.9f);
        (zuze._maxAttackDistance, zuze._attackRadius, zuze._attackDamage, zuze._attackCooldownDuration) = (8.5f, 4, 25, 2.5f);
        zuze._agent.StoppingDistance = 6;        // his slab is long
        (zuze._minShootingDistance, zuze._spitAttackDamage) = (16, 9);
        zuze._attackCenter = o.AddAt("AttackCenter", new(0, 3, 5.5f));
        zuze._shootStartPoint = o.AddAt("Mouth", new(0, 8, 2)).Transform;
        EnemyBody.SetDeath(zuze, "Zuze", "zuze-death", 5);
        (zuze._achievement, zuze._music) = (SteamAchievementsManager.Ach_Zuze, "wave-industrial-loop");
        (zuze._dropCashProbability, zuze._totalCashValue) = (100, 300);
    }

    [Template("Objects/Misc/FallingMonolith")]
    private static void FallingMonolith(SceneObject o) => AddStrike<FallingMonolith>(o, "Monolith")._remains = "MonolithRemains";

    /// <summary>Where he fell.</summary>
    [Template("Objects/Misc/Tombstone")]
    private static void Tombstone(SceneObject o)
    {
        // With a damage of 0 it harms nobody on landing.
        var stone = AddStrike<WarnedStrike>(o, "Monolith");
        (stone._damage, stone._stays) = (0, true);
    }

    [Template("Objects/Misc/MonolithRemains")]
    private static void MonolithRemains(SceneObject o) => o.Add<Renderer>().Model = "MonolithRemains";

    /// <summary>Falls from 80 within 0.4 s; other values make it a tentacle that comes from below.</summary>
    internal static T AddStrike<T>(SceneObject o, params string[] models) where T : WarnedStrike, new()
    {
        var strike = o.Add<T>();
        (strike._rim, strike._circle, strike._crater) = (Show(o, "WarningRim"), Show(o, "WarningRing"), Show(o, "Crater"));
        // The models hang below the striker, while the rim, ring and crater belong to the root.
        // Moving the striker therefore leaves the marks on the ground where they are.
        strike._striker = o.AddChild("Striker");
        foreach (string model in models)
            strike._variants.Add(Show(strike._striker, model));
        return strike;
    }

    internal static SceneObject Show(SceneObject o, string model)
    {
        var part = o.AddChild(model);
        part.Add<Renderer>().Model = model;
        return part;
    }
}
