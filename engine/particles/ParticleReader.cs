/*
 * Turns the text of a recipe file into effects with their layers. Read goes through the lines in
 * order: a head line opens an effect, and each layer line after it joins the newest one. ReadLayer
 * finds the setter of each setting in a table, and the setters hand the value's text to small
 * readers such as Number, Spread and Points. Those throw a FormatException that names just the
 * fault; Read catches it and adds file and line. Durations are filled in last, as they depend on
 * the layers.
 */
using System.Globalization;

namespace Engine;

/// <summary>Reads recipes of particle effects: a head line `== NAME [time=] [loop]`, then a line for each layer, `KIND setting=value …`. `//` starts a comment.</summary>
internal static class ParticleReader
{
    /// <summary>
    /// Names must match in case, unlike the words that Word reads. A setting given twice keeps the
    /// later value.
    /// </summary>
    private static readonly Dictionary<string, Action<ParticleLayer, string>> _settings = new()
    {
        ["count"] = (l, v) => l.Count = Spread(v),
        ["rate"] = (l, v) => l.Rate = Number(v),
        ["at"] = (l, v) => l.At = Number(v),
        ["for"] = (l, v) => l.For = Number(v),
        ["life"] = (l, v) => l.Life = Spread(v),
        ["from"] = ReadSource,
        ["shift"] = (l, v) => l.Shift = Vector(v),
        ["height"] = (l, v) => l.Height = Number(v),
        ["follow"] = (l, _) => l.Follow = true,
        ["aim"] = (l, v) => l.Aim = Word<ParticleAim>(v),
        ["cone"] = (l, v) => l.Cone = Number(v),
        ["speed"] = (l, v) => l.Speed = Spread(v),
        ["fall"] = (l, v) => l.Fall = Number(v),
        ["drag"] = (l, v) => l.Drag = Number(v),
        ["sway"] = (l, v) => l.Sway = Number(v),
        ["bounce"] = (l, v) => l.Bounce = Number(v),
        ["size"] = (l, v) => l.Size = Spread(v),
        ["grow"] = (l, v) => l.Grow = new(Points(v, Number), float.Lerp),
        ["long"] = (l, v) => l.Long = Number(v),
        ["trail"] = (l, v) => l.Trail = Number(v),
        ["turn"] = (l, v) => l.Turn = Spread(v),
        ["spin"] = (l, v) => l.Spin = Spread(v),
        ["flat"] = (l, _) => l.Flat = true,
        ["lit"] = (l, _) => l.Lit = true,
        ["cover"] = (l, v) => l.Cover = Number(v),
        ["colour"] = (l, v) => l.Colour = new(Points(v, Light), Vector4.Lerp),
    };

    /// <summary>Refuses a faulty recipe with its file, line and fault.</summary>
    internal static List<ParticleEffect> Read(string text, string file)
    {
        List<ParticleEffect> effects = [];
        int number = 0;
        foreach (string line in text.Split('\n'))
        {
            // Counted before empty lines are skipped, so that a fault names the line an editor
            // shows.
            number++;
            // Without separators Split cuts at any white space, which also drops the carriage
            // return of Windows line ends.
            var words = line.Split("//")[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0)
                continue;
            try
            {
                if (words[0] == "==")
                    effects.Add(ReadHead(words, file));
                else if (effects.Count == 0)
                    throw new FormatException("a layer stands before the first \"== NAME\"");
                else
                    effects[^1].Layers.Add(ReadLayer(words));
            }
            catch (FormatException e)
            {
                throw new FormatException($"particles/{file}.txt, line {number}: {e.Message}.");
            }
        }
        // A duration of 0 counts as not given, so the layer that ends last sets it: a burst with
        // rate=0 at=0.5 life=1..2 gives 0.5 + 0 + 2 = 2.5. Without layers it is 1.
        foreach (var effect in effects)
            if (effect.Duration == 0)
                effect.Duration = effect.Layers.Select(End).DefaultIfEmpty(1).Max();
        return effects;
    }

    /// <summary>When the last particle of a layer is gone; what is sent for ever counts for a second.</summary>
    private static float End(ParticleLayer layer) => layer.At + (layer.Rate > 0 ? MathF.Min(layer.For, 1) : 0) + layer.Life.High;

