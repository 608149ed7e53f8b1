/*
 * Loads controllers in two steps. Load, which the static constructor runs on first use, only sorts
 * the lines of the text files by controller. Get turns those lines into a controller when it is
 * first asked for and keeps the result, and Clip goes through Get. Loading again empties both
 * tables, but whoever already holds a controller keeps the old one.
 */
namespace Engine;

/// <summary>All controllers by name, with the clips that they play, from the texts of a folder.</summary>
internal static class Animations
{
    private static readonly Dictionary<string, ControllerText> _texts = [];
    private static readonly Dictionary<string, AnimationController> _all = [];

    static Animations() => Load(Path.Combine(Resources.Root, "content", "animations"));

    internal static IEnumerable<string> Names => _texts.Keys;

    internal static void Load(string folder)
    {
        _texts.Clear();
        _all.Clear();
        if (Directory.Exists(folder))
            foreach (string file in Directory.GetFiles(folder, "*.txt", SearchOption.AllDirectories).Order())
                Read(file);
    }

    private static void Read(string file)
    {
        ControllerText? text = null;
        foreach (var line in TextLine.Read(file))
            TextError.Report(() =>
            {
                line.Start();
                if (line.First == "controller")
                {
                    // Set before the check for duplicates, so the lines below a second controller
                    // of the same name go to the rejected text and don't mix with the first.
                    text = new(line.Word("the name of the controller"), line, []);
                    if (!_texts.TryAdd(text.Name, text))
                        throw line.Wrong($"there are two controllers {text.Name}");
                }
                else
                    (text ?? throw line.Wrong("this belongs below a controller")).Lines.Add(line);
            });
    }

    /// <summary>"controller.clip"</summary>
    internal static Clip? Clip(string name)
    {
        // Splits at the first dot: "a.b.c" is clip "b.c" of controller "a". Without a dot, or with
        // one at the start, the result is null.
        int dot = name.IndexOf('.');
        return dot > 0 ? Get(name[..dot]).Clips.GetValueOrDefault(name[(dot + 1)..]) : null;
    }

    /// <summary>One that is missing or bad does nothing.</summary>
    internal static AnimationController Get(string name)
    {
        if (_all.TryGetValue(name, out var controller))
            return controller;
        // This empty controller remains if the text is missing or can't be read. It is stored as
        // well, so later calls get it without another attempt until the next Load.
        controller = new(name);
        if (_texts.TryGetValue(name, out var text))
            TextError.Report(() => controller = new ControllerReader(_texts).Read(text));
        else
            Log.Error($"There is no controller {name}.");
        return _all[name] = controller;
    }
}

/// <summary>The lines of one controller as they stand in their file.</summary>
internal sealed record ControllerText(string Name, TextLine Head, List<TextLine> Lines);
