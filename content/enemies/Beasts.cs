/*
 * Builds the enemies that are not people, and the gas, falling debris and attack circle that go
 * with some of them, by filling the scene object handed to each template. An enemy method begins
 * with EnemyBody.Add or AddChaser, which makes the body, hit box, agent, sound and animated figure
 * and sets defaults. It then writes its own numbers over these and hangs on attack points, legs,
 * trails or effects. That call has to come first, because the helpers after it read fields such as
 * _animator that it fills. The tuples assign by position, so a value added on one side needs its
 * partner at the same place on the other.
 */
namespace Drossen.Content;

/// <summary>Templates of the enemies that are no people.</summary>
internal static class Beasts
{
    [Template("Objects/Enemies/MiniSpider")]
    private static void MiniSpider(SceneObject o)
    {
        // The agent's stopping distance stays at the default of radius + 1.6, here 3.1, which lies
        // within the attack distance of 4. A larger radius moves that stop outward too, and past
        // 2.4 it would halt out of reach of its own attack.
        var spider = EnemyBody.AddChaser<MiniSpiderEnemy>(o, "MiniSpider", radius: 1.5f, speed: 14, reach: 1.5f);
        (spider._life, spider._points, spider._deathVariations, spider._strikesHard) = (28, 25, 4, true);
        (spider._maxAttackDistance, spider._attackRadius, spider._attackDamage, spider._attackCooldownDuration) = (4, 3.2f, 5, 1);
        (spider._dropCashProbability, spider._totalCashValue, spider._huntForPlayerProbability) = (10, 15, 0.1f);
        spider._blowShake = 0.125f;
        // With no sound given, _deathSound is set to an empty string. The stat has to be passed by
        // name, since the third position is the sound.
        EnemyBody.SetDeath(spider, "MiniSpider", stat: SteamAchievementsManager.Stat_MiniSpidersKills);
    }

    [Template("Objects/Enemies/HandEnemy")]
    private static void Hand(SceneObject o)
    {
        // The model is "Hand", but the animator's controller takes the class name, "HandEnemy".
        // Renaming the class therefore changes which controller is looked up, and the same holds
        // for each enemy built through EnemyBody.Add.
        var hand = EnemyBody.Add<HandEnemy>(o, "Hand", radius: 2.2f, speed: 8);
        (hand._life, hand._points, hand._deathVariations, hand._strikesHard) = (150, 150, 4, true);
        (hand._maxAttackDistance, hand._attackRadius, hand._attackDamage, hand._attackCooldownDuration) = (15, 3.2f, 13, 1.6f);
        (hand._dropCashProbability, hand._totalCashValue) = (60, 60);
        hand._landing = o.AddChild("Landing").Add<Renderer>();
        hand._landing.Model = "WarningRim";
        // Scales the rim by the hand's own attack radius relative to that of a warned strike, so
        // that the ring follows the blow when _attackRadius changes. It must stay below the line
        // that sets _attackRadius.
        hand._landing.Transform.LocalScale = new(hand._attackRadius / WarnedStrike.DAMAGE_RADIUS);
        EnemyBody.SetDeath(hand, "Hand");
    }

    [Template("Objects/Enemies/Scissors")]
    private static void Scissors(SceneObject o)
    {
        // The reach of 4.5 places the first attack centre, which is kept below as the back one.
        // The front one sits a unit farther out, at 5.5, and both are 3 above the floor.
        var scissors = EnemyBody.AddChaser<ScissorsEnemy>(o, "Scissors", radius: 2.6f, speed: 9, reach: 4.5f);
        (scissors._life, scissors._points, scissors._deathVariations, scissors._strikesHard) = (700, 350, 4, true);
        (scissors._maxAttackDistance, scissors._attackRadius, scissors._attackDamage, scissors._attackCooldownDuration) = (8, 3, 25, 1.2f);
        (scissors._dropCashProbability, scissors._totalCashValue) = (100, 105);
        (scissors._attackCenterBack, scissors._attackCenterFront) = (scissors._attackCenter, o.AddAt("AttackCenterFront", new(0, 3, 5.5f)));
        EnemyBody.SetDeath(scissors, "Scissors", "scissors-death", 2, SteamAchievementsManager.Stat_Scissors);
        // Only the right feet are given: AddLegs adds "R" and "L" to the bone names and mirrors X
        // for the left, so legR rests at 1.95 and legL at -1.95. The list it makes runs round the
        // body: legR, hindR, hindL, legL.
        EnemyBody.AddLegs(scissors, stride: 1.8f, ("leg", "shin", new(1.95f, 0.1f, 1.5f)), ("hind", "hock", new(1.75f, 0.1f, -2)));
        scissors._backBladeSparks = o.AddAt("Sparks", new(0, 0.3f, 4.5f)).AddEffect("hits/metal");
    }

