namespace Drossen.Content;

/// Those who were people.
internal static class Infected
{
    [Template("Objects/Enemies/ZombieDrossen")]
    private static void Worker(SceneObject o) => AddZombie(o, "ZombieWorker", life: 85);

    [Template("Objects/Enemies/ZombieDrossenScientist")]
    private static void Scientist(SceneObject o) => AddZombie(o, "ZombieScientist", life: 70);

    [Template("Objects/Enemies/ZombieDrossenScientistMutated")]
    private static void MutatedScientist(SceneObject o)
    {
        var zombie = AddZombie(o, "ZombieScientistMutated", life: 150);
        (zombie._attackDamage, zombie._points) = (22, 90);
    }

    [Template("Objects/Enemies/ZombieDrossenSoldier")]
    private static void Soldier(SceneObject o)
    {
        var zombie = AddZombie(o, "ZombieSoldier", life: 130);
        (zombie._attackDamage, zombie._points) = (18, 80);
    }

    private static ZombieDrossen AddZombie(SceneObject o, string model, int life)
    {
        var zombie = EnemyBody.AddChaser<ZombieDrossen>(o, model, radius: 1.6f, speed: 5.5f, reach: 2.6f);
        (zombie._life, zombie._points, zombie._deathVariations) = (life, 50, 4);
        (zombie._maxAttackDistance, zombie._attackRadius, zombie._attackDamage, zombie._attackCooldownDuration) = (5, 1.7f, 15, 1.4f);
        (zombie._dropCashProbability, zombie._totalCashValue, zombie._huntForPlayerProbability) = (30, 30, 0.1f);
        return zombie;
    }

    [Template("Objects/Enemies/ZombieBigDrossen")]
    private static void Big(SceneObject o)
    {
        var big = EnemyBody.Add<ZombieBigDrossen>(o, "ZombieBig", radius: 2.4f, speed: 7);
        (big._life, big._points, big._deathVariations) = (620, 300, 4);
        (big._maxMeleeAttackDistance, big._meleeAttackRadius, big._meleeAttackDamage, big._attackCooldownDuration) = (6, 5.5f, 35, 1);
        (big._minChargeAttackDistance, big._maxChargeAttackDistance, big._chargeAttackDamage, big._chargeSpeed) = (14, 45, 45, 24);
        (big._dropCashProbability, big._totalCashValue) = (100, 90);
        big._animationHelper = big._animator.Object.Add<ZombieBigDrossenAnimatorHelper>();
        big._animationHelper._shakeForce = 0.25f;
    }

    [Template("Objects/Enemies/BladedDrossen")]
    private static void Bladed(SceneObject o)
    {
        var bladed = EnemyBody.AddChaser<BladedDrossen>(o, "BladedDrossen", radius: 1.6f, speed: 9, reach: 3.4f);
        (bladed._life, bladed._points, bladed._deathVariations, bladed._useRootMotion) = (190, 120, 4, true);
        (bladed._maxAttackDistance, bladed._attackRadius, bladed._attackDamage, bladed._attackCooldownDuration) = (6.5f, 2.2f, 22, 1.5f);
        (bladed._dropCashProbability, bladed._totalCashValue, bladed._huntForPlayerProbability) = (45, 45, 0.2f);
    }

    [Template("Objects/Enemies/ShootingDrossenAutomaticRifle")]
    private static void Rifleman(SceneObject o) => AddShooter(o, "AutomaticRifleCal762x39");

    private static ShootingEnemyWithWeapon AddShooter(SceneObject o, string weapon)
    {
        var shooter = EnemyBody.Add<ShootingEnemyWithWeapon>(o, "ShootingDrossen", radius: 1.6f, speed: 7);
        (shooter._life, shooter._points, shooter._deathVariations) = (120, 130, 4);
        (shooter._weaponId, shooter._minAmmoDrop, shooter._maxAmmoDrop) = (weapon, 8, 16);
        shooter._nma.StoppingDistance = 14;
        shooter._maxShootingDistance = 28;
        shooter._weaponContainer = EnemyBody.Hang(shooter, "grip");
        shooter._shootingLr = EnemyBody.Place(o, "AimingLine", 0, 0, 0).Add<Line>();
        shooter._shootingLr.Color = new(1, 0.2f, 0.1f, 0.5f);
        (shooter._dropCashProbability, shooter._totalCashValue) = (45, 45);
        return shooter;
    }
}
