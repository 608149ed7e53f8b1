/*
 * Builds the test room as the arguments ask, saves a picture of it shortly after a hit and a shot,
 * and then measures. Measure runs 1,200 frames on BlankGraphics and reports the time and the
 * garbage of the later half.
 */
using System.Diagnostics;
using Drossen.Content;

namespace Drossen.Workbench;

/// <summary>The test room, to hold beside earlier pictures, and what it costs to draw.</summary>
internal static class RoomCommand
{
    [Command("room", "FILE.png [style=Industrial] [horde=0] [height=47] [tilt=0.32] [size=1280x720] [pixels=1]")]
    internal static int Run(Arguments arguments)
    {
        Studio.Open(arguments.Text("size"));
        if (LevelStyles.Find(arguments.Text("style") ?? "Industrial") is { } style)
            TestRoom.Style = style;
        (TestRoom.Height, TestRoom.Tilt) = (arguments.Number("height", 47), arguments.Number("tilt", 0.32f));
        Scenes.Register("TestRoom", () => TestRoom.Build((int)arguments.Number("horde", 0)));
        Scenes.Load("TestRoom");
        Studio.Play(0.05f);
        // In the picture the hit is 0.15 s old and the shot 0.03 s, so these steps decide what is
        // seen of both.
        TestRoom.Hit();
        Studio.Play(0.12f);
        TestRoom.Shoot();
        Studio.Play(0.03f);
        Camera.Main!.Get<ScreenEffects>()!.Pixelation.Enabled = arguments.Number("pixels", 1) > 0;
        Studio.Save(arguments[0]);
        Measure();
        return 0;
    }

    private static void Measure()
    {
        BlankGraphics.Open();
        var times = new List<double>();
        long garbage = 0;
        for (int i = 0; i < 1200; i++)
        {
            // The first 600 frames only warm up. The count of bytes starts here, which is why it
            // is divided by 600 below.
            if (i == 600)
                garbage = GC.GetAllocatedBytesForCurrentThread();
            Time.Advance(1 / 60f);      // all poses are reckoned anew
            long start = Stopwatch.GetTimestamp();
            Visibility.Update();
            Drawing.Frame();
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        garbage = (GC.GetAllocatedBytesForCurrentThread() - garbage) / 600;
        // Of 600 sorted times, number 300 is the median, and 594 has 99 in 100 below it.
        var late = times[600..].Order().ToArray();
        Console.WriteLine($"Of the main thread: median {late[300]:F2} ms, 99th percentile {late[594]:F2} ms, {garbage} bytes of garbage a frame");
    }
}
