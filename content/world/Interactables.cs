namespace Drossen.Content;

/// What all things that the player uses have: a body that hands find, and a ring on the floor that grows when the player comes near.
internal static class Interactables
{
    /// Lies flat, a unit large.
    internal static readonly Mesh Ring = MakeRing();

    internal static T Add<T>(SceneObject o, string model, float ringSize = 2.4f) where T : AbstractInteractable, new()
    {
        o.Layer = Layers.Number("Interactables");
        var used = o.Add<T>();
        var body = o.AddChild("Body");
        var renderer = body.Add<Renderer>();
        (renderer.Model, renderer.Shade) = (model, ringSize * 0.8f);
        renderer.Mark = used is AbstractLootable or PickableItem ? ClassMark.Pickup : ClassMark.Prop;
        var box = o.Add<BoxCollider>();
        var bounds = Models.Get(model).Bounds;
        (box.Center, box.Size) = (bounds.Center, bounds.Size);
        used._visibleInvisibleTrigger = body.Add<VisibleInvisibleTrigger>();
        used._circle = o.AddAt("Circle", new(0, 0.06f, 0));
        used._circle.Transform.LocalScale = new(ringSize, 1, ringSize);
        var circle = used._circle.Add<Renderer>();
        (circle.Mesh, circle.Material, circle.Cast) = (Ring, Materials.Flat("Circle", "#59E8FF"), false);
        return used;
    }

    /// Blinks until it is used.
    internal static Renderer AddLamp(SceneObject o, Vector3 place, float scale = 1)
    {
        var lamp = o.AddAt("Lamp", place);
        lamp.Transform.LocalScale = new(scale);
        var renderer = lamp.Add<Renderer>();
        renderer.Model = "SwitchLamp";
        return renderer;
    }

    private static Mesh MakeRing()
    {
        const int SIDES = 32;
        const float INNER = 0.93f;
        var vertices = new Vertex[SIDES * 2];
        var indices = new List<int>();
        for (int i = 0; i < SIDES; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / SIDES);
            for (int j = 0; j < 2; j++)
                vertices[i * 2 + j] = new()
                {
                    Position = new Vector3(sin, 0, cos) * (j == 0 ? INNER : 1), Normal = Vector3.UnitY, Color = uint.MaxValue, Bones = 255 << 16,
                };
            int a = i * 2, b = (i + 1) % SIDES * 2;
            indices.AddRange([a, a + 1, b + 1, a, b + 1, b]);
        }
        return new(vertices, [.. indices], [new(0, indices.Count)]);
    }
}
