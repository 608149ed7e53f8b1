namespace Engine;

/// What a routine yields: how long it sleeps.
public readonly struct Wait
{
    internal enum Kind : byte { Frame, Game, Real, EndOfFrame, Physics }

    internal readonly Kind Until;
    internal readonly float Time;
    internal readonly IEnumerator<Wait>? Steps;

    private Wait(Kind until, float time = 0, IEnumerator<Wait>? steps = null) => (Until, Time, Steps) = (until, time, steps);

    /// The next frame; also at time scale 0.
    public static Wait Frame => new(Kind.Frame);
    /// After drawing, in this frame.
    public static Wait EndOfFrame => new(Kind.EndOfFrame);
    /// The end of the next physics step.
    public static Wait Physics => new(Kind.Physics);
    /// Game time; 0 is the next frame.
    public static Wait Seconds(float seconds) => new(Kind.Game, seconds);
    /// Real time; goes on in a pause.
    public static Wait RealSeconds(float seconds) => new(Kind.Real, seconds);
    /// All of these in its place: they begin at once, and end with the routine that yields them.
    public static Wait For(IEnumerator<Wait> steps) => new(Kind.Frame, steps: steps);
}
