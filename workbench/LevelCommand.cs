using System.Diagnostics;

namespace Drossen.Workbench;

internal static class LevelCommand
{
    /// One layout of a level, whole, from above.
    [Command("level", "LEVEL FILE.png [layout=0] [size=1280x720] [seed=1]")]
    internal static int Picture(Arguments arguments)
    {
        Studio.Open(arguments.Text("size"));
        Rng.Seed((int)arguments.Number("seed", 1));
        LevelStage.Prepare(arguments[0]);
        var layouts = Catalogs.ReadLayouts(arguments[0]).combinations;
        Drawing.IsPaused = true;
        var clock = Stopwatch.StartNew();
        if (!LevelStage.Build(layouts[(int)arguments.Number("layout", 0)]))
            return 1;
        Console.WriteLine($"Built in {clock.ElapsedMilliseconds} ms");
        Studio.Play(0.1f);
        Overview.Look();
        Studio.Save(arguments[1]);
        return 0;
    }
}
