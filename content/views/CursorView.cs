/*
 * Builds the pointer as three pictures under one element, so that moving this element moves
 * whichever is shown. CustomCursor receives all of them, and the choice between them is not made
 * here.
 */
namespace Drossen.Content;

internal static class CursorView
{
    [Template("UI/CustomCursor")]
    private static void CustomCursor(SceneObject o)
    {
        // Above the loading screen at 900, and below the black cover at 1000.
        o.Add<Canvas>().Order = 950;
        var cursor = o.Add<CustomCursor>();
        // Must be set before the pictures are made, as the local function hangs them from it.
        cursor._cursor = Terminal.Place(o, "Cursor", Corner.Center, 0, 0);
        cursor._arrow = Picture("Arrow", Corner.TopLeft);
        cursor._crosshair0 = Picture("Crosshair", Corner.Center);
        cursor._gunDown = Picture("CrosshairGunDown", Corner.Center);

        // The tip becomes the pivot, so the point that counts lies exactly on the cursor's place:
        // the upper left corner of the arrow, but the middle of a crosshair.
        Image Picture(string name, Vector2 tip)
        {
            var image = Terminal.Add<Image>(cursor._cursor.Object, name, Corner.Center, 0, 0);
            (image.Pivot, image.Picture) = (tip, Resources.Picture("UI/" + name));
            image.Fit();
            return image;
        }
    }
}
