namespace Drossen;

/// <summary>Changes over time, for `Run`.</summary>
internal static class Change
{
    /// <summary>From 0 to 1, each frame; the end is always shown, however long the frames are.</summary>
    internal static IEnumerator<Wait> Over(float seconds, Action<float> show, bool inRealTime = false)
    {
        for (float t = 0; t < 1; t += (inRealTime ? Time.RealDelta : Time.Delta) / seconds)
        {
            show(t);
            yield return Wait.Frame;
        }
        show(1);
    }

    /// <summary>Again and again until it is stopped, first when the time is over.</summary>
    internal static IEnumerator<Wait> Every(float seconds, Action act, bool inRealTime = false)
    {
        while (true)
        {
            yield return inRealTime ? Wait.RealSeconds(seconds) : Wait.Seconds(seconds);
            act();
        }
    }

    /// <summary>Once, when the time is over.</summary>
    internal static IEnumerator<Wait> Later(float seconds, Action act, bool inRealTime = false)
    {
        yield return inRealTime ? Wait.RealSeconds(seconds) : Wait.Seconds(seconds);
        act();
    }

    /// <summary>On first, then off, until it is stopped.</summary>
    internal static IEnumerator<Wait> Blink(float seconds, Action<bool> show)
    {
        for (bool on = true; ; on = !on)
        {
            yield return Wait.Seconds(seconds);
            show(on);
        }
    }
}
