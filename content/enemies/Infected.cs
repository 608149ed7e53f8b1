/*
 * Builds the infected enemies, and the burst and pieces of the bloated one. Zombies and shooters
 * come in layers: EnemyBody makes the body, AddZombie or AddShooter sets the values a family
 * shares, and the template then overrides what is its own. The overrides work only because they
 * come after the helper, which would otherwise write over them. AddHeavy is a middle layer that
 * builds on AddShooter in the same way. Big, Bladed, Bloated, SixArmed and a few others skip these
 * family helpers and set their values directly.
 */
namespace Drossen.Content;

/// <summary>Templates of the infected people.</summary>
internal static class Infected
{
    [Template("Objects/Enemies/ZombieDrossen")]
    private static void Worker(SceneObject o)
    {
        var worker = AddZombie(o, "ZombieWorker", life: 54);
        worker._grips = true;
        worker._strikesHard = false;        // its blow is only the beginning
    }

    [Template("Objects/Enemies/ZombieDrossenScientist")]
    private static void Scientist(SceneObject o) => AddZombie(o, "ZombieScientist", life: 50, compendium: "ScientistDrossen");

    /// <summary>
    /// Speed and points rise above the family's 7 and 50. The damage of 15 only repeats what
    /// AddZombie sets, so a change there won't reach this one.
    /// </summary>
    [Template("Objects/Enemies/ZombieDrossenScientistMutated")]
    private static void MutatedScientist(SceneObject o)
    {
        var zombie = AddZombie(o, "ZombieScientistMutated", life: 85, compendium: "MutatedDrossen");
        (zombie._attackDamage, zombie._points, zombie._agent.Speed) = (15, 90, 8);
        zombie._tentaclesAnimator = AddTentacle(zombie);
    }

    [Template("Objects/Enemies/ZombieDrossenSoldier")]
    private static void Soldier(SceneObject o) => AddZombie(o, "ZombieSoldier", life: 80)._points = 80;

    /// <summary>Slow, and hard to stop: a hit does not spoil its blow.</summary>
    [Template("Objects/Enemies/CloseRangeEnemy")]
    private static void Patient(SceneObject o)
    {
        // Built without AddZombie, since its component is CloseRangeEnemy: changes to the zombies'
        // shared values don't reach it.
        var patient = EnemyBody.AddChaser<CloseRangeEnemy>(o, "ZombiePatient", radius: 1.6f, speed: 4.5f, reach: 2.6f);
        (patient._life, patient._points, patient._deathVariations, patient._strikesHard) = (80, 40, 4, true);
        (patient._maxAttackDistance, patient._attackRadius, patient._attackDamage, patient._attackCooldownDuration) = (5, 1.7f, 14, 1.6f);
        EnemyBody.AddRagdoll(patient);
        (patient._dropCashProbability, patient._totalCashValue, patient._huntForPlayerProbability) = (20, 15, 0.1f);
    }

    /// <summary>
    /// Sets the values that the zombies share; only model, life and compendium entry vary by
    /// argument. It returns the zombie so that a caller can override the rest, as Soldier does with
    /// its points.
    /// </summary>
    private static ZombieDrossen AddZombie(SceneObject o, string model, int life, string compendium = "Drossen")
    {
        var zombie = EnemyBody.AddChaser<ZombieDrossen>(o, model, radius: 1.6f, speed: 7, reach: 2.8f);
        (zombie._life, zombie._points, zombie._deathVariations, zombie._strikesHard, zombie._lunges) = (life, 50, 4, true, true);
        (zombie._maxAttackDistance, zombie._attackRadius, zombie._attackDamage, zombie._attackCooldownDuration) = (5, 2, 15, 1.2f);
        (zombie._dropCashProbability, zombie._totalCashValue, zombie._huntForPlayerProbability) = (20, 30, 0.1f);
        EnemyBody.AddRagdoll(zombie);
        EnemyBody.SetDeath(zombie, compendium, "zombie-drossen-death", stat: SteamAchievementsManager.Stat_ZombiesKills);
        // The grown arms are a separate renderer below the animated figure, so they can be shown
        // or hidden without touching the body.
        zombie._arms = zombie._animator.Object.AddChild("Arms");
        var arms = zombie._arms.Add<Renderer>();
        (arms.Model, arms.Mark) = ("GrownArms", ClassMark.Enemy);
        return zombie;
    }

