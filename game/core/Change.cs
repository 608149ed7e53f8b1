namespace Drossen;

/// Changes over game time, for `Run`.
internal static class Change
{
    /// From 0 to 1, each frame; the end is always shown, however long the frames are.
    internal static IEnumerator<Wait> Over(float seconds, Action<float> show)
    {
        for (float t = 0; t < 1; t += Time.Delta / seconds)
        {
            show(t);
            yield return Wait.Frame;
        }
        show(1);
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
