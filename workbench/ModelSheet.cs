namespace Drossen.Workbench;

/// Models side by side on a grey floor in even light.
internal static class ModelSheet
{
    /// Drawn larger and shrunk, for clean edges.
    private const int FINER = 2;

    /// `clips` may be shorter than `models`; the rest stand at rest.
    internal static void Save(string file, IReadOnlyList<string> models, IReadOnlyList<(string Clip, float Time)> clips, Arguments arguments, int across)
    {
        int[] size = [.. (arguments.Text("size") ?? "1280x720").Split('x').Select(int.Parse)];
        Studio.Open($"{size[0] * FINER}x{size[1] * FINER}");
        AddLight();
        float tilt = arguments.Number("tilt", 40), yaw = arguments.Number("yaw", 25);
        float step = arguments.Number("step", MathF.Max(3, models.Max(Breadth) * 0.8f));
        int rows = (models.Count + across - 1) / across;
        for (int i = 0; i < models.Count; i++)
        {
            var place = new Vector3((i % across - (across - 1) / 2f) * step, 0, ((rows - 1) / 2f - i / across) * step * 1.1f);
            Add(models[i], place, 180 - yaw, i < clips.Count ? clips[i] : default);
        }
        AddCamera(across * step, rows * step * 1.1f, models.Max(name => Models.Get(name).Bounds.Max.Y), tilt);
        Png.Save(file, size[0], size[1], Shrunk(Studio.Picture(), size[0], size[1]));
        Console.WriteLine($"{file}: {models.Count} models, {Gpu.Triangles} triangles");
    }

    private static byte[] Shrunk(byte[] picture, int width, int height)
    {
        var small = new byte[width * height * 3];
        for (int i = 0; i < small.Length; i++)
        {
            int x = i / 3 % width * FINER, y = i / 3 / width * FINER, sum = 0;
            for (int j = 0; j < FINER * FINER; j++)
                sum += picture[((y + j / FINER) * width * FINER + x + j % FINER) * 3 + i % 3];
            small[i] = (byte)(sum / (FINER * FINER));
        }
        return small;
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

    private static void Add(string model, Vector3 place, float yaw, (string Clip, float Time) pose)
    {
        var o = new SceneObject(model);
        float lowest = Models.Get(model).Bounds.Min.Y;
        o.Transform.Position = place with { Y = lowest < -0.3f ? 0.2f - lowest : 0 };
        o.Transform.Yaw = yaw;
        o.Add<Renderer>().Model = model;
        if (pose.Clip != null)
            o.Add<Animator>().Hold(pose.Clip, pose.Time);
    }

    private static void AddCamera(float width, float depth, float height, float tilt)
    {
        const float View = 24;
        var (sin, cos) = Angle.SinCos(tilt);
        float up = MathF.Tan(View * MathF.PI / 360);
        var o = new SceneObject("Camera");
        var camera = o.Add<Camera>();
        (camera.FieldOfView, camera.Far) = (View, 3000);
        float distance = MathF.Max(width / 2 / (up * camera.Aspect), (depth * sin + height * cos) / 2 / up) + depth * cos / 2;
        var middle = new Vector3(0, height * 0.4f, 0);
        o.Transform.Position = middle + new Vector3(0, sin, -cos) * distance;
        o.Transform.LookAt(middle);
        var effects = o.Add<ScreenEffects>();
        (effects.Bloom.Enabled, effects.Film.Enabled) = (true, true);
    }
}
