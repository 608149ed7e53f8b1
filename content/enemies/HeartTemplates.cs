/*
 * Builds the boss, its sleeping and dead figures, and the pillars, mines and blast wave that go
 * with it. Boss starts from EnemyBody.Add, whose animator then carries the gun belt and the nodes,
 * and leaves guns, nodes, rim and beat to helpers. AddBeat also serves Asleep, so a change to it
 * is heard both before and during the fight. AddPillar and AddWave are internal and take the model
 * or the wave type from their caller, so other classes can build their own variants with them.
 */
namespace Drossen.Content;

/// <summary>The heart before, during and after its fight, with everything that belongs to it.</summary>
internal static class HeartTemplates
{
    /// <summary>
    /// Feeds both the wave's radius and the scale of the rim that is drawn, so that warning and
    /// damage grow together.
    /// </summary>
    private const float BLAST_RADIUS = 20;
    private const int GUNS = 3;

    [Template("Objects/Enemies/Heart")]
    private static void Boss(SceneObject o)
    {
        o.Name = "Heart";
        var heart = EnemyBody.Add<Heart>(o, "Heart", radius: 4.4f, speed: 5.5f);
        heart._body.Mass = 40;         // shots don't shove a giant about
        (heart._life, heart._points, heart._healthBarType, heart._strikesHard) = (10500, 3500, AbstractEnemy.HealthBarType.BOSS, true);
        (heart._maxMeleeDistance, heart._meleeAttackRadius, heart._attackDamage, heart._agent.StoppingDistance) = (13, 6.5f, 32, 9);
        // A radius of 6.5 around z 7 spans 0.5 to 13.5, just past the _maxMeleeDistance of 13;
        // moving one calls for a look at the others.
        heart._attackCenter = o.AddAt("AttackCenter", new(0, 3, 7));
        heart._minShootingOrMinesDistance = 14;
        (heart._blastWaveRadius, heart._blastWaveDamage, heart._forcedAttackCooldownDuration) = (BLAST_RADIUS, 80, 2.5f);
        var belt = heart._animator.AddHeld("belt");
        // Spaces the guns evenly: yaws of 0, 120 and 240 for three. The f keeps the division from
        // dropping a fraction with other counts, such as 360 / 7.
        for (int i = 0; i < GUNS; i++)
            heart._guns.Add(AddGun(belt, i * 360f / GUNS));
        var back = heart._animator.AddHeld("low");
        // The cast gives the list a type, without which foreach can't take it. All three places
        // have a negative z, on the side away from the attack centre.
        foreach (var place in (ReadOnlySpan<Vector3>)[new(-0.4f, 1, -5), new(4.8f, 0.8f, -3.2f), new(-4.8f, 0.8f, -3.2f)])
            AddNode(heart, back.AddAt("Node", place));
        heart._legs = EnemyBody.AddLegs(heart, stride: 3.2f, ("leg", "shin", new(8.8f, 0.1f, 6.8f)), ("hind", "hock", new(8.2f, 0.1f, -7.4f)));
        heart._legs._lift = 1.6f;
        heart._blastChargingPS = o.AddAt("Charge", new(0, 6, 0)).AddEffect("bosses/charge");
        heart._secondaryAudioSource = o.AddChild("Breath").Add<AudioSource>();
        (heart._blastRim, heart._blastFill) = AddRim(o);
        (heart._tear, heart._spurt) = (o.AddChild("Tear").AddEffect("heart/tear"), o.AddChild("Spurt").AddEffect("heart/spurt"));
        // The returned pulse isn't needed: the boss keeps its default volume and range, which
        // Asleep changes.
        AddBeat(o, heart._animator);
        EnemyBody.SetDeath(heart, "Heart", "heart-death", 5);
        (heart._achievement, heart._music, heart._musicVolume, heart._musicIsBare) = (SteamAchievementsManager.Ach_Heart, "heart-boss-fight-loop", 0.4f, true);
        (heart._dropCashProbability, heart._totalCashValue) = (100, 700);
    }

    /// <summary>On the belt, and turned with it.</summary>
    private static HeartGun AddGun(SceneObject belt, float yaw)
    {
        // The gun sits at the middle of the belt and only turns; its distance comes from the
        // muzzle. At yaw 120 the muzzle's z of 9.6 puts it at about x 8.3, z -4.8 on the belt.
        var o = belt.AddChild("Gun");
        o.Layer = Layers.Number("Enemies");
        o.Transform.LocalAngles = new(0, yaw, 0);
        var gun = o.Add<HeartGun>();
        (gun._weaponId0, gun._weaponId1, gun._audioSource) = ("RifleCal22", "PlasmaRifle", o.Add<AudioSource>());
        gun._audioSource.Range = 70;       // there are several, and they fire at once
        var muzzle = o.AddAt("Muzzle", new(0, 0, 9.6f));
        (gun._shootStartPoint, gun._sparks) = (muzzle.Transform, muzzle.AddEffect("weapons/machinegun"));
        gun._sight = o.AddChild("Sight").Add<Line>();
        (gun._sight.StartWidth, gun._sight.EndWidth, gun._sight.Color) = (0.3f, 0.3f, new(1, 0.15f, 0.1f, 0.7f));
        gun._sight.Style = LineStyle.Sight;
        return gun;
    }

