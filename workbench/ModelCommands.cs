namespace Drossen.Workbench;

/// Pictures of models, and of the clips that move them.
internal static class ModelCommands
{
    [Command("model", "NAME FILE.png [clip=CONTROLLER.CLIP] [time=0] [frames=1] [yaw=25] [tilt=40] [size=1280x720]")]
    internal static int One(Arguments arguments)
    {
        string name = arguments[0];
        if (!Models.Names.Contains(name))
            throw new ArgumentException($"There is no model {name}.");
        int frames = Math.Max(1, (int)arguments.Number("frames", 1));
        List<(string, float)> clips = [];
        if (arguments.Text("clip") is { } clip)
        {
            float length = Animations.Clip(clip)?.Length ?? throw new ArgumentException($"There is no clip {clip}.");
            for (int i = 0; i < frames; i++)
                clips.Add((clip, arguments.Number("time", 0) + length * i / Math.Max(1, frames - 1)));
        }
        ModelSheet.Save(arguments[1], [.. Enumerable.Repeat(name, frames)], clips, arguments, Math.Min(frames, 6));
        var model = Models.Get(name);
        Console.WriteLine($"{name}: {model.Mesh.Indices.Length / 3} triangles, cheap {model.CheapMesh.Indices.Length / 3}, {model.Bones.Length} bones, size {model.Bounds.Size}");
        return 0;
    }

    [Command("models", "FILE.png [like=PART OF A NAME] [across=12] [tilt=40] [size=1920x1080]")]
    internal static int Many(Arguments arguments)
    {
        string like = arguments.Text("like") ?? "";
        string[] names = [.. Models.Names.Where(name => name.Contains(like, StringComparison.OrdinalIgnoreCase))];
        if (names.Length == 0)
            throw new ArgumentException($"No model is called anything like {like}.");
        ModelSheet.Save(arguments[0], names, [], arguments, (int)arguments.Number("across", MathF.Ceiling(MathF.Sqrt(names.Length * 2f))));
        return 0;
    }
}
