namespace Drossen.Content;

/// Those who never were.
internal static class Beasts
{
    [Template("Objects/Enemies/MiniSpider")]
    private static void MiniSpider(SceneObject o)
    {
        var spider = EnemyBody.AddChaser<MiniSpiderEnemy>(o, "MiniSpider", radius: 1.5f, speed: 14, reach: 1.5f);
        (spider._life, spider._points, spider._deathVariations) = (28, 25, 4);
        (spider._maxAttackDistance, spider._attackRadius, spider._attackDamage, spider._attackCooldownDuration) = (4, 3.2f, 14, 1);
        (spider._dropCashProbability, spider._totalCashValue, spider._huntForPlayerProbability) = (10, 15, 0.3f);
        spider._blowShake = 0.125f;
        EnemyBody.SetDeath(spider, "MiniSpider", stat: SteamAchievementsManager.Stat_MiniSpidersKills);
    }

    [Template("Objects/Enemies/HandEnemy")]
    private static void Hand(SceneObject o)
    {
        var hand = EnemyBody.Add<HandEnemy>(o, "Hand", radius: 2.2f, speed: 8);
        (hand._life, hand._points, hand._deathVariations) = (200, 150, 4);
        (hand._maxAttackDistance, hand._attackRadius, hand._attackDamage, hand._attackCooldownDuration) = (15, 3.2f, 22, 1.6f);
        (hand._dropCashProbability, hand._totalCashValue) = (60, 60);
        EnemyBody.SetDeath(hand, "Hand");
    }

    [Template("Objects/Enemies/Scissors")]
    private static void Scissors(SceneObject o)
    {
        var scissors = EnemyBody.AddChaser<ScissorsEnemy>(o, "Scissors", radius: 2.6f, speed: 9, reach: 4.5f);
        (scissors._life, scissors._points, scissors._deathVariations) = (900, 350, 4);
        (scissors._maxAttackDistance, scissors._attackRadius, scissors._attackDamage, scissors._attackCooldownDuration) = (8, 3, 34, 1.2f);
        (scissors._dropCashProbability, scissors._totalCashValue) = (100, 105);
        (scissors._attackCenterBack, scissors._attackCenterFront) = (scissors._attackCenter, o.AddAt("AttackCenterFront", new(0, 3, 5.5f)));
        EnemyBody.SetDeath(scissors, "Scissors", "scissors-death", 2, SteamAchievementsManager.Stat_Scissors);
        EnemyBody.AddLegs(scissors, stride: 1.8f, ("leg", "shin", new(1.95f, 0.1f, 1.5f)), ("hind", "hock", new(1.75f, 0.1f, -2)));
        scissors._backBladeSparks = o.AddAt("Sparks", new(0, 0.3f, 4.5f)).AddEffect("hits/metal");
    }
}
