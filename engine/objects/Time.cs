namespace Engine;

public static class Time
{
    /// <summary>Physics steps in a real second, at any scale above 0.</summary>
    public const float RealStep = 0.02f;
    /// <summary>A long frame counts as this much, or fades would end before they are seen.</summary>
    public const float LongestFrame = 0.1f;

    /// <summary>Game seconds since the last frame.</summary>
    public static float Delta { get; internal set; }
    public static float RealDelta { get; internal set; }
    public static double Now { get; internal set; }
    public static double RealNow { get; internal set; }
    public static long Frame { get; internal set; }
    public static float Scale { get; set; } = 1;
    /// <summary>Game seconds of one physics step.</summary>
    public static float Step => RealStep * Scale;
    /// <summary>The real clock in whole physics steps: the same all through a frame, and running in a pause.</summary>
    public static double StepRealNow { get; internal set; }

    internal static void Advance(float realSeconds)
    {
        Frame++;
        RealDelta = Math.Clamp(realSeconds, 0, LongestFrame);
        Delta = RealDelta * Scale;
        RealNow += RealDelta;
        Now += Delta;
        StepRealNow = Math.Floor(RealNow / RealStep + 1e-6) * RealStep;
    }

    internal static void Reset()
    {
        (Delta, RealDelta, Now, RealNow, StepRealNow, Frame, Scale) = (0, 0, 0, 0, 0, 0, 1);
    }
}
