/*
 * Builds blood marks, flying flesh and debris, each template filling one scene object with
 * components and wiring their fields to each other. The templates don't call one another and share
 * no state of their own.
 */
namespace Drossen.Content;

/// <summary>Blood, pieces of flesh and debris.</summary>
internal static class Gore
{
    [Template("Objects/Misc/Bloodsplat")]
    private static void Bloodsplat(SceneObject o)
    {
        var mark = o.AddChild("Mark");
        // Tilted on a child of its own, so the root with its Bloodsplat stays upright.
        mark.Transform.LocalAngles = new(90, 0, 0);
        var splat = o.Add<Bloodsplat>();
        splat._decal = mark.Add<Decal>();
        splat._decal.Material = SharedMaterials.BloodsplatMaterial;
    }

    [Template("Objects/Misc/BloodDecalWall")]
    private static void BloodDecalWall(SceneObject o)
    {
        var blood = o.Add<BloodDecalWall>();
        blood._projector = o.Add<Decal>();
        blood._projector.Size = new(5);
    }

    [Template("Objects/Misc/Gib")]
    private static void Gib(SceneObject o)
    {
        o.Layer = Layers.Number("CollidingWithFloor");
        var gib = o.Add<Gib>();
        gib._body = o.Add<Body>();
        (gib._body.Mass, gib._body.Drag, gib._addTorque) = (16, 1, true);
        o.Add<SphereCollider>().Radius = 0.4f;
        // Both shapes hang below Look and are active as built; nothing here chooses between them.
        gib._look = o.AddChild("Look");
        (gib._gib0, gib._gib1) = (AddShape("GutsPile"), AddShape("Gib"));
        o.Add<BloodyGib>()._body = gib._body;

        SceneObject AddShape(string model)
        {
            var shape = gib._look.AddChild(model);
            shape.Add<Renderer>().Model = model;
            return shape;
        }
    }

    [Template("Objects/Misc/GenericDebris")]
    private static void GenericDebris(SceneObject o)
    {
        // The root is its own look, so hiding or scaling _look would reach the whole object.
        o.Add<Debris>()._look = o;
        o.Add<Renderer>().Model = "Debris";
    }
}
