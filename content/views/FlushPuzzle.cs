namespace Drossen.Content;

internal static class FlushPuzzle
{
    private const int LEVERS = 8;
    private const float STEP = 82, LEVERS_Y = -86, GAUGE_X = -232, GAUGE_Y = 104, TEXT_X = -120, TICKS = 74;

    [Template("UI/FlushPuzzleView")]
    private static void View(SceneObject o)
    {
        var view = Terminal.Overview<FlushPuzzleView>(o, () => GameData.locale.flushPuzzleTitle);
        var machine = Apparatus.Add(o);
        Apparatus.AddPart(machine, "FlushDesk", 0, 0);
        AddGauge(o, machine, view);
        for (int i = 0; i < LEVERS; i++)
            view._switches.Add(AddLever(o, machine, (i - (LEVERS - 1) / 2f) * STEP));
        view._labelFinalValue = Terminal.Text(o, "Total", "", Corner.Center, TEXT_X + 74, 140, Hue.Amber);
        view._labelFinalValue.FontSize = 32;
        view._labelResult = Terminal.Text(o, "Result", "", Corner.Center, 0, 0, Hue.Signal);
        Place(view._labelResult, 108, 20);
        var description = Terminal.Static(o, "flushPuzzleDescription", Corner.Center, 0, 0, Hue.Paper);
        description.Wrap = true;
        Place(description, 74, 36);

        static void Place(Label label, float y, float height) => (label.Pivot, label.Position, label.Size, label.Align) = (Corner.TopLeft, new(TEXT_X, y), new(400, height), Corner.TopLeft);
    }

    /// Its needle points up where the pressure is right.
    private static void AddGauge(SceneObject o, SceneObject machine, FlushPuzzleView view)
    {
        Apparatus.AddPart(machine, "GaugeFace", GAUGE_X, GAUGE_Y);
        for (int value = 0; value <= 450; value += 50)
        {
            float angle = (value - FlushPuzzleView.TARGET_VALUE) * FlushPuzzleView.DEGREES;
            Apparatus.AddPart(machine, value % 100 == 0 ? "GaugeTickLong" : "GaugeTick", GAUGE_X, GAUGE_Y, 0.3f).Transform.LocalAngles = new(0, 180, angle);
            var at = Angle.Direction(angle) * (TICKS - 26);
            if (value % 100 == 0)
                Terminal.Text(o, "Mark", $"{value}", Corner.Center, GAUGE_X + at.X, GAUGE_Y + at.Z, Hue.Night);
        }
        view._needle = Apparatus.AddPart(machine, "GaugeFace", GAUGE_X, GAUGE_Y, 0.4f).AddChild("Needle");
        view._needle.Parent!.Get<Renderer>()!.Model = "GaugePin";
        view._needle.Add<Renderer>().Model = "GaugeNeedle";
        view._lamp = Apparatus.AddPart(machine, "LampGreen", 286, 142, 0.2f);
    }

    private static FlushPuzzleSwitch AddLever(SceneObject o, SceneObject machine, float x)
    {
        var place = Terminal.Place(o, "Lever", Corner.Center, x, LEVERS_Y, STEP - 4, 190);
        place.CatchesPointer = true;
        var lever = place.Object.Add<FlushPuzzleSwitch>();
        var seat = Apparatus.AddPart(machine, "LeverSeat", x, LEVERS_Y);
        lever._lever = seat.AddAt("Lever", new(0, 0, -0.1f));
        lever._lever.Add<Renderer>().Model = "LeverArm";
        lever._lamp = Apparatus.AddPart(machine, "LampAmber", x, LEVERS_Y + 74, 0.1f);
        var selector = Terminal.Add<Box>(place.Object, "Selector", Corner.Center, 0, 0, STEP - 8, 188);
        (selector.Color, selector.Enabled, lever._selector) = (Hue.Amber, false, selector);
        lever._labelValue = Terminal.Text(place.Object, "Value", "", Corner.Center, 0, -76, Hue.Paper);
        return lever;
    }
}
