/*
 * Writes the game's date as a clock, but only when it enters another second.
 */
namespace Drossen;

/// <summary>The clock of the recording.</summary>
public sealed class GameUIRecordingTime : Component
{
    internal Label _time = null!;
    private long _second;

    protected override void OnCreate() => _time.EnlargeOnHandheld();

    protected override void OnFrame()
    {
        // Whole seconds, so that further frames within the same second leave the label alone.
        long second = GameData.Date.Ticks / TimeSpan.TicksPerSecond;
        if (second == _second)
            return;
        _second = second;
        _time.Text = Misc.ToMilitaryTime(GameData.Date);
    }
}
