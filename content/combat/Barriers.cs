namespace Drossen.Content;

/// What abilities put around the volunteer.
internal static class Barriers
{
    [Template("Objects/Abilities/Extra/ShieldBarrier")]
    private static void Shield(SceneObject o)
    {
        o.Layer = Layers.Number("PlayerShield");
        o.AddEffect("shields/bubble", playsAtOnce: true);
        var volume = o.Add<SphereCollider>();
        (volume.Radius, volume.IsTrigger) = (3.8f, true);
    }

    [Template("Objects/Abilities/Extra/PressureShieldBarrier")]
    private static void PressureShield(SceneObject o) => o.AddEffect("shields/pressure", playsAtOnce: true);

    [Template("Objects/Abilities/Extra/NeuroShieldBarrier")]
    private static void NeuroShield(SceneObject o) => o.AddEffect("shields/neuro", playsAtOnce: true);

    [Template("Objects/Abilities/Extra/BurningShieldBarrier")]
    private static void BurningShield(SceneObject o) => o.AddEffect("shields/burning", playsAtOnce: true);

    [Template("Objects/Abilities/Extra/RadialIndicator")]
    private static void RadialIndicator(SceneObject o)
    {
        o.Transform.LocalPosition = new(0, 0.08f, 0);
        var ring = o.Add<Renderer>();
        (ring.Mesh, ring.Material, ring.Cast) = (Interactables.Ring, Materials.Flat("RadialIndicator", "#59E8FF"), false);
    }

    [Template("Objects/WeaponsExtra/FlamethrowerEnemyBurningPS")]
    private static void Burning(SceneObject o)
    {
        var burning = o.Add<FlamethrowerEnemyBurningPS>();
        burning._ps = o.AddEffect("fire/burning");
    }
}
