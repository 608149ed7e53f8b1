namespace Engine;

/// <summary>What a routine yields: how long it sleeps.</summary>
public readonly struct Wait
{
    internal enum Kind : byte { Frame, Game, Real, EndOfFrame, Physics }

    internal readonly Kind Until;
    internal readonly float Time;
    internal readonly IEnumerator<Wait>? Steps;

    private Wait(Kind until, float time = 0, IEnumerator<Wait>? steps = null) => (Until, Time, Steps) = (until, time, steps);

    /// <summary>The next frame; also at time scale 0.</summary>
    public static Wait Frame => new(Kind.Frame);
    /// <summary>After drawing, in this frame.</summary>
    public static Wait EndOfFrame => new(Kind.EndOfFrame);
    /// <summary>The end of the next physics step.</summary>
    public static Wait Physics => new(Kind.Physics);
    /// <summary>Game time; 0 is the next frame.</summary>
    public static Wait Seconds(float seconds) => new(Kind.Game, seconds);
    /// <summary>Real time; goes on in a pause.</summary>
    public static Wait RealSeconds(float seconds) => new(Kind.Real, seconds);
    /// <summary>All of these in its place: they begin at once, and end with the routine that yields them.</summary>
    public static Wait For(IEnumerator<Wait> steps) => new(Kind.Frame, steps: steps);
}
