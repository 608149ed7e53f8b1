/*
 * Builds a sheet to pick up: Interactables.Add makes its body, ring and a box that fits the model,
 * then the template enlarges that box and adds a light.
 */
namespace Drossen.Content;

internal static class Documents
{
    /// <summary>`itemId=Level0_Item7 model=Photo`. It lies where somebody left it, and pulses.</summary>
    [Template("Objects/Items/PickableItem")]
    private static void PickableItem(SceneObject o)
    {
        var item = Interactables.Add<PickableItem>(o, "Paper");
        // The item gets the child that Add has just made, so this has to follow it.
        item._go = o.Child("Body")!;
        var box = o.Get<BoxCollider>()!;
        (box.Center, box.Size, box.IsTrigger) = (new(0, 1.5f, 0), new(2, 3, 2), true);
        item._glow = o.AddLight(new(0, 3, 0), "#9EFF75", 0.7f, 8);
    }
}
