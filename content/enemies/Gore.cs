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
        var gib = AddPiece<Gib>(o, "", radius: 0.4f, mass: 16);
        gib._gib0 = AddShape("GutsPile");
        gib._gib1 = AddShape("Gib");
        o.Add<BloodyGib>()._rb = gib._rb;

        SceneObject AddShape(string model)
        {
            var shape = o.AddChild(model);
            shape.Add<Renderer>().Model = model;
            return shape;
        }
    }

    [Template("Objects/Misc/GenericDebris")]
    private static void GenericDebris(SceneObject o) => AddPiece<Debris>(o, "Debris", radius: 0.2f, mass: 3);

    /// It touches walls and the floor, and nobody's feet.
    private static T AddPiece<T>(SceneObject o, string model, float radius, float mass) where T : LooseBit, new()
    {
        o.Layer = Layers.Number("CollidingWithFloor");
        var piece = o.Add<T>();
        piece._rb = o.Add<Body>();
        (piece._rb.Mass, piece._rb.Drag, piece._addTorque) = (mass, 1, true);
        o.Add<SphereCollider>().Radius = radius;
        if (model != "")
            o.Add<Renderer>().Model = model;
        return piece;
    }
}
