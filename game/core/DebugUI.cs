/*
 * Samples the frame rate once a second and shows it beside the mean of the samples so far.
 */
namespace Drossen;

/// <summary>Frames a second, and their mean. Shown by `./play frames`.</summary>
public sealed class DebugUI : Component
{
    private static DebugUI? _instance;
    internal Label _fpsCounter = null!;
    /// <summary>
    /// `_totAverage` is the sum of the samples; dividing it by `_counter` drops the fraction.
    /// </summary>
    private int _totAverage, _counter;

    public static DebugUI Instance => Single.Of(ref _instance, "UI/DebugUI");

    protected override void OnCreate() => Object.Keep();

    protected override void OnStart() => Run(UpdateFpsCounter());

    private IEnumerator<Wait> UpdateFpsCounter()
    {
        while (true)
        {
            // The lower limit avoids a division by zero and caps a sample at about 1000.
            int sample = (int)(1 / Math.Max(Time.RealDelta, 0.001f));
            _totAverage += sample;
            _counter++;
            _fpsCounter.Text = $"{sample}({_totAverage / _counter})";
            yield return Wait.Seconds(1);
        }
    }
}
