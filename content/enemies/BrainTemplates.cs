/*
 * Builds the final boss, its projectile, wave and tentacles, and the tank, cover, switch and light
 * of its room. Brain makes the common enemy body first and then lets AddTools and AddLegs fill in
 * the attacks, since both need the animator and object made by then. The tank shows figures of the
 * same model that are separate from the boss itself. Strikes, pillars and waves come from builders
 * shared with other bosses.
 */
namespace Drossen.Content;

/// <summary>The last boss, the machines that it has grown through, and the switch that it guards.</summary>
internal static class BrainTemplates
{
    /// <summary>
    /// Height of the core above the floor, shared by the charge effect and the mouth, so that the
    /// spit leaves from where the glow gathers.
    /// </summary>
    private const float CORE = 6;

    [Template("Objects/Enemies/Brain")]
    private static void Brain(SceneObject o)
    {
        o.Name = "Brain";
        // The box from Add would be 9.6 wide and as high as the model, and the stopping distance
        // 6.4; both are replaced below. Only the box's size changes: its centre stays at half the
        // height taken from the model.
        var brain = EnemyBody.Add<Brain>(o, "Brain", radius: 4.8f, speed: 7);
        (brain._life, brain._points, brain._healthBarType, brain._strikesHard) = (12500, 5000, AbstractEnemy.HealthBarType.BOSS, true);
        (brain._boxCollider.Size, brain._agent.StoppingDistance) = (new(9.4f, 8, 10), 8);
        brain._body.Mass = 60;
        AddTools(brain);
        AddLegs(brain);
        (brain._coreLight, brain._charge) = (o.AddLight(new(0, 10, 0), "#FFC060", 2.6f, 30), o.AddAt("Core", new(0, CORE, 0)).AddEffect("bosses/charge"));
        brain._secondaryAudioSource = o.AddChild("Voice").Add<AudioSource>();
        EnemyBody.SetDeath(brain, "Brain", "brain-death", 2);
        (brain._achievement, brain._music, brain._musicVolume, brain._musicIsBare) = (SteamAchievementsManager.Ach_Brain, "brain-boss-fight-loop", 0.2f, true);
        (brain._dropCashProbability, brain._totalCashValue) = (100, 700);
    }

    private static void AddTools(Brain brain)
    {
        // The centre of the saw's blow is held by the blade's bone, so damage and sparks follow
        // the animation. The mouth below is fixed to the root instead and does not sway with the
        // figure.
        brain._sawAttackCenter = brain._animator.AddHeld("blade");
        (brain._sawDamage, brain._sawMeleeAttackRadius, brain._maxSawMeleeDistance, brain._sawFollowingCooldown) = (6, 4, 14, 14);
        brain._sawSparks = brain._sawAttackCenter.AddChild("Sparks").AddEffect("electric/grind");
        brain._spitStartPoint = brain.Object.AddAt("Mouth", new(0, CORE, 0)).Transform;
        (brain._spitAttackDamage, brain._minSpitShootingDistance, brain._spitAttackCooldown) = (8, 18, 6);
    }

    private static void AddLegs(Brain brain)
    {
        // Three pairs, front to back, given for the right side and mirrored for the left. The feet
        // rest up to 10.88 from the middle, far outside the box, which ends at 4.7.
        brain._legs = EnemyBody.AddLegs(brain, stride: 4.2f,
            ("l0", "k0", new(8.96f, 0.08f, 8.32f)), ("l1", "k1", new(10.88f, 0.08f, -0.32f)), ("l2", "k2", new(8.96f, 0.08f, -9.28f)));
        (brain._legs._frontStrikes, brain._legs._lift, brain._legs._stepDuration) = (true, 2, 0.2f);
        brain._legsMeleeAttackCenter = brain.Object.AddAt("AttackCenter", new(0, 1, 9));
        (brain._legsMeleeAttackDamage, brain._maxLegsMeleeDistance, brain._legsMeleeAttackRadius) = (40, 15, 7);
        brain._tentaclesAttackPS = brain.Object.AddChild("Tentacles").AddEffect("bosses/tentacles");
        (brain._tentaclesAttackCooldown, brain._minBlastShootingDistance, brain._blastCooldown) = (8, 22, 9);
    }

