/*
 * Builds the keypad screen from two layers: machine parts from Apparatus, and places on the canvas
 * that catch the pointer and carry the captions. AddKey gives both the same x and y, so the layers
 * must agree in scale and origin. View collects four code slots and twelve keys in the lists of
 * NumericPadView, in reading order.
 */
namespace Drossen.Content;

internal static class NumericPad
{
    private const float STEP_X = 70, STEP_Y = 56, KEYS_Y = 60, DISPLAY_Y = 150;
    /// <summary>
    /// The index fixes the place in a grid of three columns: 9, the ERASE key, goes to the left of
    /// the fourth row, at x -70 and y 60 - 3 * 56 = -108.
    /// </summary>
    private static readonly string[] _captions = ["1", "2", "3", "4", "5", "6", "7", "8", "9", NumericPadView.ERASE, "0", NumericPadView.CONFIRM];

    [Template("UI/NumericPadView")]
    private static void View(SceneObject o)
    {
        var view = Terminal.Overview<NumericPadView>(o, () => GameData.Locale.numericPadViewTitle);
        var machine = Apparatus.Add(o);
        Apparatus.AddPart(machine, "PadFront", 0, 0);
        view._lamp = Apparatus.AddPart(machine, "PadLamp", 0, 0).Get<Renderer>()!;
        // Subtracting 1.5 centres the four slots: x is -69, -23, 23 and 69.
        for (int i = 0; i < 4; i++)
            view._codeSlots.Add(AddSlot(o, (i - 1.5f) * 46));
        for (int i = 0; i < _captions.Length; i++)
            view._keys.Add(AddKey(o, machine, _captions[i], (i % 3 - 1) * STEP_X, KEYS_Y - i / 3 * STEP_Y));
        view._foundCode = Terminal.Text(o, "FoundCode", "", Corner.Center, 230, DISPLAY_Y, Hue.Amber);
        view._foundCode.FontSize = 32;
    }

    private static NumericPadCodeSlot AddSlot(SceneObject o, float x)
    {
        var slot = Terminal.Place(o, "Slot", Corner.Center, x, DISPLAY_Y, 32, 40).Object.Add<NumericPadCodeSlot>();
        slot._label = Terminal.Text(slot.Object, "Digit", "", Corner.Center, 0, 2, Hue.Signal);
        slot._label.FontSize = 32;
        slot._dash = Terminal.Add<Image>(slot.Object, "Dash", Corner.Bottom, 0, 2, 24, 2);
        slot._dash.Color = Hue.Signal;
        return slot;
    }

    private static NumericPadKey AddKey(SceneObject o, SceneObject machine, string caption, float x, float y)
    {
        var place = Terminal.Place(o, "Key", Corner.Center, x, y, STEP_X - 8, STEP_Y - 8);
        place.CatchesPointer = true;
        var key = place.Object.Add<NumericPadKey>();
        key._cap = Apparatus.AddPart(machine, "PadKey", x, y).Add<Plunger>();
        var focus = Terminal.Add<Box>(place.Object, "Focus", Corner.Center, 0, 0, STEP_X - 6, STEP_Y - 6);
        (focus.Color, focus.Enabled, key._feedbackImage) = (Hue.Amber, false, focus);
        key._label = Terminal.Text(place.Object, "Caption", caption, Corner.Center, 1, 1, Hue.Night);
        // Captions of more than one character get half the size, to fit the key.
        key._label.FontSize = caption.Length > 1 ? 16 : 32;
        return key;
    }
}
