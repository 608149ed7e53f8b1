using System.Diagnostics;

namespace Engine;

/// <summary>Keeps the frames apart, to the tenth of a millisecond.</summary>
internal static class Pace
{
    private static long _next;

    internal static void Wait(int framesPerSecond)
    {
        long now = Stopwatch.GetTimestamp(), length = Stopwatch.Frequency / Math.Max(1, framesPerSecond);
        _next = Math.Max(_next + length, now);
        // The system's sleep may end a millisecond late.
        for (; now < _next; now = Stopwatch.GetTimestamp())
            if (Stopwatch.GetElapsedTime(now, _next).TotalMilliseconds > 2)
                Thread.Sleep(1);
            else
                Thread.Yield();
    }
}