    [Template("Objects/Misc/EmergingTentacle")]
    private static void EmergingTentacle(SceneObject o)
    {
        // A start of -25 lies below the floor, so the striker rises where the other strikes fall.
        var tentacle = Bosses.AddStrike<WarnedStrike>(o, "TentacleHook", "TentacleTwins", "TentacleMaw");
        (tentacle._startY, tentacle._warningDuration, tentacle._moveDuration, tentacle._hitAt, tentacle._damage) = (-25, 0.45f, 0.75f, 0.25f, 40);
        // Show leaves the renderer unmarked, as suits debris; these are living parts, so each
        // variant gets the mark of an enemy. The Get cannot come back empty, since Show has just
        // added the renderer.
        foreach (var variant in tentacle._variants)
            variant.Get<Renderer>()!.Mark = ClassMark.Enemy;
        tentacle._striker.AddLight(new Vector3(0, 8, 3), "#FF7048", 2, 18);
        tentacle._smoke = o.AddChild("Smoke").AddEffect("brain/burst");
    }

    [Template("Objects/Projectiles/BrainBlastProjectile")]
    private static void BrainBlastProjectile(SceneObject o)
    {
        Projectiles.Add<BrainBlastProjectile>(o, "BrainBlast", 0.8f);
        o.AddLight("#FF8040", 2.4f, 26);
        // No field keeps this effect, so it has to start by itself.
        o.AddChild("Trail").AddEffect("brain/blast", playsAtOnce: true);
    }

    /// <summary>The glass tank in which the brain sleeps before the fight.</summary>
    [Template("Objects/Misc/BrainGlass")]
    private static void BrainGlass(SceneObject o)
    {
        var glass = o.Add<BrainGlass>();
        (glass._whole, glass._broken) = (Bosses.Show(o, "BrainGlass"), Bosses.Show(o, "BrainGlassBroken"));
        // Both states share one scale, so the glass does not jump in size when one replaces the
        // other.
        glass._whole.Transform.LocalScale = glass._broken.Transform.LocalScale = new(1.15f);
        // The layer and the collider belong to the whole tank alone, so they go with it and the
        // broken one does not block. The capsule is 40 high around 4, from -16 to 24; its round
        // ends take 9 each, which leaves an upright wall from -7 to 15, across the floor.
        glass._whole.Layer = Layers.Number("Environment");
        var wall = glass._whole.Add<CapsuleCollider>();
        (wall.Radius, wall.Height, wall.Center) = (9, 40, new(0, 4, 0));
        glass._whole.AddAt("Bubbles", new(0, 2, 0)).AddEffect("brain/bubbles", playsAtOnce: true);
        (glass._sleeper, glass._remains) = (ShowBrain(o, "BrainAsleep"), ShowBrain(o, "BrainDead"));
        // Presses the dead figure to 9 percent of its height and slightly outward, so it lies
        // flat.
        glass._remains.Transform.LocalScale = new(1.1f, 0.09f, 1.1f);
        glass._burst = o.AddChild("Burst").AddEffect("brain/glass");
        glass._light = o.AddLight(new(0, 7, 0), "#60E8D0", 2.4f, 30);
    }

    /// <summary>
    /// Gives a figure with a renderer and an animator but no enemy, collider or agent, so it is for
    /// show only. Both figures use one model and differ in the controller.
    /// </summary>
    private static SceneObject ShowBrain(SceneObject o, string controller)
    {
        var brain = Bosses.Show(o, "Brain");
        brain.Add<Animator>().Controller = controller;
        return brain;
    }

    /// <summary>Cover in the room of the brain, which can be destroyed.</summary>
    [Template("Objects/Misc/OvergrownMachine")]
    private static void OvergrownMachine(SceneObject o) =>
        HeartTemplates.AddPillar(o, "Overgrown", new(6, 8, 4))._whole.AddLight(new Vector3(0, 5, 4), "#80E0D0", 1.1f, 16);

    [Template("Objects/Misc/BrainBlastWave")]
    private static void BlastWave(SceneObject o) => HeartTemplates.AddWave<BrainBlastWave>(o);

    [Template("Objects/Misc/SSLWFinalSwitch")]
    private static void FinalSwitch(SceneObject o)
    {
        Switches.Add<SSLWFinalSwitch>(o, "FinalSwitch", new(0, 3.2f, 0.75f));
        o.AddChild("Voice").Add<AudioSource>();
    }

    /// <summary>Dark until the last seconds run.</summary>
    [Template("Objects/Props/SurgeLight")]
    private static void SurgeLight(SceneObject o) => o.AddLight(new(0, 9, 0), "#BFF4FF", 0, 60);
}
