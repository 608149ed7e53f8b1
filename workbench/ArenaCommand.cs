namespace Drossen.Workbench;

internal static class ArenaCommand
{
    /// Enemies hunt a volunteer who can't die: pictures side by side, each a little later, with `cell` round the first enemy. With `shots` he answers, so that they flinch and die.
    [Command("arena", "ENEMY COUNT FILE.png [seconds=6] [from=0] [pictures=8] [across=4] [cell=WxH] [near=0] [awake=1] [shots=DAMAGE] [size=1280x720] [seed=1]")]
    internal static int Run(Arguments arguments)
    {
        Studio.Open(arguments.Text("size"));
        Rng.Seed((int)arguments.Number("seed", 1));
        var arena = new Arena();
        GameData.IDDQD = true;
        arena.Add(arguments[0], int.Parse(arguments[1]), arguments.Number("near", 0) > 0, arguments.Number("awake", 1) > 0);

        int pictures = (int)arguments.Number("pictures", 8);
        int[] cell = [.. (arguments.Text("cell") ?? arguments.Text("size") ?? "1280x720").Split('x').Select(int.Parse)];
        var strip = new FilmStrip(pictures, (int)arguments.Number("across", 4), cell[0], cell[1]);
        float from = arguments.Number("from", 0), step = (arguments.Number("seconds", 6) - from) / pictures;
        Studio.Play(from);
        for (int i = 0; i < pictures; i++)
        {
            Studio.Play(step);
            if (arguments.Number("shots", 0) is > 0 and var damage)
                arena.Shoot((int)damage);
            strip.Add(arena.Enemies[0].Transform.Position + new Vector3(0, 3, 0));
        }
        strip.Save(arguments[2]);
        return 0;
    }
}
