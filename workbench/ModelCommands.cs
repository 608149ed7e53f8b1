/*
 * Draws models into a picture through ModelSheet and prints figures about them. One shows a single
 * model, at several moments of a clip if asked; Many lays out all whose names match and measures
 * how long they take to load. Both look the names up first, so a wrong one ends in an exception
 * before anything is drawn.
 */
using System.Diagnostics;

namespace Drossen.Workbench;

/// <summary>Pictures of models, and of the clips that move them.</summary>
internal static class ModelCommands
{
    [Command("model", "NAME FILE.png [clip=CONTROLLER.CLIP] [time=0] [frames=1] [yaw=25] [tilt=40] [size=1280x720] [watch=SECONDS]")]
    internal static int One(Arguments arguments)
    {
        string name = arguments[0], clip = arguments.Text("clip") ?? "";
        if (!Models.Names.Contains(name))
            throw new ArgumentException($"There is no model {name}.");
        float length = clip == "" ? 0 : Animations.Clip(clip)?.Length ?? throw new ArgumentException($"There is no clip {clip}.");
        int frames = Math.Max(1, (int)arguments.Number("frames", 1));
        var sheet = new ModelSheet(arguments, Math.Min(frames, 6));
        // Spreads the frames over the clip with both ends included: five frames of a 2 s clip
        // stand at 0, 0.5, 1, 1.5 and 2 s, each moved on by `time`. A single frame shows `time`
        // itself.
        for (int i = 0; i < frames; i++)
            sheet.Add(name, clip, arguments.Number("time", 0) + length * i / Math.Max(1, frames - 1));
        sheet.Save(arguments[1]);
        var model = Models.Get(name);
        Console.WriteLine($"{name}: {model.Mesh.Indices.Length / 3} triangles, cheap {model.CheapMesh.Indices.Length / 3}, {model.Bones.Length} bones, size {model.Bounds.Size}");
        return 0;
    }

    [Command("models", "FILE.png [like=PARTS,OF,NAMES] [across=12] [tilt=40] [size=1920x1080] [watch=SECONDS]")]
    internal static int Many(Arguments arguments)
    {
        string like = arguments.Text("like") ?? "";
        string[] parts = like.Split(',');
        string[] names = [.. Models.Names.Where(name => parts.Any(part => name.Contains(part, StringComparison.OrdinalIgnoreCase)))];
        if (names.Length == 0)
            throw new ArgumentException($"No model is called anything like {like}.");
        // Makes the grid wider than it is deep: 40 names give the root of 64, so 8 across in 5
        // rows.
        var sheet = new ModelSheet(arguments, (int)arguments.Number("across", MathF.Ceiling(MathF.Sqrt(names.Length * 1.6f)))) { IsCatalogue = true };
        foreach (string name in names)
            sheet.Add(name);
        // Has to come before Save, which asks for the same models; until here Add has only noted
        // their names.
        Make(names);
        sheet.Save(arguments[0]);
        return 0;
    }

    /// <summary>
    /// The three times share one start, so each includes those before it.
    /// </summary>
    private static void Make(string[] names)
    {
        long start = Stopwatch.GetTimestamp();
        foreach (string name in names)
            _ = Models.Get(name).Bones;
        double read = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        foreach (string name in names)
            _ = Models.Get(name).Mesh;
        double asked = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        Models.Finish();
        Console.WriteLine($"Read in {read:F0} ms, asked for after {asked:F0} ms, all after {Stopwatch.GetElapsedTime(start).TotalMilliseconds:F0} ms");
    }
}
