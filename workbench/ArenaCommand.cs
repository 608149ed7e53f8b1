/*
 * Offers two commands that set enemies on a player in an Arena. Run saves a strip of pictures
 * taken at even intervals, while Fight repeats whole fights and prints survival, life left and
 * average time. Both seed the random numbers before they build the arena and add enemies, so that
 * a run can be repeated.
 */
namespace Drossen.Workbench;

internal static class ArenaCommand
{
    /// <summary>Enemies hunt a volunteer who can't die: pictures side by side, each a little later, with `cell` round the first enemy. With `fights` he answers, so that they flinch and die.</summary>
    [Command("arena", "ENEMY[,ENEMY…] COUNT FILE.png [seconds=6] [from=0] [pictures=8] [across=4] [cell=WxH] [near=0] [awake=1] [fights=0] [weapon=AmericanAutomaticRifle] [size=1280x720] [seed=1]")]
    internal static int Run(Arguments arguments)
    {
        Studio.Open(arguments.Text("size"));
        Rng.Seed((int)arguments.Number("seed", 1));
        var arena = new Arena(arguments.Text("weapon") ?? "AmericanAutomaticRifle");
        GameData.Iddqd = true;
        arena.Add(arguments[0], int.Parse(arguments[1]), arguments.Number("near", 0) > 0, arguments.Number("awake", 1) > 0);

        int pictures = (int)arguments.Number("pictures", 8);
        int[] cell = [.. (arguments.Text("cell") ?? arguments.Text("size") ?? "1280x720").Split('x').Select(int.Parse)];
        var strip = new FilmStrip(pictures, (int)arguments.Number("across", 4), cell[0], cell[1]);
        // The time after `from` is shared out among the pictures: 6 s over 8 gives steps of 0.75
        // s. Each picture follows its step, so the first is at 0.75 s and the last at 6 s.
        float from = arguments.Number("from", 0), step = (arguments.Number("seconds", 6) - from) / pictures;
        bool fights = arguments.Number("fights", 0) > 0;
        arena.Play(from, fights);
        for (int i = 0; i < pictures; i++)
        {
            arena.Play(step, fights);
            strip.Add(arena.Enemies[0].Transform.Position + new Vector3(0, 3, 0));
        }
        strip.Save(arguments[2]);
        return 0;
    }

    /// <summary>What it costs a volunteer to be rid of them: several fights, played by the robot.</summary>
    [Command("fight", "ENEMY[,ENEMY…] COUNT [fights=10] [weapon=AmericanAutomaticRifle] [difficulty=HARD] [near=0] [seconds=90]")]
    internal static int Fight(Arguments arguments)
    {
        int won = 0, fights = (int)arguments.Number("fights", 10);
        var (life, time) = (new List<int>(), new List<float>());
        for (int i = 0; i < fights; i++)
        {
            Loop.Reset();
            // The fight's index is its seed, so different weapons or difficulties meet the same
            // series of seeds.
            Rng.Seed(i);
            var arena = new Arena(arguments.Text("weapon") ?? "AmericanAutomaticRifle");
            GameData.Difficulty = Enum.Parse<GameData.DifficultyLevel>(arguments.Text("difficulty") ?? "HARD");
            arena.Add(arguments[0], int.Parse(arguments[1]), arguments.Number("near", 0) > 0, true);
            float seconds = 0;
            // Ends when the player falls, when no enemy is left alive or when the time is up.
            for (; seconds < arguments.Number("seconds", 90) && !GameData.GameOver && arena.Enemies.Exists(enemy => !enemy.Dead); seconds += 1 / 60f)
                arena.Fight();
            // Only a game over counts against him, so a fight that runs out of time is counted as
            // survived.
            won += GameData.GameOver ? 0 : 1;
            life.Add(arena.Player.Life);
            time.Add(seconds);
        }
        Console.WriteLine($"{arguments[1]} x {arguments[0]}: survived {won} of {fights}, life left {string.Join(" ", life)}; {time.Average():F0} s");
        return 0;
    }
}
