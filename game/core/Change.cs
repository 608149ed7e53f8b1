namespace Drossen;

/// Changes over time, for `Run`.
internal static class Change
{
    /// From 0 to 1, each frame; the end is always shown, however long the frames are.
    internal static IEnumerator<Wait> Over(float seconds, Action<float> show, bool inRealTime = false)
    {
        for (float t = 0; t < 1; t += (inRealTime ? Time.RealDelta : Time.Delta) / seconds)
        {
            show(t);
            yield return Wait.Frame;
        }
        show(1);
    }

    /// Again and again until it is stopped, first when the time is over.
    internal static IEnumerator<Wait> Every(float seconds, Action act, bool inRealTime = false)
    {
        while (true)
        {
            yield return inRealTime ? Wait.RealSeconds(seconds) : Wait.Seconds(seconds);
            act();
        }
    }

    /// On first, then off, until it is stopped.
    internal static IEnumerator<Wait> Blink(float seconds, Action<bool> show)
    {
        for (bool on = true; ; on = !on)
        {
            yield return Wait.Seconds(seconds);
            show(on);
        }
    }
}
