using System.Diagnostics;

namespace Drossen.Workbench;

/// <summary>What each frame of play costs. Views, which hold it, may take what they need.</summary>
internal sealed class Costs
{
    private readonly List<double> _game = [], _drawing = [], _drawCalls = [];
    private long _garbage;

    internal int Frames => _game.Count;
    internal double GarbageAFrame => _garbage / (double)Frames;

    /// <summary>In milliseconds: the game without its picture, and the picture alone. A part of 0.5 is the median, one of 1 the worst frame.</summary>
    internal double GameTime(float part) => At(_game, part);
    internal double DrawingTime(float part) => At(_drawing, part);
    internal double DrawCalls(float part) => At(_drawCalls, part);

    internal void PlayFrame(float seconds)
    {
        long garbage = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
        Drawing.IsPaused = true;
        Loop.Frame(seconds);
        Drawing.IsPaused = false;
        long played = Stopwatch.GetTimestamp();
        Drawing.Frame();
        long drawn = Stopwatch.GetTimestamp();
        garbage = GC.GetAllocatedBytesForCurrentThread() - garbage;
        if (GameData.GamePaused)
            return;
        _drawing.Add(Stopwatch.GetElapsedTime(played, drawn).TotalMilliseconds);
        _game.Add(Stopwatch.GetElapsedTime(start, played).TotalMilliseconds);
        _drawCalls.Add(Gpu.DrawCalls);
        _garbage += garbage;
    }

    private static double At(List<double> values, float part) => values.Order().ElementAt((int)((values.Count - 1) * part));
}