    [Template("Objects/Enemies/ZombieBigDrossen")]
    private static void Big(SceneObject o)
    {
        // Melee reaches 6 and the charge begins at 14, so between the two neither range applies. A
        // charge may start from as far as 45 and runs at 24, more than three times the walk of 7.
        var big = EnemyBody.Add<ZombieBigDrossen>(o, "ZombieBig", radius: 2.4f, speed: 7);
        (big._life, big._points, big._deathVariations, big._strikesHard) = (520, 300, 4, true);
        (big._maxMeleeAttackDistance, big._meleeAttackRadius, big._meleeAttackDamage, big._attackCooldownDuration) = (6, 5.5f, 27, 1);
        (big._minChargeAttackDistance, big._maxChargeAttackDistance, big._chargeAttackDamage, big._chargeSpeed) = (14, 45, 34, 24);
        (big._dropCashProbability, big._totalCashValue) = (100, 90);
        EnemyBody.AddRagdoll(big, size: 1.42f);
        EnemyBody.SetDeath(big, "ZombieBigDrossen", "zombie-big-drossen-death");
    }

    [Template("Objects/Enemies/BladedDrossen")]
    private static void Bladed(SceneObject o)
    {
        // Alone in this class in using root motion, so its animation, and not just the speed of 9,
        // has a say in how it moves.
        var bladed = EnemyBody.AddChaser<BladedDrossen>(o, "BladedDrossen", radius: 1.6f, speed: 9, reach: 3.4f);
        (bladed._life, bladed._points, bladed._deathVariations, bladed._useRootMotion, bladed._strikesHard) = (190, 120, 4, true, true);
        (bladed._maxAttackDistance, bladed._attackRadius, bladed._attackDamage, bladed._attackCooldownDuration) = (6.5f, 2.2f, 20, 1.5f);
        EnemyBody.AddRagdoll(bladed);
        EnemyBody.SetDeath(bladed, "BladedDrossen", "bladed-drossen-death");
        (bladed._dropCashProbability, bladed._totalCashValue, bladed._huntForPlayerProbability) = (45, 45, 0.2f);
    }

    [Template("Objects/Enemies/ShootingDrossenAutomaticRifle")]
    private static void Rifleman(SceneObject o) => AddShooter(o, "AutomaticRifleCal762x39", ammo: 12);

    [Template("Objects/Enemies/ShootingDrossenShotgun")]
    private static void Shotgunner(SceneObject o)
    {
        // A weapon of short range needs him closer: 18 and 10 in place of 28 and 14. Across the
        // shooters the stopping distance stays below the shooting distance, or they would halt
        // where they can't fire.
        var shooter = AddShooter(o, "PumpActionShotgunCal12", ammo: 4, "ShootingDrossenShotgun");
        (shooter._maxShootingDistance, shooter._agent.StoppingDistance) = (18, 10);
    }

    [Template("Objects/Enemies/ShootingDrossenTripleShotSemiAuto")]
    private static void Marksman(SceneObject o)
    {
        var shooter = AddShooter(o, "TripleShotSemiAuto", ammo: 9, "ShootingDrossenMarksman");
        (shooter._maxShootingDistance, shooter._agent.StoppingDistance, shooter._useAlternateWalking) = (34, 20, true);
    }

    [Template("Objects/Enemies/ShootingDrossenMachineGun")]
    private static void MachineGunner(SceneObject o)
    {
        var heavy = AddHeavy(o, "MachineGun", ammo: 25, "HeavySecurity");
        (heavy._averagePullTriggerDuration, heavy._keepFollowingPlayerWhileShooting, heavy._findingPlayerSpeedWhileShooting) = (0.5f, true, 1.5f);
        heavy._strikesHard = false;         // its burst goes with him: there is no stepping out of it
    }

    [Template("Objects/Enemies/ShootingDrossenPlasmaRifle")]
    private static void PlasmaGunner(SceneObject o) => AddHeavy(o, "PlasmaRifle", ammo: 20, "HeavyPlasma")._averagePullTriggerDuration = 0.3f;

    [Template("Objects/Enemies/ShootingDrossenRocketLauncher")]
    private static void RocketMan(SceneObject o)
    {
        var heavy = AddHeavy(o, "RocketLauncher", ammo: 2, "HeavyRocket");
        (heavy._maxShootingDistance, heavy._agent.StoppingDistance, heavy._acquiringTargetDuration, heavy._shootingCooldownDuration) = (28, 24, 1.2f, 5);
    }

