/*
 * Sets up a small scene with models in a grid and saves it as a PNG. Add only notes what to show;
 * Save opens the studio at twice the size, has Build make the scene, and averages the picture
 * down. Build starts from a reset loop each time, so that it can run again while `watch` lasts. It
 * must work out `_step` before it puts models down, since their names are placed and sized by it.
 */
namespace Drossen.Workbench;

/// <summary>Models side by side on a grey floor in even light.</summary>
internal sealed class ModelSheet(Arguments arguments, int across)
{
    /// <summary>Drawn larger and shrunk, for clean edges.</summary>
    private const int FINER = 2;

    private readonly List<(string Model, string Clip, float Time)> _entries = [];
    private readonly float _tilt = arguments.Number("tilt", 40), _yaw = arguments.Number("yaw", 25);
    /// <summary>
    /// Distance between the middles of neighbours in a row; rows lie 1.2 times as far apart.
    /// </summary>
    private float _step;

    /// <summary>Small things are shown larger, and all with their names.</summary>
    internal bool IsCatalogue { get; init; }

    internal void Add(string model, string clip = "", float time = 0) => _entries.Add((model, clip, time));

    /// <summary>With `watch`, again whenever a text has changed.</summary>
    internal void Save(string file)
    {
        int[] size = [.. (arguments.Text("size") ?? "1280x720").Split('x').Select(int.Parse)];
        Studio.Open($"{size[0] * FINER}x{size[1] * FINER}");
        // Fixed before the first picture, so the time spent drawing is part of the `watch`
        // seconds. One picture is made in any case.
        var end = DateTime.Now.AddSeconds(arguments.Number("watch", 0));
        do
        {
            Build();
            Png.Save(file, size[0], size[1], Shrunk(Studio.Picture(), size[0], size[1]));
            Console.WriteLine($"{file}: {_entries.Count} models, {Gpu.Triangles} triangles");
        }
        while (Texts.WaitForChange(end));
    }

    private void Build()
    {
        Loop.Reset();
        AddLight();
        // Unless `step` is given, the broadest model decides: a breadth of 10 gives 8, a breadth
        // of 2 the least, 3. Outside a catalogue there must be an entry, as Max throws on none.
        _step = arguments.Number("step", IsCatalogue ? 8 : MathF.Max(3, _entries.Max(entry => Breadth(entry.Model)) * 0.8f));
        int rows = (_entries.Count + across - 1) / across;
        // Centres the grid on the origin and fills it from the far row towards the camera, so it
        // reads from the top left. Three across with a step of 8 stand at -8, 0 and 8; two rows at
        // 4.8 and -4.8.
        for (int i = 0; i < _entries.Count; i++)
            Put(_entries[i], new((i % across - (across - 1) / 2f) * _step, 0, ((rows - 1) / 2f - i / across) * _step * 1.2f));
        AddCamera(across * _step, rows * _step * 1.2f, IsCatalogue ? 5 : _entries.Max(entry => Models.Get(entry.Model).Bounds.Max.Y));
    }

    private static float Breadth(string model)
    {
        var size = Models.Get(model).Bounds.Size;
        return MathF.Max(size.X, size.Z);
    }

    private static void AddLight()
    {
        var air = new SceneObject("Light").Add<Atmosphere>();
        (air.AmbientBelow, air.AmbientAbove) = (new(0.35f, 0.35f, 0.37f), new(0.58f, 0.59f, 0.6f));
        (air.KeyColor, air.KeyDirection, air.Fog) = (new(1.04f, 1.02f, 0.98f), new(0.5f, -1, 0.75f), 0);
        var floor = new SceneObject("Floor");
        floor.Transform.LocalScale = new(900, 900, 1);
        floor.Transform.Angles = new(90, 0, 0);
        var renderer = floor.Add<Renderer>();
        (renderer.Mesh, renderer.Cast, renderer.Tint) = (Marks.Quad, false, new(0.42f, 0.44f, 0.46f));
    }

    private void Put((string Model, string Clip, float Time) entry, Vector3 place)
    {
        var bounds = Models.Get(entry.Model).Bounds;
        var o = new SceneObject(entry.Model);
        // The power below 1 evens sizes out but keeps their order: a model of 5.5 stays as it is,
        // one of 1 is shown as about 3.3, and one of 22 as about 8.3.
        float size = MathF.Max(bounds.Size.X, MathF.Max(bounds.Size.Y, bounds.Size.Z)), scale = IsCatalogue ? MathF.Pow(5.5f / size, 0.7f) : 1;
        o.Transform.LocalScale = new(scale);
        // What reaches deeper than 0.3 below its origin is lifted until its lowest point is 0.2
        // above the floor: a bottom at -1 and scale 1 give a height of 1.2. Shallower ones stay at
        // 0.
        o.Transform.Position = place with { Y = bounds.Min.Y < -0.3f ? 0.2f - bounds.Min.Y * scale : 0 };
        o.Transform.Yaw = 180 - _yaw;
        o.Add<Renderer>().Model = entry.Model;
        if (entry.Clip != "")
            o.Add<Animator>().Hold(entry.Clip, entry.Time);
        if (IsCatalogue)
            AddName(entry.Model, place - new Vector3(0, 0, _step * 0.46f));
    }

    private void AddName(string name, Vector3 place)
    {
        var o = new SceneObject(name);
        o.Transform.Position = place with { Y = 0.05f };
        o.Transform.Angles = new(90, 0, 0);
        // Long names get smaller letters to stay within their column: with a step of 8, up to 16
        // letters have the full 0.9, and 38 letters have 0.4.
        var text = o.Add<WorldText>();
        (text.Text, text.Size, text.Color) = (name, MathF.Min(0.9f, _step * 1.9f / name.Length), Color.Black);
    }

    private void AddCamera(float width, float depth, float height)
    {
        const float View = 24;
        var (sin, cos) = Angle.SinCos(_tilt);
        float up = MathF.Tan(View * MathF.PI / 360);
        var o = new SceneObject("Camera");
        var camera = o.Add<Camera>();
        (camera.FieldOfView, camera.Far) = (View, 3000);
        // Far enough for the width and for the depth and height as the tilt foreshortens them,
        // whichever needs more. Straight from above only the depth counts, from the side only the
        // height. The last term makes up for the front row being nearer than the middle.
        float distance = MathF.Max(width / 2 / (up * camera.Aspect), (depth * sin + height * cos) / 2 / up) + depth * cos / 2;
        var middle = new Vector3(0, height * 0.4f, 0);
        o.Transform.Position = middle + new Vector3(0, sin, -cos) * distance;
        o.Transform.LookAt(middle);
        var effects = o.Add<ScreenEffects>();
        (effects.Bloom.Enabled, effects.Film.Enabled) = (true, true);
    }

    private static byte[] Shrunk(byte[] picture, int width, int height)
    {
        var small = new byte[width * height * 3];
        for (int i = 0; i < small.Length; i++)
        {
            // `i` counts bytes, so `i / 3` is the pixel and `i % 3` its colour. At width 2, byte
            // 10 is the green of pixel 3, column 1 and row 1, and averages the four large pixels
            // from (2, 2) on.
            int x = i / 3 % width * FINER, y = i / 3 / width * FINER, sum = 0;
            for (int j = 0; j < FINER * FINER; j++)
                sum += picture[((y + j / FINER) * width * FINER + x + j % FINER) * 3 + i % 3];
            small[i] = (byte)(sum / (FINER * FINER));
        }
        return small;
    }
}