    private static ParticleEffect ReadHead(string[] words, string file)
    {
        if (words.Length < 2)
            throw new FormatException("the effect has no name");
        var effect = new ParticleEffect($"{file}/{words[1]}");
        foreach (string word in words[2..])
        {
            var (name, value) = Split(word);
            if (name == "time")
                effect.Duration = Number(value);
            else if (name == "loop")
                effect.Loops = true;
            else
                throw new FormatException($"an effect has no setting \"{name}\"");
        }
        return effect;
    }

    private static ParticleLayer ReadLayer(string[] words)
    {
        var layer = new ParticleLayer(Word<ParticleKind>(words[0]));
        foreach (string word in words[1..])
        {
            var (name, value) = Split(word);
            if (!_settings.TryGetValue(name, out var set))
                throw new FormatException($"a layer has no setting \"{name}\"");
            set(layer, value);
        }
        // Without either the layer would send nothing, so it sends a single particle; a written
        // count=0 ends up the same.
        if (layer.Rate == 0 && layer.Count == default)
            layer.Count = 1;
        return layer;
    }

    private static (string Name, string Value) Split(string word)
    {
        // Cuts at the first equals sign. A bare word such as loop gets an empty value, which
        // Number refuses where a number is needed.
        int equals = word.IndexOf('=');
        return equals < 0 ? (word, "") : (word[..equals], word[(equals + 1)..]);
    }

    private static void ReadSource(ParticleLayer layer, string value)
    {
        // Just the first comma parts the word from its extent, as the rest may hold commas itself:
        // after the word, ",1,2,3" gives (1, 2, 3) and ",2" gives (2, 2, 2).
        int comma = value.IndexOf(',');
        layer.Source = Word<ParticleSource>(comma < 0 ? value : value[..comma]);
        layer.Extent = comma < 0 ? Vector3.One : Vector(value[(comma + 1)..]);
    }

    /// <summary>
    /// The invariant culture keeps the point as decimal sign whatever the machine's language.
    /// TryParse also takes NaN and Infinity, so IsFinite has to refuse them.
    /// </summary>
    private static float Number(string value) => float.TryParse(value, CultureInfo.InvariantCulture, out float number) && float.IsFinite(number)
        ? number : throw new FormatException($"\"{value}\" is no number");

    /// <summary>"2" or "2..5".</summary>
    private static Spread Spread(string value)
    {
        var ends = value.Split("..");
        return ends.Length > 2 ? throw new FormatException($"\"{value}\" is no range") : new(Number(ends[0]), Number(ends[^1]));
    }

    /// <summary>"1,2,3"; one number stands for all three.</summary>
    private static Vector3 Vector(string value)
    {
        var parts = value.Split(',');
        return parts.Length switch
        {
            1 => new(Number(parts[0])),
            3 => new(Number(parts[0]), Number(parts[1]), Number(parts[2])),
            _ => throw new FormatException($"\"{value}\" is not one or three numbers"),
        };
    }

    /// <summary>
    /// Enum.TryParse would also take digits, even those of no member, so the first character must
    /// be a letter.
    /// </summary>
    private static T Word<T>(string value) where T : struct, Enum => value.Length > 0 && char.IsLetter(value[0]) && Enum.TryParse(value, true, out T found)
        ? found : throw new FormatException($"\"{value}\" is none of {string.Join(", ", Enum.GetNames<T>()).ToLowerInvariant()}");

    /// <summary>"#ff8040*3": a colour, with or without two digits for its opacity, and how bright it is.</summary>
    private static Vector4 Light(string value)
    {
        var parts = value.Split('*');
        // The length counts the #, so six or eight digits pass.
        if (parts.Length > 2 || parts[0].Length is not (7 or 9) || parts[0][0] != '#' || !parts[0][1..].All(char.IsAsciiHexDigit))
            throw new FormatException($"\"{value}\" is no colour like #ff8040 or #ff8040*3");
        var colour = Color.Parse(parts[0]);
        // The factor scales the linear colour and leaves the opacity alone.
        return new(colour.Linear * (parts.Length > 1 ? Number(parts[1]) : 1), colour.A);
    }

    /// <summary>"1>0" or "0>1@0.1>0": values over the life, at even distances unless they say where.</summary>
    private static List<(float At, T Value)> Points<T>(string value, Func<string, T> read)
    {
        var parts = value.Split('>');
        List<(float, T)> points = [];
        for (int i = 0; i < parts.Length; i++)
        {
            var pair = parts[i].Split('@');
            points.Add((pair.Length > 1 ? Number(pair[1]) : parts.Length > 1 ? i / (parts.Length - 1f) : 0, read(pair[0])));
        }
        return points;
    }
}
