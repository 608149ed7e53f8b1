namespace Drossen.Workbench;

/// <summary>Whether the dead of a kind can be told from its living at a glance.</summary>
internal static class DeadCommand
{
    private const float FIRST = -14, STEP = 8, ROW = 4, TALL = 230;

    /// <summary>A living one on the left, and the ways in which it dies beside it; without `kinds` everybody but the bosses.</summary>
    [Command("dead", "FILE.png [kinds=KIND,…] [seconds=3.6] [across=2] [seed=1]")]
    internal static int Run(Arguments arguments)
    {
        Studio.Open("1280x720");
        string[] kinds = arguments.Text("kinds")?.Split(',') ?? [.. Templates.Paths.Where(path => path.StartsWith("Objects/Enemies/")).Select(path => path["Objects/Enemies/".Length..]).Except(["Zuze", "GiantEye", "Heart", "Brain"])];
        var strip = new FilmStrip(kinds.Length, (int)arguments.Number("across", 2), 920, (int)TALL);
        foreach (string kind in kinds)
        {
            Loop.Reset();
            Rng.Seed((int)arguments.Number("seed", 1));
            var arena = new Arena("OldRevolver");
            GameData.Iddqd = true;
            arena.Add(kind, 5, isNear: true, isAwake: false);
            for (int i = 0; i < arena.Enemies.Count; i++)
                arena.Enemies[i].Transform.Position = new(FIRST + i * STEP, 0, ROW);
            Studio.Play(0.3f);
            foreach (var enemy in arena.Enemies.Skip(1))
                enemy.Take(new(100000, PlayerMain.Instance.Transform.Position, IsForced: true));
            Studio.Play(arguments.Number("seconds", 3.6f));
            strip.Add(new(2, 0, ROW));
        }
        strip.Save(arguments[0]);
        return 0;
    }
}
