/*
 * Renders effects over time into one picture, a row for each effect and a column for each moment.
 * Run loads the test room, turns the arguments into effect names and allocates the whole strip.
 * Film plays one effect in steps of a 60th of a second, and Copy cuts a cell out of the screen
 * into that row's slice. Both rely on the static cell size and column count that Run sets first.
 */
namespace Drossen.Workbench;

/// <summary>Film strips of particle effects in the test room, one row each: to judge them as the game shows them.</summary>
internal static class ParticlesCommand
{
    private static int _columns, _width, _height;

    [Command("particles", "FILE or FILE/EFFECT … OUT.png [from=0] [seconds=all] [columns=6] [cell=300x220] [height=4] [pitch=0] [scale=1] [size=] [move=0]")]
    internal static int Run(Arguments arguments)
    {
        Studio.Open("1280x720");
        _columns = (int)arguments.Number("columns", 6);
        int[] cell = [.. (arguments.Text("cell") ?? "300x220").Split('x').Select(int.Parse)];
        (_width, _height) = (cell[0], cell[1]);
        Scenes.Register("TestRoom", TestRoom.Build);
        Scenes.Load("TestRoom");
        Studio.Play(0.1f);
        var names = Enumerable.Range(0, arguments.Count - 1).SelectMany(i => Names(arguments[i])).ToList();
        // Three bytes a pixel: 2 effects in 6 columns of 300x220 make 1800x440 pixels, or 2376000
        // bytes.
        var strip = new byte[names.Count * _height * _columns * _width * 3];
        for (int row = 0; row < names.Count; row++)
            Film(names[row], strip.AsSpan(row * _height * _columns * _width * 3), arguments);
        Png.Save(arguments[arguments.Count - 1], _columns * _width, names.Count * _height, strip);
        return 0;
    }

    /// <summary>
    /// A name with a slash is one effect; one without is a file and stands for the effects read
    /// from it.
    /// </summary>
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
        float from = arguments.Number("from", 0);
        int most = 0, frame = 0;
        for (int column = 0; column < _columns; column++)
        {
            // The frame count runs on across columns, so each plays only what is new. With 2
            // seconds, 6 columns and `from` 0, column 0 stops after frame 0 and column 3 after
            // frame 60.
            for (; frame <= (from + seconds * column / _columns) * 60; frame++)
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

    /// <summary>The part of the picture round the effect.</summary>
    private static void Copy(byte[] picture, Span<byte> row, int column)
    {
        var output = Drawing.Output;
        var middle = Camera.Main!.ToScreen(new(36, 3, 30));
        // The screen's y is turned over because the picture has its top row first. The clamp keeps
        // the cell inside the output, and throws if a cell is larger than it.
        int left = Math.Clamp((int)middle.X - _width / 2, 0, output.Width - _width), top = Math.Clamp(output.Height - (int)middle.Y - _height / 2, 0, output.Height - _height);
        // Each line is copied 2 pixels short, which leaves a black gap between columns.
        for (int y = 0; y < _height; y++)
            picture.AsSpan(((top + y) * output.Width + left) * 3, (_width - 2) * 3).CopyTo(row[((y * _columns + column) * _width * 3)..]);
    }
}
