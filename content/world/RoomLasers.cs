/*
 * Puts together the two ends of a beam, with the component type chosen by the caller. Both ends go
 * through AddPost, which adds the body and its box and returns the lamp's renderer for the
 * component to keep. Lights and, for the emitter, the weapon and sound are added after that.
 */
namespace Drossen.Content;

/// <summary>Beams across rooms: an emitter and what it faces.</summary>
internal static class RoomLasers
{
    internal static T Add<T>(SceneObject o) where T : RoomLaser, new()
    {
        var laser = o.Add<T>();
        laser._emissiveMeshRenderer = AddPost(o);
        (laser._laser, laser._audioSource) = (o.Add<LaserRifleHeavy>(), o.Add<AudioSource>());
        laser._audioSource.Range = 80;
        // The post's box is 2 deep and ends at z=1, so the muzzle at z=1.6 lies 0.6 in front of
        // it.
        laser._shootStartPoint = o.AddAt("Muzzle", new(0, 3, 1.6f)).Transform;
        laser._shootingLight = o.AddLight(new(0, 4, 3), "#FF7A3A", 0, 30);
        laser._activationLight = o.AddLight(new(0, 6, 0), "#59E8FF", 1, 14);
        return laser;
    }

    internal static void AddReceiver<T>(SceneObject o, string model = "BeamPost") where T : RoomLaserReceiver, new()
    {
        o.Layer = Layers.Number("Destructible");
        var receiver = o.Add<T>();
        receiver._emissiveMeshRenderer = AddPost(o, model);
        receiver._receivingLight = o.AddLight(new(0, 4, 2), "#FF7A3A", 1.4f, 24);
    }

    /// <summary>Its lamp tells whether it has power.</summary>
    private static Renderer AddPost(SceneObject o, string model = "BeamPost")
    {
        o.AddChild("Post").Add<Renderer>().Model = model;
        var box = o.Add<BoxCollider>();
        (box.Center, box.Size) = (new(0, 3, 0), new(2.4f, 6, 2));
        return Interactables.AddLamp(o, new(0, 5.2f, 0.9f), 1.6f);
    }
}
