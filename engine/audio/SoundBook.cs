/*
 * Reads sound recipes from text and keeps them by name and in order. ReadFolder passes each file
 * to Read, which starts a recipe at every heading and adds the lines below as layers; a fault is
 * logged and handled without stopping the rest. Layers may name sounds read earlier, so the order
 * of files and headings matters. Samples renders such a sound when it is first asked for.
 */
using System.Collections.Concurrent;

namespace Engine;

/// <summary>Recipes by name, in the order they were read. One with a fault is refused, and a short tone stands in for it.</summary>
internal sealed class SoundBook
{
    private const string HEAD = "== ", DRY = "dry";
    internal const string PART = "part/";

    /// <summary>
    /// Plain collections without locks, so reading must be over before other threads look anything
    /// up.
    /// </summary>
    private readonly Dictionary<string, SoundRecipe> _byName = [];
    private readonly List<SoundRecipe> _recipes = [];
    /// <summary>
    /// Two threads may both create a Lazy for a name, but only the stored one is run, and the other
    /// thread waits for its result.
    /// </summary>
    private readonly ConcurrentDictionary<string, Lazy<float[]>> _samples = [];

    internal IReadOnlyList<SoundRecipe> All => _recipes;

    /// <summary>Without the parts that only others are made of.</summary>
    internal IEnumerable<SoundRecipe> Sounds => _recipes.Where(recipe => !recipe.Name.StartsWith(PART));

    /// <summary>What others are made of is rendered once, in mono.</summary>
    internal float[] Samples(string name) => _samples.GetOrAdd(name, _ => new(() => Synth.Render(_byName[name], this)[0])).Value;

    internal SoundRecipe? Find(string name) => _byName.GetValueOrDefault(name);

    /// <summary>By file name, so that the numbers in front of them give the order.</summary>
    internal void ReadFolder(string folder, string prefix)
    {
        if (!Directory.Exists(folder))
            return;
        // Ordinal order puts "10" before "2", so the numbers need equally many digits.
        foreach (string file in Directory.GetFiles(folder, "*.txt").Order(StringComparer.Ordinal))
            Read(Path.GetFileName(file), prefix, File.ReadAllLines(file));
    }

    /// <summary>Names get the prefix, but for parts: those are known everywhere.</summary>
    internal void Read(string file, string prefix, string[] lines)
    {
        SoundRecipe? recipe = null;
        // Once set it stays set: a "dry" line holds for all recipes below it in the same file.
        bool isDry = false;
        for (int i = 0; i < lines.Length; i++)
        {
            int comment = lines[i].IndexOf('#');
            string line = (comment < 0 ? lines[i] : lines[i][..comment]).Trim(), name = "";
            isDry |= line == DRY;
            if (line is "" or DRY)
                continue;
            try
            {
                if (line.StartsWith(HEAD))
                {
                    name = line[HEAD.Length..].Split(' ')[0];
                    name = name.StartsWith(PART) ? name : prefix + name;
                    // Cleared before the check, so that the lines under a refused heading do not
                    // end up in the recipe above.
                    recipe = null;
                    if (_byName.ContainsKey(name))
                        throw new FormatException("it stands there twice.");
                    recipe = new(name, new(line[HEAD.Length..]), Near) { IsDry = isDry };
                    Keep(recipe);
                }
                else if (recipe != null)
                {
                    name = recipe.Name;
                    AddLayer(recipe, new(new(line)));
                }
            }
            catch (FormatException e)
            {
                Log.Error($"{file}, line {i + 1}: {name}: {e.Message}");
                if (!_byName.ContainsKey(name) || recipe != null)
                    Keep(StandIn(name));
                recipe = null;
            }
        }

        // A name under the same prefix wins over the name as written, which is how parts are
        // found.
        SoundRecipe? Near(string other) => Find(prefix + other) ?? Find(other);

        void AddLayer(SoundRecipe to, SoundLayer layer)
        {
            // Any word that is not a tone arrives here as Used. The full name is stored, since
            // Samples knows nothing of prefixes.
            if (layer.Tone == Tone.Used)
                layer = layer with { Used = Near(layer.Used)?.Name ?? throw new FormatException($"there is no tone, and no sound above, that is called {layer.Used}.") };
            to.Layers.Add(layer);
        }
    }

    private void Keep(SoundRecipe recipe)
    {
        if (_byName.TryGetValue(recipe.Name, out var old))
            _recipes.Remove(old);
        _byName[recipe.Name] = recipe;
        _recipes.Add(recipe);
    }

    /// <summary>
    /// Called while a fault is being handled, so its own text must parse: an exception from here
    /// would leave Read.
    /// </summary>
    private static SoundRecipe StandIn(string name)
    {
        var recipe = new SoundRecipe(name, new("stand-in len=0.3 loud=-24"), _ => null);
        recipe.Layers.Add(new(new("sine f=330 hit=0.01,0.25")));
        return recipe;
    }
}