    [Template("Objects/Enemies/EyeEnemy")]
    private static void Eye(SceneObject o)
    {
        // A stopping distance of 0 replaces the default of 3.3, so the agent does not halt short
        // of its goal but runs right up to it.
        var eye = EnemyBody.Add<EyeEnemy>(o, "Eye", radius: 1.7f, speed: 4);
        (eye._life, eye._points, eye._deathVariations, eye._agent.StoppingDistance, eye._strikesHard) = (80, 80, 4, 0, true);
        // Widens the box from 3.4 to 4.2 on X and Z, which is 0.4 on each side. The height and the
        // agent's radius of 1.7 stay as they were.
        eye._boxCollider.Size += new Vector3(0.8f, 0, 0.8f);        // it must touch what it runs into
        (eye._maxAttackDistance, eye._attackDamage, eye._attackCooldownDuration) = (18, 13, 2);
        (eye._normalMesh, eye._ragdollMesh) = ("Eye", "EyeDead");
        (eye._dropCashProbability, eye._totalCashValue, eye._huntForPlayerProbability) = (20, 30, 0.3f);
        EnemyBody.SetDeath(eye, "Eye", "eye-death", 1.5f, SteamAchievementsManager.Stat_EyesKills);
        // Each call adds a Trail of its own, so the middle, right and left strands follow the body
        // separately. Six bones in one call would be strung into a single chain.
        EnemyBody.AddTrail(eye, segment: 1.8f, "n1", "n2");
        EnemyBody.AddTrail(eye, segment: 1.8f, "m1R", "m2R");
        EnemyBody.AddTrail(eye, segment: 1.8f, "m1L", "m2L");
    }

    [Template("Objects/Enemies/Spore")]
    private static void Spore(SceneObject o)
    {
        // The default stopping distance is 1.6 + 1.6 = 3.2, well inside the countdown distance of
        // 7, so the spore does not halt before it is near enough. The fuse is a component on the
        // same object.
        var spore = EnemyBody.Add<Spore>(o, "Spore", radius: 1.6f, speed: 9);
        (spore._life, spore._points, spore._countdownTriggerDistance, spore._fuse) = (40, 40, 7, o.Add<Fuse>());
        spore._huntForPlayerProbability = 0.3f;
        EnemyBody.SetDeath(spore, "Spore");
    }

    [Template("Objects/Misc/SporeGasExplosion")]
    private static void SporeGas(SceneObject o)
    {
        var gas = o.Add<SporeGasExplosion>();
        (gas._particles, gas._audioSource) = (o.AddEffect("steam/spores"), o.Add<AudioSource>());
        gas._audioSource.Range = 90;
        // Uses the very particles that are shown, so the area that touches is the cloud one sees.
        // It needs gas._particles to be set first.
        var touch = o.Add<TouchingParticles>();
        (touch._particles, touch._slows, touch._interval) = (gas._particles, true, 0.3f);
    }

