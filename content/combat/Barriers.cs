namespace Drossen.Content;

/// What abilities put around the volunteer.
internal static class Barriers
{
    [Template("Objects/Abilities/Extra/ShieldBarrier")]
    private static void Shield(SceneObject o)
    {
        o.Layer = Layers.Number("PlayerShield");
        Add(o, "shields/bubble");
        var volume = o.Add<SphereCollider>();
        (volume.Radius, volume.IsTrigger) = (3.8f, true);
    }

    [Template("Objects/Abilities/Extra/PressureShieldBarrier")]
    private static void PressureShield(SceneObject o) => Add(o, "shields/pressure");

    [Template("Objects/Abilities/Extra/NeuroShieldBarrier")]
    private static void NeuroShield(SceneObject o) => Add(o, "shields/neuro");

    [Template("Objects/Abilities/Extra/BurningShieldBarrier")]
    private static void BurningShield(SceneObject o) => Add(o, "shields/burning");

    [Template("Objects/Abilities/Extra/RadialIndicator")]
    private static void RadialIndicator(SceneObject o)
    {
        o.Transform.LocalPosition = new(0, 0.08f, 0);
        var ring = o.Add<Renderer>();
        (ring.Mesh, ring.Material, ring.Cast) = (Interactables.Ring, Materials.Flat("RadialIndicator", "#59E8FF"), false);
    }

    private static void Add(SceneObject o, string effect)
    {
        var particles = o.Add<ParticleSystem>();
        (particles.Effect, particles.PlaysAtOnce) = (effect, true);
    }

    [Template("Objects/WeaponsExtra/FlamethrowerEnemyBurningPS")]
    private static void Burning(SceneObject o)
    {
        var burning = o.Add<FlamethrowerEnemyBurningPS>();
        burning._ps = o.Add<ParticleSystem>();
        burning._ps.Effect = "fire/burning";
    }
}