    /// <summary>Strong weapons, balanced by more time to aim and longer pauses.</summary>
    private static ShootingEnemyWithWeapon AddHeavy(SceneObject o, string weapon, int ammo, string model)
    {
        // The shared pause of 2.4 grows to 2.6 here. The time to aim stays at AddShooter's 0.8,
        // and RocketMan alone lengthens it, to 1.2.
        var heavy = AddShooter(o, weapon, ammo, model, radius: 2);
        (heavy._life, heavy._points, heavy._totalCashValue, heavy._agent.Speed) = (360, 260, 90, 5);
        heavy._shootingCooldownDuration = 2.6f;
        // SetDeath has already run inside AddShooter with "ShootingDrossen"; this later call names
        // the heavies' own entry and keeps the same stat.
        EnemyBody.SetDeath(heavy, "BigShootingDrossen", stat: SteamAchievementsManager.Stat_ShootingDrossenKills);
        heavy._tentaclesAnimator = AddTentacle(heavy);
        return heavy;
    }

    /// <summary>
    /// Base of everyone who carries a gun. The drop limits follow from ammo by integer division: 25
    /// gives 25 / 2 + 1 = 13 and 26, while 2 gives 2 and 3. Even an ammo of 0 would leave both
    /// limits at 1.
    /// </summary>
    private static ShootingEnemyWithWeapon AddShooter(SceneObject o, string weapon, int ammo, string model = "ShootingDrossen", float radius = 1.6f)
    {
        var shooter = EnemyBody.Add<ShootingEnemyWithWeapon>(o, model, radius, speed: 7);
        (shooter._life, shooter._points, shooter._deathVariations, shooter._strikesHard) = (120, 130, 4, true);
        (shooter._weaponId, shooter._minAmmoDrop, shooter._maxAmmoDrop) = (weapon, ammo / 2 + 1, ammo + 1);
        shooter._agent.StoppingDistance = 14;
        (shooter._maxShootingDistance, shooter._acquiringTargetDuration, shooter._averagePullTriggerDuration, shooter._shootingCooldownDuration) = (28, 0.8f, 0.22f, 2.4f);
        EnemyBody.SetDeath(shooter, "ShootingDrossen", stat: SteamAchievementsManager.Stat_ShootingDrossenKills);
        shooter._weaponContainer = shooter._animator.AddHeld("grip");
        shooter._shootingLr = o.AddChild("AimingLine").Add<Line>();
        (shooter._shootingLr.Color, shooter._shootingLr.Style) = (new(1, 0.2f, 0.1f, 0.5f), LineStyle.Sight);
        // Scales the ragdoll with the body: a radius of 1.6 gives size 1, and a heavy's 2 gives
        // 1.25.
        EnemyBody.AddRagdoll(shooter, size: radius / 1.6f);
        (shooter._dropCashProbability, shooter._totalCashValue) = (45, 45);
        return shooter;
    }

    [Template("Objects/Enemies/KamikazeDrossen")]
    private static void Parcel(SceneObject o)
    {
        // The countdown distance of 12 lies outside the blast radius of 9, so a player who keeps
        // away once it starts is still out of reach.
        var parcel = EnemyBody.Add<KamikazeDrossen>(o, "KamikazeDrossen", radius: 1.6f, speed: 7);
        (parcel._life, parcel._points, parcel._countdownTriggerDistance, parcel._fuse) = (60, 90, 12, o.Add<Fuse>());
        (parcel._attackDamage, parcel._attackRadius) = (30, 9);
        (parcel._dropCashProbability, parcel._totalCashValue, parcel._huntForPlayerProbability) = (20, 30, 0.3f);
        parcel._light = parcel._animator.AddHeld("chest").AddLight(new(0.6f, 2, 2.2f), "#ff2a10", 2.6f, 12);
        // Reads _attackRadius, so it has to come after that is set: the ring then shows the same 9
        // that the attack uses.
        parcel._ring = Gadgets.AddBlastRing(o, parcel._attackRadius);
        EnemyBody.SetDeath(parcel, "KamikazeDrossen");
    }