    [Template("Objects/Enemies/WormEnemy")]
    private static void Worm(SceneObject o)
    {
        // The centre of the blow lies 5 ahead and has a radius of 3.6, so it reaches 8.6, close to
        // the attack distance of 9. The stopping distance is raised from the default 3.1 to 5.
        var worm = EnemyBody.AddChaser<WormEnemy>(o, "Worm", radius: 1.5f, speed: 9, reach: 5);
        (worm._life, worm._points, worm._deathVariations, worm._agent.StoppingDistance, worm._strikesHard) = (380, 300, 4, 5, true);
        (worm._maxAttackDistance, worm._attackRadius, worm._attackDamage, worm._attackCooldownDuration) = (9, 3.6f, 24, 2);
        (worm._dropCashProbability, worm._totalCashValue) = (100, 90);
        worm._emissivePart = o.AddAt("Glow", new(0, 4, -1));
        worm._emissivePart.AddLight("#ffb030", 3, 14);
        EnemyBody.SetDeath(worm, "Worm", "worm-death", 3, SteamAchievementsManager.Stat_Invertebrates);
        worm._animator.Transform.LocalPosition = new(0, 0, -1.3f);      // its mouth reaches whom it touches, and no farther
        // The bones are named from the nearest to the farthest, and seven segments of 1.2 give a
        // tail of about 8.4. The order matters, as each name is one more step along the path that
        // the body took.
        EnemyBody.AddTrail(worm, segment: 1.2f, "s1", "s2", "s3", "s4", "s5", "s6", "s7");
        // The box on the root reaches 1.5 from the middle, so the tail needs boxes of its own.
        // Every second bone is enough: they are 2 x 1.2 = 2.4 apart and each box is 2.6 long,
        // which leaves no gap while the tail is straight. Check this again when the segment
        // changes.
        foreach (string bone in new[] { "s2", "s4", "s6" })
            EnemyBody.AddHitBox(worm, bone, new(2, 5, 2.6f));
    }

    [Template("Objects/Enemies/MaggotEnemy")]
    private static void Maggot(SceneObject o)
    {
        // A negative reach puts the centre of the blow 1 behind the middle. With a radius of 5 it
        // still reaches 4 to the front, and also strikes around the body and 6 to the back.
        var maggot = EnemyBody.AddChaser<MaggotEnemy>(o, "Maggot", radius: 1.8f, speed: 6, reach: -1);
        (maggot._life, maggot._points, maggot._deathVariations, maggot._agent.StoppingDistance, maggot._strikesHard) = (420, 300, 4, 4.2f, true);
        (maggot._maxAttackDistance, maggot._attackRadius, maggot._attackDamage) = (5.5f, 5, 25);
        (maggot._dropCashProbability, maggot._totalCashValue) = (100, 90);
        maggot._blowShake = 0.3f;
        EnemyBody.SetDeath(maggot, "Maggot", "maggot-death", 3, SteamAchievementsManager.Stat_Invertebrates);
        maggot._animator.Transform.LocalPosition = new(0, 0, -0.8f);
        EnemyBody.AddTrail(maggot, segment: 1.25f, "s1", "s2", "s3", "s4", "s5");
        // Here the boxed bones are 2 x 1.25 = 2.5 apart and the boxes 2.8 long, so they overlap
        // slightly.
        foreach (string bone in new[] { "s2", "s4" })
            EnemyBody.AddHitBox(maggot, bone, new(2.8f, 5, 2.8f));
    }

    [Template("Objects/Enemies/SpiderEnemy")]
    private static void Spider(SceneObject o)
    {
        // Made with Add and not AddChaser, so no attack centre exists until it is set below. It
        // stops at 5, inside the melee distance of 6, while the spit has its own distance, damage
        // and cooldown.
        var spider = EnemyBody.Add<SpiderEnemy>(o, "Spider", radius: 2.3f, speed: 8);
        (spider._life, spider._points, spider._deathVariations, spider._agent.StoppingDistance, spider._strikesHard) = (200, 200, 4, 5, true);
        (spider._maxMeleeAttackDistance, spider._meleeAttackRadius, spider._meleeAttackDamage, spider._meleeAttackCooldownDuration) = (6, 5.5f, 19, 1.2f);
        (spider._maxSpitAttackDistance, spider._spitAttackDamage, spider._spitAttackCooldownDuration) = (28, 4, 4.5f);
        (spider._dropCashProbability, spider._totalCashValue) = (60, 60);
        (spider._attackCenter, spider._spitStartPoint) = (o.AddAt("AttackCenter", new(0, 3, 4)), o.AddAt("Mouth", new(0, 2, 2)).Transform);
        EnemyBody.SetDeath(spider, "Spider", stat: SteamAchievementsManager.Stat_SpidersKills);
        // Four pairs from front to back, with X given for the right side. AddLegs turns them into
        // eight legs, l0R to l3R and then l3L back to l0L, with the left feet mirrored. The result
        // is kept to set how the legs strike and lift.
        var legs = EnemyBody.AddLegs(spider, stride: 2.4f,
            ("l0", "k0", new(2.7f, 0.05f, 3.9f)), ("l1", "k1", new(4, 0.05f, 1.5f)), ("l2", "k2", new(4.1f, 0.05f, -1.8f)), ("l3", "k3", new(2.9f, 0.05f, -4.6f)));
        (legs._frontStrikes, legs._lift) = (true, 1.4f);
    }

