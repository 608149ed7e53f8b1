namespace Drossen.Content;

internal static class Bosses
{
    [Template("Objects/Enemies/Zuze")]
    private static void Zuze(SceneObject o)
    {
        o.Name = "Zuze";
        var zuze = EnemyBody.Add<Zuze>(o, "Zuze", radius: 2.6f, speed: 6.2f);
        (zuze._life, zuze._points, zuze._deathVariations, zuze._healthBarType) = (950, 1500, 4, AbstractEnemy.HEALTH_BAR_TYPE.BOSS);
        EnemyBody.AddRagdoll(zuze, size: 1.9f);
        (zuze._maxAttackDistance, zuze._attackRadius, zuze._attackDamage, zuze._attackCooldownDuration) = (8.5f, 4, 25, 2.5f);
        (zuze._minShootingDistance, zuze._spitAttackDamage) = (16, 10);
        zuze._attackCenter = o.AddAt("AttackCenter", new(0, 3, 5.5f));
        zuze._shootStartPoint = o.AddAt("Mouth", new(0, 8, 2)).Transform;
        EnemyBody.SetDeath(zuze, "Zuze", "zuze-death", 5);
        (zuze._achievement, zuze._music) = (SteamAchievementsManager.Ach_Zuze, "wave-industrial-loop");
        (zuze._dropCashProbability, zuze._totalCashValue) = (100, 300);
    }

    [Template("Objects/Misc/FallingMonolith")]
    private static void FallingMonolith(SceneObject o)
    {
        var falling = o.Add<FallingMonolith>();
        (falling._circle, falling._striker, falling._crater) = (Show("WarningRing"), Show("Monolith"), Show("Crater"));

        SceneObject Show(string model)
        {
            var part = o.AddChild(model);
            part.Add<Renderer>().Model = model;
            return part;
        }
    }
}
