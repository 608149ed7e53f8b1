/*
 * Templates for short bursts of sparks, blood, dust and gas, and for explosions. Most go through
 * AddBurst, which puts one particle effect on the object and hands it to a PooledBurst component.
 * The explosion has a sound besides, and the two kinds of debris keep their particles on children.
 * No effect here plays at once, so each waits for its component to start it.
 */
namespace Drossen.Content;

/// <summary>What shots and blasts leave in the air for a moment.</summary>
internal static class Effects
{
    /// <summary>
    /// SparksExplosion serves six templates, which differ in nothing but the effect's name; a new
    /// impact of this sort needs no new class.
    /// </summary>
    [Template("Objects/Misc/SparksProjectileImpact")]
    private static void Impact(SceneObject o) => AddBurst<SparksExplosion>(o, "hits/wall");

    [Template("Objects/Misc/PlasmaImpactParticles")]
    private static void PlasmaImpact(SceneObject o) => AddBurst<SparksExplosion>(o, "hits/plasma");

    [Template("Objects/Misc/SparksExplosionBig")]
    private static void BigSparks(SceneObject o) => AddBurst<SparksExplosion>(o, "hits/sparks");

    [Template("Objects/Misc/ShieldImpact")]
    private static void ShieldImpact(SceneObject o) => AddBurst<SparksExplosion>(o, "shields/impact");

    [Template("Objects/Misc/BlowImpact")]
    private static void BlowImpact(SceneObject o) => AddBurst<SparksExplosion>(o, "hits/blow");

    [Template("Objects/Misc/ShellBurst")]
    private static void ShellBurst(SceneObject o) => AddBurst<SparksExplosion>(o, "bosses/shell");

    /// <summary>
    /// The blood templates share the BloodBurst component in the same way, from a graze to a full
    /// burst.
    /// </summary>
    [Template("Objects/Misc/BloodImpact")]
    private static void BloodImpact(SceneObject o) => AddBurst<BloodBurst>(o, "blood/hit");

    [Template("Objects/Misc/BloodGraze")]
    private static void BloodGraze(SceneObject o) => AddBurst<BloodBurst>(o, "blood/graze");

    /// <summary>
    /// As a type argument BloodBurst means the component, although this method bears the same name.
    /// </summary>
    [Template("Objects/Misc/BloodBurst")]
    private static void BloodBurst(SceneObject o) => AddBurst<BloodBurst>(o, "blood/burst");

    [Template("Objects/Misc/GibsPS")]
    private static void Gibs(SceneObject o) => AddBurst<GibsPS>(o, "blood/gibs");

    [Template("Objects/Misc/DestructibleWallSmokePS")]
    private static void WallSmoke(SceneObject o) => AddBurst<DestructibleWallSmokePS>(o, "dust/wallsmoke");

    [Template("Objects/Misc/DestructibleWallDebrisPS")]
    private static void WallDebris(SceneObject o) => AddBurst<DestructibleWallDebrisPS>(o, "dust/wallpieces");

    [Template("Objects/Misc/GasBurn")]
    private static void GasBurn(SceneObject o) => AddBurst<GasBurn>(o, "steam/seethe");

    /// <summary>
    /// T must derive from PooledBurst, which declares the _particles field that is filled here;
    /// new() lets the object create the component.
    /// </summary>
    private static void AddBurst<T>(SceneObject o, string effect) where T : PooledBurst, new()
    {
        var particles = o.AddEffect(effect);
        // The field must be set here, since the component is not told in any other way which
        // particles are its own.
        o.Add<T>()._particles = particles;
    }

    [Template("Objects/Misc/Explosion")]
    private static void Explosion(SceneObject o)
    {
        var explosion = o.Add<Explosion>();
        explosion._audioSource = o.Add<AudioSource>();
        // Far more than the 90 that a gadget's voice has by default: a blast is heard from afar.
        explosion._audioSource.Range = 170;
        explosion._smokePS = o.AddEffect("explosions/blast");
    }

    /// <summary>
    /// Adds the component first and then the child with its particles, as C# evaluates the left
    /// side of an assignment before the right.
    /// </summary>
    [Template("Objects/Misc/RadialDebris")]
    private static void RadialDebris(SceneObject o) => o.Add<RadialDebris>()._particles = AddBelow(o, "dust/debris");

    [Template("Objects/Misc/HeavyImpactDebris")]
    private static void HeavyImpactDebris(SceneObject o)
    {
        // Two effects at once, a ring of dust and flying pieces. Both children are named
        // Particles, so tell them apart by these fields and not by name.
        var debris = o.Add<HeavyImpactDebris>();
        debris._smokePs = AddBelow(o, "dust/ring");
        debris._particles = AddBelow(o, "dust/debris");
    }

    /// <summary>
    /// A child for each call, so that one object can carry several effects, each with its own
    /// transform.
    /// </summary>
    private static ParticleSystem AddBelow(SceneObject o, string effect) => o.AddChild("Particles").AddEffect(effect);
}