    [Template("Objects/Enemies/ChargingEnemy")]
    private static void Charger(SceneObject o)
    {
        // SetDeath is not called here: the sound is assigned directly, with the "Enemies/" prefix
        // that SetDeath would have added. The compendium id and the kill stat thus keep what the
        // class gives them.
        var charger = EnemyBody.Add<ChargingEnemy>(o, "Charger", radius: 2, speed: 7);
        (charger._life, charger._points, charger._deathVariations, charger._agent.StoppingDistance, charger._strikesHard) = (220, 180, 4, 5, true);
        (charger._maxAttackDistance, charger._attackDamage, charger._enableAttackDelay, charger._chargingSpeed) = (22, 23, 2.6f, 30);
        (charger._dropCashProbability, charger._totalCashValue) = (50, 60);
        (charger._deathSound, charger._deathSoundVolume) = ("Enemies/charging-enemy-death", 2);
        // This is the child that carries the model, not the root, so moving or turning it leaves
        // the hit box, body and agent in place.
        charger._geometry = charger._animator.Object;
        charger._dust = o.AddAt("Dust", new(0, 0.2f, -1.5f)).AddEffect("dust/trail");
    }

    [Template("Objects/Enemies/HeadEnemy")]
    private static void Head(SceneObject o)
    {
        var head = EnemyBody.Add<HeadEnemy>(o, "Head", radius: 1.7f, speed: 8);
        (head._life, head._points, head._deathVariations, head._attackDamage, head._strikesHard) = (150, 150, 4, 6, true);
        (head._dropCashProbability, head._totalCashValue) = (50, 60);
        (head._deathSound, head._agent.StoppingDistance) = ("Enemies/shooting-drossen-scream", 6);
        // The mouth is 1.6 ahead, just within the box, which ends at 1.7, so the flame starts at
        // the face.
        head._fire = o.AddAt("Mouth", new(0, 2.6f, 1.6f)).AddEffect("fire/breath");
    }

    [Template("Objects/Enemies/PlantEnemy")]
    private static void Plant(SceneObject o)
    {
        // Speed 0 keeps the agent from walking, and the mass of 150 set below replaces the usual
        // 12, so the same push moves it about a twelfth as far.
        var plant = EnemyBody.Add<PlantEnemy>(o, "Plant", radius: 2.4f, speed: 0);
        (plant._life, plant._points, plant._deathVariations, plant._strikesHard) = (300, 220, 4, true);
        (plant._isRooted, plant._body.Mass) = (true, 150);        // nothing throws it far
        (plant._maxMeleeAttackDistance, plant._meleeAttackRadius, plant._meleeAttackDamage, plant._meleeAttackCooldownDuration) = (8, 8, 20, 1);
        (plant._maxAreaAttackDistance, plant._areaAttackCooldownDuration) = (30, 1.5f);
        (plant._dropCashProbability, plant._totalCashValue) = (60, 60);
        plant._attackCenter = o.AddAt("AttackCenter", new(0, 1, 3));
        plant._pull = o.AddChild("Pull").Add<Line>();
        (plant._pull.Color, plant._pull.StartWidth, plant._pull.EndWidth) = (new(1, 0.3f, 0.1f, 0.5f), 1.2f, 0.2f);
        EnemyBody.SetDeath(plant, "Plant", "plant-death", 2);
        // The tentacle hangs on the "body" bone and moves along with it, but has an animator of
        // its own. That one is returned here, so the plant can drive it apart from its _animator.
        plant._tentaclesAnimator = EnemyBody.AddTentacle(plant, "body", new(0, -0.6f, -1.8f), new(-50, 0, 0), 0.6f);
    }

