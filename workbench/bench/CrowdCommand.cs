/*
 * Measures how long a step of the crowd takes and whether walkers leave the floor or get stuck.
 * Run seeds Rng before it builds the arena, since the layout is drawn from it, and builds the
 * navigation before the hunters and debris exist. It then lets the crowd run in, times each step
 * and prints the result. The exit code is 0 only if no walker was seen outside or stuck.
 */
using System.Diagnostics;

namespace Drossen.Workbench;

internal static class CrowdCommand
{
    /// <summary>300 walkers hunt one prey through doors and gates, with 200 pieces of debris in the air.</summary>
    [Command("crowd", "[seconds=60] [seed=1] [picture=FILE.png]")]
    internal static int Run(Arguments arguments)
    {
        Rng.Seed((int)arguments.Number("seed", 1));
        var arena = new CrowdArena();
        var prey = CrowdPrey.Make(arena.Rooms);
        Loop.Frame(0.02f);
        var clock = Stopwatch.StartNew();
        Navigation.Build();
        double build = clock.Elapsed.TotalMilliseconds;
        var hunters = new List<CrowdHunter>();
        for (int i = 0; i < 300; i++)
            hunters.Add(CrowdHunter.Make(prey, arena.Rooms[i % arena.Rooms.Count] + Rng.InSphere * 25, i));
        for (int i = 0; i < 200; i++)
            CrowdDebris.Make(arena.Rooms[i % arena.Rooms.Count] + new Vector3(Rng.Range(-10f, 10), 8, Rng.Range(-10f, 10)));

        int steps = (int)(arguments.Number("seconds", 60) * 50), outside = 0, stuck = 0;
        // Made long enough for all steps, so adding a time doesn't grow the list inside the
        // stretch whose garbage is counted.
        var times = new List<double>(steps);
        // Four seconds of play, at 0.02 each, that go into no figure.
        for (int i = 0; i < 200; i++)
            Loop.Frame(0.02f);
        long garbage = 0;
        for (int i = 0; i < steps; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            clock.Restart();
            Loop.Frame(0.02f);
            times.Add(clock.Elapsed.TotalMilliseconds);
            garbage += GC.GetAllocatedBytesForCurrentThread() - before;
            // A sum over steps, not a number of walkers: one that is outside for a second adds 50.
            // Being stuck is asked once in 50 steps, so the same second adds 1.
            outside += hunters.Count(hunter => hunter.IsOutside);
            if (i % 50 == 0)
                stuck += hunters.Count(hunter => hunter.IsStuck);
        }
        if (arguments.Text("picture") is { } file)
            CrowdPicture.Save(file, hunters, prey);
        times.Sort();
        Console.WriteLine($"navigation built in {build:F1} ms over {Crowd.Ground!.Cells} cells");
        // Needs the sorted times: of 3000 steps, the median is at index 1500 and the 99th
        // percentile at 2970.
        Console.WriteLine($"step: median {times[steps / 2]:F2} ms, 99th percentile {times[steps * 99 / 100]:F2} ms, worst {times[^1]:F2} ms; garbage {garbage / steps} bytes");
        Console.WriteLine($"walkers outside the floor: {outside}, stuck: {stuck}; the prey made {prey.Trips} trips");
        return outside + stuck == 0 ? 0 : 1;
    }
}
