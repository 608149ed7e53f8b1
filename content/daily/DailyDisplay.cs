namespace Drossen.Content;

/// Lies over the display of play in a daily challenge.
internal static class DailyDisplay
{
    [Template("UI/DailyChallengeAdditionalUI")]
    private static void AdditionalUI(SceneObject o)
    {
        InPlay.Canvas(o);
        var display = o.Add<DailyChallengeAdditionalUI>();
        display._feedbackImage = Terminal.Cover(o, Color.White with { A = 0.5f });
        var top = Terminal.Sized(o, "Waves", Corner.Top);
        display._waveCounter = Terminal.Text(top, "Wave", "", Corner.Top, 0, -30, Hue.Amber);
        display._waveCounter.FontSize = 24;
        display._loreItemUnlockedLabel = Terminal.Text(top, "Lore", "", Corner.Top, 0, -62, Hue.Signal);
        var card = Terminal.Panel(o, () => GameData.locale.pauseMenuStatsLabel, Corner.TopLeft, 30, -60, 300, 112);
        display._employeeData = card.Object;
        (display._employeeID, display._employeeName, display._employeeAge, display._employeeHeight) = (Line(0, Hue.Amber), Line(1, Hue.Paper), Line(2, Hue.Soft), Line(3, Hue.Soft));
        InPlay.Shade(o);

        Label Line(int row, Color color) => Terminal.Text(card.Object, "Line", "", Corner.TopLeft, 12, -26 - row * 20, color);
    }
}
