namespace Engine;

/// <summary>All models by name, from the text recipes of a folder.</summary>
public static class Models
{
    private static readonly Dictionary<string, Model> _all = [];
    private static readonly Dictionary<string, RecipeText> _texts = [];
    private static readonly Dictionary<string, TextLine> _colours = [];
    private static int _pending;

    static Models() => Load(Path.Combine(Resources.Root, "content", "models"));

    public static IEnumerable<string> Names => _texts.Keys;

    /// <summary>Reads the texts; models that are in use already change with them.</summary>
    public static void Load(string folder)
    {
        _texts.Clear();
        _colours.Clear();
        if (Directory.Exists(folder))
            foreach (string file in Directory.GetFiles(folder, "*.txt", SearchOption.AllDirectories).Order())
                Read(file);
        foreach (var (name, model) in _all)
            if (_texts.ContainsKey(name))
                model.Take(ReadRecipe(name));
    }

    private static void Read(string file)
    {
        RecipeText? text = null;
        foreach (var line in TextLine.Read(file))
            TextError.Report(() =>
            {
                line.Start();
                if (line.First == "model")
                {
                    text = new(line.Word("the name of the model"), line, []);
                    if (!_texts.TryAdd(text.Name, text))
                        throw line.Wrong($"there are two models {text.Name}");
                }
                else if (text != null)
                    text.Lines.Add(line);
                else if (line.First == "colour")
                    RecipeReader.Define(line, _colours);
                else
                    throw line.Wrong("a part without a model");
            });
    }

    /// <summary>Always one and the same object for a name; a visible stand-in where the recipe is missing or bad.</summary>
    public static Model Get(string name)
    {
        if (!_all.TryGetValue(name, out var model))
            _all[name] = model = new(name, ReadRecipe(name));
        return model;
    }

    /// <summary>Made now, where anything is drawn at all: nobody sees its stand-in.</summary>
    public static void Expect(string name)
    {
        if (Gpu.IsReady)
            _ = (Get(name).Mesh, Get(name).ShadowMesh);
    }

    private static Recipe ReadRecipe(string name)
    {
        var recipe = StandIn.Glaring;
        if (_texts.TryGetValue(name, out var text))
            TextError.Report(() => recipe = RecipeReader.Read(text, _texts, _colours));
        else
            Log.Error($"There is no model {name}.");
        return recipe;
    }

    /// <summary>First come, first served, on all cores.</summary>
    internal static void InBackground(Action make)
    {
        Interlocked.Increment(ref _pending);
        ThreadPool.QueueUserWorkItem(_ =>
        {
            try
            {
                make();
            }
            catch (Exception e)
            {
                Log.Error($"A model can't be made: {e}");
            }
            finally
            {
                Interlocked.Decrement(ref _pending);
            }
        });
    }

    /// <summary>Waits for all meshes asked for so far; for pictures.</summary>
    internal static void Finish() => SpinWait.SpinUntil(() => Volatile.Read(ref _pending) == 0);
}
