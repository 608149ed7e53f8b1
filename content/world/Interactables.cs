namespace Drossen.Content;

/// <summary>What all things that the player uses have: a body that hands find, and a ring on the floor that grows when the player comes near.</summary>
internal static class Interactables
{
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
        (circle.Mesh, circle.Material, circle.Cast) = (Rings.Whole, Materials.Flat("Circle", "#59E8FF"), false);
        return used;
    }

    /// <summary>What stands in their way, as a machine does and a crate does not. Looks go over it.</summary>
    internal static void StopShots(SceneObject o)
    {
        const float SHOTS = 2.2f, LOOKS = 2.9f;
        var box = o.Get<BoxCollider>()!;
        float top = box.Center.Y + box.Size.Y / 2;
        if (top <= SHOTS || top - box.Size.Y > SHOTS)
            return;
        var block = o.AddChild("Block");
        block.Layer = Layers.Number("Environment");
        float height = Math.Min(top, LOOKS);
        var body = block.Add<BoxCollider>();
        (body.Center, body.Size) = (box.Center with { Y = height / 2 }, box.Size with { Y = height });
    }

    /// <summary>Blinks until it is used.</summary>
    internal static Renderer AddLamp(SceneObject o, Vector3 place, float scale = 1)
    {
        var lamp = o.AddAt("Lamp", place);
        lamp.Transform.LocalScale = new(scale);
        var renderer = lamp.Add<Renderer>();
        renderer.Model = "SwitchLamp";
        return renderer;
    }
}