    private static void AddNode(Heart heart, SceneObject o)
    {
        const int LIFE = 700;
        var node = EnemyBody.AddPart<HeartNode>(heart, o, "HeartNode", LIFE, new(3.4f, 9, 3));
        node._bodyShare = 1.5f;
        (node._burst, node._light) = (o.AddChild("Burst").AddEffect("blood/gibs"), o.AddLight(new Vector3(0, 0, -1), "#FFB040", 1.6f, 12));
    }

    private static (SceneObject Rim, SceneObject Fill) AddRim(SceneObject o)
    {
        var rim = o.AddChild("BlastRim");
        rim.Transform.LocalScale = new(BLAST_RADIUS, 1, BLAST_RADIUS);
        rim.Add<Renderer>().Model = "BlastRim";
        // A child of the rim, so it inherits the blast radius: a local scale of 0.5 reaches half
        // as far as the scale of 1.
        var fill = rim.AddChild("Fill");
        fill.Add<Renderer>().Model = "BlastFill";
        return (rim, fill);
    }

    private static HeartPulse AddBeat(SceneObject o, Animator animator)
    {
        var pulse = o.Add<HeartPulse>();
        (pulse._animator, pulse._audioSource) = (animator, o.AddChild("Beat").Add<AudioSource>());
        o.AddLight(new(0, 9, 0), "#FF2A3C", 3, 40).Object.Add<Heartbeat>();
        return pulse;
    }

    /// <summary>The heart before the fight, heard from three rooms away.</summary>
    [Template("Objects/Props/HeartAsleep")]
    private static void Asleep(SceneObject o)
    {
        const float HEARD = 130;
        // Neither EnemyBody nor Heart is used here, so figure, animator and box are put together
        // by hand.
        var figure = o.AddChild("Figure");
        figure.Add<Renderer>().Model = "Heart";
        var animator = figure.Add<Animator>();
        animator.Controller = "HeartAsleep";
        var pulse = AddBeat(o, animator);
        pulse._audioSource.Range = HEARD;
        o.Layer = Layers.Number("Enemies");
        var body = o.Add<BoxCollider>();
        (body.Center, body.Size) = (new(0, 5, 0), new(9, 10, 11));
        o.Add<HeartAsleep>()._spurt = o.AddChild("Spurt").AddEffect("blood/gibs");
        pulse._volume = 2;
    }

    /// <summary>What is left of the heart on later visits.</summary>
    [Template("Objects/Props/HeartRemains")]
    private static void Remains(SceneObject o) => o.Add<Renderer>().Model = "HeartRemains";

    [Template("Objects/Misc/HallPillar")]
    private static void Pillar(SceneObject o) => AddPillar(o, "HallPillar", new(6.4f, 10, 6.4f));

    /// <summary>Cover that blasts bring down.</summary>
    /// <param name="model">There are two more of its name, with "Cracked" and "Stump" behind it.</param>
    internal static HallPillar AddPillar(SceneObject o, string model, Vector3 size)
    {
        o.Layer = Layers.Number("Environment");
        var pillar = o.Add<HallPillar>();
        // Centred at half its height so that it stands on the floor: a height of 10 gives a box
        // from y 0 to 10.
        pillar._boxCollider = o.Add<BoxCollider>();
        (pillar._boxCollider.Center, pillar._boxCollider.Size) = (new(0, size.Y / 2, 0), size);
        (pillar._whole, pillar._cracked, pillar._stump) = (Bosses.Show(o, model), Bosses.Show(o, model + "Cracked"), Bosses.Show(o, model + "Stump"));
        return pillar;
    }

    [Template("Objects/Misc/HeartMine")]
    private static void Mine(SceneObject o)
    {
        var mine = o.Add<HeartMine>();
        (mine._body, mine._fuse) = (Projectiles.AddThrown(o, HeartMine.NAME, 0.8f, mass: 2), o.Add<Fuse>());
        o.AddLight(new(0, 2, 0), "#FF3018", 1.5f, 12);
    }

    [Template("Objects/Misc/HeartBlastWave")]
    private static void BlastWave(SceneObject o) => AddWave<HeartBlastWave>(o);

    /// <summary>
    /// T needs a parameterless constructor, and BlastWave supplies the fields set here, so a
    /// subclass gets its sound, smoke and front without code of its own.
    /// </summary>
    internal static void AddWave<T>(SceneObject o) where T : BlastWave, new()
    {
        var wave = o.Add<T>();
        (wave._audioSource, wave._smokePS) = (o.Add<AudioSource>(), o.AddEffect("bosses/wave"));
        wave._front = o.AddChild("Front");
        wave._front.Add<Renderer>().Model = "BlastFront";
    }
}
