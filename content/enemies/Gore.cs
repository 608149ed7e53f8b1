namespace Drossen.Content;

/// What is left of them: blood, flesh, and what they carried.
internal static class Gore
{
    [Template("Objects/Misc/Bloodsplat")]
    private static void Bloodsplat(SceneObject o)
    {
        var mark = o.AddChild("Mark");
        mark.Transform.LocalAngles = new(90, 0, 0);
        var splat = o.Add<Bloodsplat>();
        splat._decal = mark.Add<Decal>();
        splat._decal.Material = GameData.bloodsplatMaterial;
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
        var gib = AddBit<Gib>(o, radius: 0.4f, mass: 16);
        (gib._gib0, gib._gib1) = (AddShape("GutsPile"), AddShape("Gib"));
        o.Add<BloodyGib>()._rb = gib._rb;

        SceneObject AddShape(string model)
        {
            var shape = gib._look.AddChild(model);
            shape.Add<Renderer>().Model = model;
            return shape;
        }
    }

    /// It slides over the floor, not on it: hundreds lie about, and what touches nothing soon costs nothing.
    [Template("Objects/Misc/GenericDebris")]
    private static void GenericDebris(SceneObject o)
    {
        var debris = AddBit<Debris>(o, radius: 0.2f, mass: 3);
        (debris._rb.Drag, debris._rb.AngularDrag, debris._rb.UseGravity, debris._rb.FreezePosition) = (4, 4, false, Axes.Y);
        o.Get<SphereCollider>()!.Center = new(0, 0.3f, 0);
        debris._look.Add<Renderer>().Model = "Debris";
    }

    /// It touches walls and the floor, and nobody's feet.
    private static T AddBit<T>(SceneObject o, float radius, float mass) where T : LooseBit, new()
    {
        o.Layer = Layers.Number("CollidingWithFloor");
        var bit = o.Add<T>();
        bit._rb = o.Add<Body>();
        (bit._rb.Mass, bit._rb.Drag, bit._addTorque) = (mass, 1, true);
        o.Add<SphereCollider>().Radius = radius;
        bit._look = o.AddChild("Look");
        return bit;
    }
}
