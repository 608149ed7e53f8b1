namespace Drossen.Content;

/// What gadgets put into the world.
internal static class Gadgets
{
    [Template("Objects/Gadgets/HandGrenade")]
    private static void HandGrenade(SceneObject o) => o.Add<HandGrenade>()._rb = Projectiles.AddThrown(o, "HandGrenade", 0.35f, mass: 1.6f);

    [Template("Objects/Gadgets/AntiTankMine")]
    private static void AntiTankMine(SceneObject o)
    {
        o.Add<Renderer>().Model = "AntiTankMine";
        var mine = o.Add<AntiTankMine>();
        mine._audioSource = o.Add<AudioSource>();
        var plate = o.Add<BoxCollider>();
        (plate.Center, plate.Size, plate.IsTrigger) = (new(0, 1, 0), new(2.4f, 2, 2.4f), true);
        mine._emissive = o.AddChild("Light");
        mine._emissive.Add<Renderer>().Model = "AntiTankMineLight";
        mine._emissive.AddLight("#FF3018", 0.8f, 9);
    }
}
