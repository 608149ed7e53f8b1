/*
 * Builds the texts and bars that float over the world. The template methods take a SceneObject,
 * put a canvas marked InPlay on it, add the matching component and hand it the labels and images
 * it will drive. Canvas, Bar and Shade carry the common steps. Shade works on labels that already
 * exist, so the templates that use it call it last.
 */
namespace Drossen.Content;

/// <summary>Small things that are shown above the world in play.</summary>
internal static class InPlay
{
    /// <summary>Behind sentences: the floor has words of its own, and bright places.</summary>
    internal static readonly Color Ground = Hue.Night with { A = 0.72f };

    [Template("UI/FloatingNotification")]
    private static void FloatingNotification(SceneObject o)
    {
        Canvas(o);
        var notification = o.Add<FloatingNotification>();
        notification._label = Terminal.Hints(o, "", Corner.Center, 0, 0);
        notification._label.Ground = Ground;
        (notification._color, notification._criticalColor, notification._objectiveColor) = (Color.White, Hue.Amber, Hue.Signal);
        Shade(o);
    }

    [Template("UI/DamageNumber")]
    private static void DamageNumber(SceneObject o)
    {
        Canvas(o);
        var number = o.Add<DamageNumber>();
        number._label = Terminal.Text(o, "Label", "", Corner.Center, 0, 0);
        (number._color, number._criticalColor) = (Color.White, Hue.Amber);
        Shade(o);
    }

    [Template("UI/TimerNotification")]
    private static void TimerNotification(SceneObject o)
    {
        Canvas(o);
        o.Add<TimerNotification>()._label = Terminal.Text(o, "Label", "", Corner.Center, 0, 0, Hue.Amber);
        Shade(o);
    }

    [Template("Objects/Misc/GadgetAmmoCounter")]
    private static void GadgetAmmoCounter(SceneObject o)
    {
        Canvas(o);
        o.Add<GadgetAmmoCounter>()._label = Terminal.Text(o, "Label", "", Corner.Center, 0, 0, Hue.Amber);
        Shade(o);
    }

    [Template("Objects/Misc/ArmingBar")]
    private static void ArmingBar(SceneObject o)
    {
        Canvas(o);
        var bar = o.Add<ArmingBar>();
        (bar._container, bar._front) = Bar(o, Corner.Center, 0, 30, 4);
        // Bar paints its filling in Alarm, so the colour is replaced after the call.
        bar._front.Color = Hue.Signal;
    }

    [Template("UI/HealthBar")]
    private static void HealthBar(SceneObject o)
    {
        Canvas(o);
        var bar = o.Add<HealthBar>();
        (bar._container, bar._foreground) = Bar(o, Corner.Center, 0, 34, 4);
    }

    [Template("UI/BossHealthBar")]
    private static void BossHealthBar(SceneObject o)
    {
        Canvas(o);
        var bar = o.Add<BossHealthBar>();
        (var back, bar._foreground) = Bar(o, Corner.Top, -24, 420, 8);
        // The three marks start together at the left end, x 0, and are handed over through _marks
        // in the order they are made.
        for (int i = 0; i < 3; i++)
        {
            var mark = Terminal.Add<Image>(back.Object, "Mark", Corner.Left, 0, 0, 2, 10);
            mark.Color = Color.Bytes(0, 0, 0, 220);
            bar._marks.Add(mark);
        }
        // As wide as the bar's back, 420 + 2, and two units higher than its 10, so it spans the
        // whole bar and stands out by one unit above and below.
        bar._plate = Terminal.Add<Image>(back.Object, "Plate", Corner.Left, 0, 0, 422, 12);
        bar._plate.Color = Color.Parse("#A4ACB0");
        // Begins at -38, four units under the bar, which reaches from -24 to -34.
        bar._reason = Terminal.Text(o, "Reason", GameData.Locale.stoneSkin.ToUpperInvariant(), Corner.Top, 0, -38, Color.Parse("#C4CCD0"));
        Shade(o);
    }

    [Template("UI/DeviceActiveIcon")]
    private static void DeviceActiveIcon(SceneObject o)
    {
        Canvas(o);
        var icon = Terminal.Text(o, "Icon", "▲", Corner.Center, 0, 0, Hue.Amber);
        // Replaces the centred pivot, so the icon stands above and to the right of its point.
        icon.Pivot = Corner.BottomLeft;
        o.Add<DeviceActiveIcon>()._icon = icon;
    }

    internal static Canvas Canvas(SceneObject o)
    {
        var canvas = o.Add<Canvas>();
        canvas.InPlay = true;
        return canvas;
    }

    /// <summary>Texts stay readable wherever the world is bright.</summary>
    internal static void Shade(SceneObject o)
    {
        // Inactive labels are included, because a label that is hidden at first would otherwise
        // appear later without its shadow.
        foreach (var label in o.AllBelow<Label>(inactive: true))
            label.Shadow = Color.Bytes(0, 0, 0, 200);
    }

    /// <summary>Filled from the left.</summary>
    private static (Element Container, Image Foreground) Bar(SceneObject o, Vector2 corner, float y, float width, float height)
    {
        // The back is one unit larger on each side: a 30 by 4 filling gets a 32 by 6 back, and x 1
        // sets the filling inside that rim.
        var back = Terminal.Add<Image>(o, "Bar", corner, 0, y, width + 2, height + 2);
        back.Color = Color.Bytes(0, 0, 0, 170);
        var front = Terminal.Add<Image>(back.Object, "Life", Corner.Left, 1, 0, width, height);
        front.Color = Hue.Alarm;
        return (back, front);
    }
}
