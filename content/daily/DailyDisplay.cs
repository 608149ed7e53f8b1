/*
 * Builds the extra display of a daily challenge: wave and lore lines at the top, a badge with the
 * employee's data at the left, and a flash over the whole screen. The texts start empty, and the
 * component gets them in its fields to fill them.
 */
namespace Drossen.Content;

/// <summary>Lies over the display of play in a daily challenge.</summary>
internal static class DailyDisplay
{
    [Template("UI/DailyChallengeAdditionalUI")]
    private static void AdditionalUI(SceneObject o)
    {
        InPlay.Canvas(o);
        var display = o.Add<DailyChallengeAdditionalUI>();
        var top = Terminal.Sized(o, "Waves", Corner.Top);
        // Offsets count downwards from the top as negative numbers, so the lore line at -62 lies
        // below this one at -30.
        display._waveCounter = Terminal.Text(top, "Wave", "", Corner.Top, 0, -30, Hue.Amber);
        display._waveCounter.FontSize = 24;
        display._loreItemUnlockedLabel = Terminal.Text(top, "Lore", "", Corner.Top, 0, -62, Hue.Signal);
        AddBadge(display);
        display._feedbackImage = Terminal.Cover(o.AddChild("Flash"), Hue.Paper with { A = 0.35f });
        InPlay.Shade(o);
    }

    private static void AddBadge(DailyChallengeAdditionalUI display)
    {
        // The panel's object is kept too, so that the badge can be shown or hidden as a whole. Its
        // rows are measured from the bottom, from 14 for the height up to 82 for the ID.
        var badge = Terminal.Panel(display.Object, () => GameData.Locale.pauseMenuStatsLabel, Corner.Left, 30, 0, 300, 130).Object;
        display._employeeData = badge;
        display._employeeID = Terminal.Text(badge, "ID", "", Corner.BottomLeft, 16, 82, Hue.Amber);
        display._employeeName = Terminal.Text(badge, "Name", "", Corner.BottomLeft, 16, 58);
        display._employeeAge = Terminal.Text(badge, "Age", "", Corner.BottomLeft, 16, 36, Hue.Soft);
        display._employeeHeight = Terminal.Text(badge, "Height", "", Corner.BottomLeft, 16, 14, Hue.Soft);
    }
}
