/*
 * Runs TestRandomSeed frame by frame until it has a result, and prints that to compare between
 * machines.
 */
namespace Drossen.Workbench;

internal static class SeedCommand
{
    [Command("seed", "  (random numbers that must be the same on every machine)")]
    internal static int Run(Arguments arguments)
    {
        var test = new SceneObject("Seed").Add<TestRandomSeed>();
        while (test.ResultString == "")
            Loop.Frame(1 / 60f);
        Console.WriteLine(test.ResultString);
        return 0;
    }
}