    [Template("Objects/Enemies/BloatedZombieEnemy")]
    private static void Bloated(SceneObject o)
    {
        // Its attacks are sorted by distance: blows up to 5, vomit up to 10, spit up to 28, each
        // with its own cooldown.
        var bloated = EnemyBody.Add<BloatedZombieEnemy>(o, "BloatedZombie", radius: 2.1f, speed: 4.5f);
        (bloated._life, bloated._points, bloated._maxExplosionDamage, bloated._deathVariations, bloated._strikesHard) = (240, 220, 36, 4, true);
        (bloated._maxMeleeAttackDistance, bloated._meleeAttackRadius, bloated._meleeAttackDamage, bloated._meleeAttackCooldownDuration) = (5, 4.5f, 19, 1.4f);
        (bloated._maxVomitAttackDistance, bloated._vomitAttackCooldownDuration) = (10, 4);
        (bloated._maxSpitAttackDistance, bloated._spitAttackDamage, bloated._spitAttackCooldownDuration) = (28, 4, 4);
        (bloated._dropCashProbability, bloated._totalCashValue) = (60, 75);
        (bloated._attackCenter, bloated._spitStartPoint) = (o.AddAt("AttackCenter", new(0, 3, 3)), o.AddAt("Mouth", new(0, 4, 1.5f)).Transform);
        // Hung from the head, so the stream follows its movements; AddTouch then lets the
        // particles themselves do the harm.
        bloated._vomitPS = bloated._animator.AddHeld("head").AddAt("Vomit", new(0, -0.2f, 0.7f)).AddEffect("blood/vomit");
        AddTouch(bloated._vomitPS);
        bloated._legs = bloated._animator.Object.AddChild("Legs");
        var legs = bloated._legs.Add<Renderer>();
        (legs.Model, legs.Material) = ("BloatedLegs", SharedMaterials.DeadFleshMaterial);
        EnemyBody.SetDeath(bloated, "BloatedDrossen");
    }

    /// <summary>Acid: it burns as long as more of it comes.</summary>
    private static void AddTouch(ParticleSystem acid)
    {
        // One point every 1/30 of a second comes to 30 for a second of steady contact. The f
        // matters: 1 / 30 in integers would be 0.
        var touch = acid.Object.Add<TouchingParticles>();
        (touch._particles, touch._damage, touch._interval) = (acid, 1, 1 / 30f);
    }

    [Template("Objects/Misc/BloatedZombieExplosion")]
    private static void BloatedBurst(SceneObject o) => AddTouch(o.Add<BloatedZombieExplosion>()._particles = o.AddEffect("blood/bloated"));

    [Template("Objects/Misc/BloatedZombiePieces")]
    private static void BloatedPieces(SceneObject o)
    {
        var pieces = o.Add<BloatedZombiePieces>();
        // Each entry becomes one piece with its own body, so a repeated name gives another piece.
        // The length also feeds Misc.Around, so adding a name can shift the places of the others.
        string[] models = ["GibHead", "GibHand", "GibLeg", "GibRibs", "GibLeg", "GibHand", "GutsPile", "GutsPile"];
        for (int i = 0; i < models.Length; i++)
        {
            var piece = o.AddAt(models[i], Misc.Around(i, models.Length) * 0.9f + new Vector3(0, 2.5f, 0));
            piece.Layer = Layers.Number("CollidingWithFloor");
            var look = piece.Add<Renderer>();
            (look.Model, look.Cast) = (models[i], false);
            piece.Add<SphereCollider>().Radius = 0.45f;
            var body = piece.Add<Body>();
            (body.Mass, body.Drag, body.AngularDrag, body.Weight) = (10, 0.6f, 3, 4);
            piece.Add<BloodyGib>()._body = body;
            pieces._rigidbodies.Add(body);
        }
    }

    [Template("Objects/Enemies/SixArmedZombie")]
    private static void SixArmed(SceneObject o)
    {
        // The blow's radius of 3.2 around z 3.4 ends at 6.6, just past the melee distance of 6.5;
        // spit has a range of up to 32.
        var six = EnemyBody.Add<SixArmedZombie>(o, "SixArmedZombie", radius: 2, speed: 7);
        (six._life, six._points, six._deathVariations, six._strikesHard) = (650, 500, 4, true);
        (six._maxMeleeAttackDistance, six._meleeAttackRadius, six._meleeAttackDamage, six._meleeAttackCooldownDuration) = (6.5f, 3.2f, 22, 0.8f);
        (six._maxSpitAttackDistance, six._spitAttackDamage, six._spitAttackCooldownDuration) = (32, 5, 2.5f);
        (six._dropCashProbability, six._totalCashValue) = (100, 150);
        (six._attackCenter, six._spitStartPoint) = (o.AddAt("AttackCenter", new(0, 3, 3.4f)), o.AddAt("Mouth", new(0, 4, 1)).Transform);
        EnemyBody.AddRagdoll(six, size: 1.1f);
        EnemyBody.SetDeath(six, "SixArmedDrossen", "six-armed-zombie-death");
    }

    /// <summary>Out of its back.</summary>
    private static Animator AddTentacle(AbstractEnemy enemy) =>
        EnemyBody.AddTentacle(enemy, "chest", new(-0.5f, 1.2f, -0.7f), new(-40, 0, 20), 0.42f);
}
