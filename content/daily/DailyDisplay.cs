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
        display._waveCounter = Terminal.Text(top, "Wave", "", Corner.Top, 0, -30, Hue.Amber);
        display._waveCounter.FontSize = 24;
        display._loreItemUnlockedLabel = Terminal.Text(top, "Lore", "", Corner.Top, 0, -62, Hue.Signal);
        InPlay.Shade(o);
    }
}
