namespace Drossen.Content;

/// What all things that the player uses have: a body that hands find, and a ring on the floor that grows when the player comes near.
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

    /// Blinks until it is used.
    internal static Renderer AddLamp(SceneObject o, Vector3 place, float scale = 1)
    {
        var lamp = o.AddAt("Lamp", place);
        lamp.Transform.LocalScale = new(scale);
        var renderer = lamp.Add<Renderer>();
        renderer.Model = "SwitchLamp";
        return renderer;
    }
}
