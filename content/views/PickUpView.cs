/*
 * Builds the view that shows a found item: its model turns up in a full-width ModelView, its name
 * and description in a text block that follows the player's chosen size. The view component gets
 * the container for the models and the labels, and fills them later.
 */
namespace Drossen.Content;

internal static class PickUpView
{
    [Template("UI/ItemPickUpView")]
    private static void ItemPickUpView(SceneObject o)
    {
        var view = Terminal.Overview<ItemPickUpView>(o, () => GameData.Locale.itemsTitle);
        view._recordingsAudioSource = o.AddChild("Recordings").Add<AudioSource>();
        AddModel(o, view);
        // The flag picks 0.85 as the usual size, so the inner object is scaled by 1/0.85 and an
        // outer scale of 0.85 cancels out to 1.
        var text = Terminal.Sized(o, "Text", Corner.Center, isPickUpView: true);
        view._itemName = Terminal.Text(text, "Name", "", Corner.TopLeft, -60, 120, Hue.Amber);
        view._itemDescription = Terminal.Page(text, "Description", Corner.TopLeft, -60, 86, 440, 200);
        (view._itemDescription.LineSpacing, view._itemDescription.ShowsKeys, view._itemDescription.Color) = (1.25f, true, Hue.Paper);
    }

    /// <summary>Seen half from above: most finds are flat.</summary>
    private static void AddModel(SceneObject o, ItemPickUpView view)
    {
        var models = Terminal.Add<ModelView>(o, "Models", Corner.Center, 0, 0);
        (models.Stretch, models.Size, models.FieldOfView, models.Blocks) = (Vector2.UnitX, new(0, Canvas.ScreenHeight), 40, 448);
        var slant = models.Object.AddAt("Slant", new(-7.6f, 0, 20));
        slant.Transform.LocalAngles = new(-140, 0, 0);
        // Models go into a child of the slant, so the container's own angles stay free.
        view._itemsContainer = slant.AddChild("Container");
        models.Object.AddLight(new(-12, 14, 6), "#FFE6C4", 12, 60);
    }
}
