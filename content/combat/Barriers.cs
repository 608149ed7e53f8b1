/*
 * Templates for the shields, fields and rings of abilities, and for the flames on a burning enemy.
 * The plain shields are an effect that plays as soon as the object is there. The emitters go
 * through AddField, which puts a ring from AddRing under such an effect, while the radial
 * indicator is the ring alone.
 */
namespace Drossen.Content;

/// <summary>What abilities put around the volunteer.</summary>
internal static class Barriers
{
    [Template("Objects/Abilities/Extra/ShieldBarrier")]
    private static void Shield(SceneObject o)
    {
        o.Layer = Layers.Number("PlayerShield");
        o.AddEffect("shields/bubble", playsAtOnce: true);
        // A trigger notices what enters without stopping it. The radius comes from the ability's
        // own constant, so both change together; the namespace is written out because Shield alone
        // would mean the method here.
        var volume = o.Add<SphereCollider>();
        (volume.Radius, volume.IsTrigger) = (Drossen.Shield.RADIUS, true);
    }

    [Template("Objects/Abilities/Extra/PressureShieldBarrier")]
    private static void PressureShield(SceneObject o) => o.AddEffect("shields/pressure", playsAtOnce: true);

    [Template("Objects/Abilities/Extra/NeuroShieldBarrier")]
    private static void NeuroShield(SceneObject o) => o.AddEffect("shields/neuro", playsAtOnce: true);

    [Template("Objects/Abilities/Extra/BurningShieldBarrier")]
    private static void BurningShield(SceneObject o) => o.AddEffect("shields/burning", playsAtOnce: true);

    [Template("Objects/Abilities/Extra/RadialIndicator")]
    private static void RadialIndicator(SceneObject o) => AddRing(o, Rings.Dashed, "#59E8FF");

    [Template("Objects/Abilities/Extra/BetaEmitterBarrier")]
    private static void BetaEmitter(SceneObject o) => AddField(o, Rings.Dashed, "#FFC23D", "shields/beta");

    [Template("Objects/Abilities/Extra/GammaEmitterBarrier")]
    private static void GammaEmitter(SceneObject o) => AddField(o, Rings.Toothed, "#8CFF3D", "shields/gamma");

    private static void AddField(SceneObject o, Mesh ring, string color, string effect)
    {
        AddRing(o, ring, color);
        o.AddEffect(effect, playsAtOnce: true);
    }

    private static void AddRing(SceneObject o, Mesh mesh, string color)
    {
        // The ring meshes have an outer radius of 1 and no scale is set here, so the reach must
        // come from the object's scale. Each object gets a flat material of its own, named after
        // the object, and casts no shadow.
        var ring = o.Add<Renderer>();
        (ring.Mesh, ring.Material, ring.Cast) = (mesh, Materials.Flat(o.Name, color), false);
    }

    [Template("Objects/WeaponsExtra/FlamethrowerEnemyBurningPS")]
    private static void Burning(SceneObject o)
    {
        var burning = o.Add<FlamethrowerEnemyBurningPS>();
        // Unlike the barriers this does not play at once; the component gets the particles to
        // start them itself.
        burning._particles = o.AddEffect("fire/burning");
    }
}
