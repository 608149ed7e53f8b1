namespace Drossen.Workbench;

/// Film strips of particle effects in the test room, one row each: to judge them as the game shows them.
internal static class ParticlesCommand
{
    private const int COLUMNS = 6, WIDTH = 300, HEIGHT = 220;

    [Command("particles", "FILE or FILE/EFFECT … OUT.png [seconds=of the effect] [height=4] [pitch=0] [scale=1] [size=] [move=0]")]
    internal static int Run(Arguments arguments)
    {
        Studio.Open("1280x720");
        Scenes.Register("TestRoom", TestRoom.Build);
        Scenes.Load("TestRoom");
        Studio.Play(0.1f);
        var names = Enumerable.Range(0, arguments.Count - 1).SelectMany(i => Names(arguments[i])).ToList();
        var strip = new byte[names.Count * HEIGHT * COLUMNS * WIDTH * 3];
        for (int row = 0; row < names.Count; row++)
            Film(names[row], strip.AsSpan(row * HEIGHT * COLUMNS * WIDTH * 3), arguments);
        Png.Save(arguments[arguments.Count - 1], COLUMNS * WIDTH, names.Count * HEIGHT, strip);
        return 0;
    }

    private static IEnumerable<string> Names(string name) =>
        name.Contains('/') ? [name] : ParticleReader.Read(Resources.Text("particles/" + name) ?? "", name).Select(effect => effect.Name);

    private static void Film(string name, Span<byte> row, Arguments arguments)
    {
        var o = new SceneObject(name);
        o.Transform.Position = new(32, arguments.Number("height", 4), 30);
        o.Transform.Angles = new(arguments.Number("pitch", 0), 90, 0);
        o.Transform.LocalScale = new(arguments.Number("scale", 1));
        var system = o.Add<ParticleSystem>();
        system.Effect = name;
        if (arguments.Text("size") != null)
            system.Size = arguments.Number("size", 1);
        system.Play();
        float seconds = arguments.Number("seconds", system.Duration);
        int most = 0, frame = 0;
        for (int column = 0; column < COLUMNS; column++)
        {
            for (; frame <= seconds * 60 * column / COLUMNS; frame++)
            {
                Drawing.IsPaused = true;
                Loop.Frame(1 / 60f);
                Drawing.IsPaused = false;
                o.Transform.Position += new Vector3(0, 0, arguments.Number("move", 0) / 60);
                most = Math.Max(most, system.Alive.Length);
            }
            Copy(Studio.Picture(), row, column);
        }
        Console.WriteLine($"{name}: {system.Duration:F2} s, up to {most} particles");
        o.Destroy();
    }

    /// The part of the picture round the effect.
    private static void Copy(byte[] picture, Span<byte> row, int column)
    {
        var output = Drawing.Output;
        var middle = Camera.Main!.ToScreen(new(36, 3, 30));
        int left = Math.Clamp((int)middle.X - WIDTH / 2, 0, output.Width - WIDTH), top = Math.Clamp(output.Height - (int)middle.Y - HEIGHT / 2, 0, output.Height - HEIGHT);
        for (int y = 0; y < HEIGHT; y++)
            picture.AsSpan(((top + y) * output.Width + left) * 3, (WIDTH - 2) * 3).CopyTo(row[((y * COLUMNS + column) * WIDTH * 3)..]);
    }
}