    [Template("Objects/Misc/PlantFallingObject")]
    private static void PlantFallingObject(SceneObject o)
    {
        var fallen = Bosses.AddStrike<PlantFallingObject>(o, "CeilingSlab", "CeilingBeams", "CeilingFan");
        (fallen._damage, fallen._warningDuration) = (150, 0.6f);
    }

    [Template("Objects/Misc/PlantEnemyAttackArea")]
    private static void PlantAttackArea(SceneObject o)
    {
        // The chained assignment hands the new child to both the field and the local, not the
        // component that Add returns.
        var circle = o.Add<PlantEnemyAttackArea>()._circle = o.AddChild("Circle");
        circle.Add<Renderer>().Model = "WarningRim";
        // The f matters: 5 / 8 in whole numbers would be 0 and the rim would vanish, while this
        // gives 0.625.
        circle.Transform.LocalScale = new(5 / 8f);
    }

    [Template("Objects/Enemies/BipedMonster")]
    private static void Biped(SceneObject o)
    {
        // Two attacks share one cooldown of 1.4. Stopping at 5 leaves the target within the bite's
        // 6.5, and the tongue covers the distance up to 16.
        var biped = EnemyBody.Add<BipedMonster>(o, "BipedMonster", radius: 2.4f, speed: 9);
        (biped._life, biped._points, biped._deathVariations, biped._agent.StoppingDistance, biped._strikesHard) = (700, 600, 4, 5, true);
        (biped._tongueAttackDistance, biped._tongueAttackDamage, biped._attackCooldownDuration) = (16, 24, 1.4f);
        (biped._biteAttackDistance, biped._biteAttackRadius, biped._biteAttackDamage) = (6.5f, 3, 27);
        (biped._dropCashProbability, biped._totalCashValue) = (100, 180);
        biped._biteAttackCenter = o.AddAt("BiteCenter", new(0, 3, 4));
        EnemyBody.SetDeath(biped, "BipedMonster", "biped-monster-death", 2);
        EnemyBody.AddHitBox(biped, "tail", new(1.6f, 6, 2.6f));
        // The collider sits on the tongue's first bone and so moves with the animation. Centred at
        // -6 and 14 long, it runs from -13 to 1 along the bone's Z. As a trigger it reports
        // contact without pushing.
        var tongue = biped._animator.AddHeld("tongue1");
        biped._tongueCollider = tongue.Add<BipedMonsterTongueCollider>();
        var box = tongue.Add<BoxCollider>();
        (box.Center, box.Size, box.IsTrigger) = (new(0, 0, -6), new(1.2f, 6, 14), true);
    }

    [Template("Objects/Enemies/CompositeEnemy")]
    private static void Composite(SceneObject o)
    {
        var composite = EnemyBody.Add<CompositeEnemy>(o, "Composite", radius: 2.3f, speed: 6);
        (composite._life, composite._points, composite._deathVariations) = (600, 500, 4);
        (composite._dropCashProbability, composite._totalCashValue) = (100, 150);
        (composite._deathSound, composite._deathSoundVolume) = ("Enemies/composite-death", 2);
        // Four snakes grow from the bone "lump", each 1.3 out in its own heading: two to the front
        // at 40 degrees either side, two to the back at 130. Each is a body part with 120 life of
        // its own, besides the 600 of the main body, which it refers to as its _mainEnemy.
        foreach (float heading in new[] { 40, -40, 130, -130 })
            composite._subEnemies.Add(EnemyBody.AddSnake(composite, "lump", Angle.Direction(heading) * 1.3f, heading, life: 120));
    }
}
