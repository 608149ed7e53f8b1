/*
 * Builds a recipe from text by walking the lines of a model and of its older relatives into one
 * shared recipe, oldest first. All colours are gathered before any shape is read, because shapes
 * look them up at once. A "use" line starts a second reader, one level deeper, and takes over its
 * finished shapes. Bad input throws through the line at fault, so a half-read recipe is never
 * returned.
 */
namespace Engine;

/// <summary>Turns the lines of a model, and of those that it is made from, into a recipe.</summary>
internal sealed class RecipeReader
{
    /// <summary>
    /// Limits two kinds of nesting: models that use models, and colours that name other colours.
    /// </summary>
    private const int DEEPEST = 12;

    private readonly IReadOnlyDictionary<string, RecipeText> _texts;
    private readonly IReadOnlyDictionary<string, TextLine> _common;
    private readonly Dictionary<string, TextLine> _colours = [];
    private readonly int _depth;
    private readonly Recipe _recipe = new();
    /// <summary>
    /// Holds for the lines of one member of the family: each head sets it back to false before its
    /// options are read.
    /// </summary>
    private bool _isHard;
    /// <summary>
    /// The youngest head that names a pose wins; it is applied once, after all members have been
    /// added.
    /// </summary>
    private Clip? _pose;

    private RecipeReader(IReadOnlyDictionary<string, RecipeText> texts, IReadOnlyDictionary<string, TextLine> common, int depth) =>
        (_texts, _common, _depth) = (texts, common, depth);

    internal static Recipe Read(RecipeText text, IReadOnlyDictionary<string, RecipeText> texts, IReadOnlyDictionary<string, TextLine> common) =>
        new RecipeReader(texts, common, 0).Read(text, []);

    /// <summary>The colours of a model that uses this one take the place of its own.</summary>
    private Recipe Read(RecipeText text, Dictionary<string, TextLine> over)
    {
        var family = Family(text);
        foreach (var line in family.SelectMany(member => member.Lines))
            if (line.First == "colour")
                Define(line, _colours);
        // Comes after the family's own colours so that it wins: a word is looked for first with
        // the user, then in the youngest member, then in older ones.
        foreach (var (word, line) in over)
            _colours[word] = line;
        // Only younger members can replace parts, so the last one, the model itself, is added
        // whole.
        for (int i = 0; i < family.Count; i++)
            Add(family[i], Replaced(family.Skip(i + 1)));
        // Has to come last, since the pose needs the full list of bones at their final, scaled
        // places. The bones are held as they are at the end of the clip.
        if (_pose != null)
            (_recipe.Frozen, _recipe.ShowsBodies) = (Posed.Frozen([.. _recipe.Bones], _pose, _pose.Length), true);
        return _recipe;
    }

    /// <summary>A younger model's "part arms" takes the place of the older one's; "without arms" only takes them away.</summary>
    private static HashSet<string> Replaced(IEnumerable<RecipeText> younger) =>
        [.. younger.SelectMany(member => member.Lines).Where(line => line.First is "part" or "without").SelectMany(line => line.Rest)];

    /// <summary>"colour skin #b8a88a g=.4"</summary>
    internal static void Define(TextLine line, Dictionary<string, TextLine> colours)
    {
        // Lines remember how far they have been read, and the same line is met again later, so
        // reading starts afresh. The whole line is kept and its options are read only when a shape
        // asks for the colour; a later definition of a word takes the place of an earlier one.
        line.Start();
        colours[line.Word("the word for the colour")] = line;
    }

    /// <summary>The model after all those that it is like, the oldest first.</summary>
    private List<RecipeText> Family(RecipeText text)
    {
        List<RecipeText> family = [text];
        // Each parent goes in front: if c is like b and b is like a, the list grows from c to b, c
        // to a, b, c. Without the check for a repeated member, a circle would never end.
        while (StartHead(family[0].Head) is { } parent)
            family.Insert(0, family.Contains(parent) ? throw text.Head.Wrong($"{text.Name} is like itself") : parent);
        return family;
    }

    private RecipeText? StartHead(TextLine head)
    {
        // Leaves the head just behind its name and its "like", where the options begin; ReadHead
        // calls this for that effect alone and ignores the result.
        head.Start();
        head.Word("the name of the model");
        return head.Take("like") ? Find(head, head.Word("the name of the other model")) : null;
    }

    private RecipeText Find(TextLine line, string name) => _texts.TryGetValue(name, out var text) ? text : throw line.Wrong($"there is no model {name}");

    private void Add(RecipeText text, HashSet<string> replaced)
    {
        float scale = ReadHead(text.Head);
        bool isReplaced = false;
        // A "part" line switches skipping on or off for all that follows, up to the next one.
        // Lines before the first "part" can't be replaced, and one matching word is enough to drop
        // a part that has several.
        foreach (var line in text.Lines)
            if (line.First == "part")
                isReplaced = line.Rest.Any(replaced.Contains);
            else if (!isReplaced)
                Add(line);
        // Works on all that is in the recipe so far, older members included. With scale=2 in the
        // parent and scale=1.5 in the child, the parent's shapes end up 3 times as large and the
        // child's own 1.5 times.
        if (scale != 1)
            Scale(scale);
    }

    private float ReadHead(TextLine head)
    {
        float scale = 1;
        _isHard = false;
        StartHead(head);
        while (!head.IsAtEnd)
        {
            var (key, value) = head.Option();
            switch (key)
            {
                case "hard": _isHard = true; break;
                case "cell": _recipe.Cell = head.Parse(value, key); break;
                case "mottle": _recipe.Mottle = head.Parse(value, key); break;
                case "rough": SetRough(head.Triple(value, key)); break;
                case "scale": scale = head.Parse(value, key); break;
                case "posed": _pose = Animations.Clip(value) ?? throw head.Wrong($"there is no clip {value}"); break;
                default: throw head.Wrong($"a model has no \"{key}\"");
            }
        }
        return scale;
    }

    /// <summary>
    /// A second number of 0 or less falls back to 3, the recipe's default.
    /// </summary>
    private void SetRough(Vector3 v) => (_recipe.Rough, _recipe.RoughScale) = (v.X, v.Y > 0 ? v.Y : 3);

    private void Scale(float by)
    {
        _recipe.Cell *= by;
        for (int i = 0; i < _recipe.Bones.Count; i++)
            _recipe.Bones[i] = _recipe.Bones[i] with { Place = _recipe.Bones[i].Place * by };
        for (int i = 0; i < _recipe.Shapes.Count; i++)
            _recipe.Shapes[i] = _recipe.Shapes[i].Scaled(by);
    }

    private void Add(TextLine line)
    {
        line.Start();
        bool isMirrored = line.First.EndsWith('*');
        // Colours were gathered and "without" was heeded before any line is added, so both are
        // passed over here. A word that is none of these is taken for a shape, and AddShape
        // complains if it isn't one.
        switch (line.First.TrimEnd('*'))
        {
            case "colour" or "without": break;
            case "bone": AddBone(line, isMirrored); break;
            case "use": AddUsed(line, isMirrored); break;
            default: AddShape(line, isMirrored); break;
        }
    }

    /// <summary>A mirrored bone is two: with R behind its name on the side of +x, with L on the other.</summary>
    private void AddBone(TextLine line, bool isMirrored)
    {
        string name = line.Word("the name of the bone"), parent = line.Word("the bone that it hangs on");
        var place = line.Vector("the place of the bone");
        if (!isMirrored)
            AddBone(line, name, parent, place);
        else
        {
            // If the parent is a pair as well, each side hangs on its own: "bone* hand arm" puts
            // handR on armR and handL on armL. If it is single, both hang on it.
            bool isPair = _recipe.BoneNumber(parent + "R") >= 0;
            AddBone(line, name + "R", isPair ? parent + "R" : parent, place);
            AddBone(line, name + "L", isPair ? parent + "L" : parent, place with { X = -place.X });
        }
    }

    /// <summary>One that an older model has already is moved.</summary>
    private void AddBone(TextLine line, string name, string parent, Vector3 place)
    {
        // Parents must come before their children, so a bone that is moved can only hang on one
        // with a lower number: bone 3 may hang on 0 to 2. For this reason the root can't be moved.
        int above = parent == "-" ? 0 : _recipe.BoneNumber(parent), old = _recipe.BoneNumber(name);
        if (above < 0 || old >= 0 && above >= old)
            throw line.Wrong($"there is no bone {parent} before {name}");
        // A known bone keeps its number, because shapes and children already refer to it by that.
        if (old < 0)
            _recipe.Bones.Add(new(name, above, place));
        else
            _recipe.Bones[old] = new(name, above, place);
    }

    /// <summary>The bone, and that of the mirrored part. No name is needed where all hangs on the root.</summary>
    private (int Bone, int Other) ReadBone(TextLine line)
    {
        if (line.IsAtNumber)
            return (0, 0);
        string name = line.Word("the bone");
        // An exact name serves both halves of a mirrored part. Otherwise "arm" stands for the pair
        // armR and armL, and an unmirrored part goes on armR.
        int bone = _recipe.BoneNumber(name);
        if (bone >= 0)
            return (bone, bone);
        bone = _recipe.BoneNumber(name + "R");
        return bone >= 0 ? (bone, _recipe.BoneNumber(name + "L")) : throw line.Wrong($"there is no bone {name}");
    }

    /// <summary>All of another model, on one bone: "use claw fore 1.1 3.9 3 size=.8 rot=0,20,0".</summary>
    private void AddUsed(TextLine line, bool isMirrored)
    {
        if (_depth == DEEPEST)
            throw line.Wrong("these models use each other in a circle");
        var text = Find(line, line.Word("the name of the other model"));
        var bones = ReadBone(line);
        var at = line.Vector("the place");
        float size = 1;
        var turn = Quaternion.Identity;
        var copies = new Copies();
        while (!line.IsAtEnd)
        {
            var (key, value) = line.Option();
            if (key == "size")
                size = line.Parse(value, key);
            else if (key == "rot")
                turn = Angle.Rotation(line.Triple(value, key));
            else if (!copies.Read(line, key, value))
                throw line.Wrong($"\"use\" knows no \"{key}\"");
        }
        // This model's colours are handed down and win over those of the used one, so one model
        // can appear in several colourings.
        var used = new RecipeReader(_texts, _common, _depth + 1).Read(text, _colours);
        _recipe.ShowsBodies |= used.ShowsBodies;
        // Size and turn come before the move, so that they work about the used model's own origin:
        // at size=.5 and place 2, a point at 1 lands at 2.5, not at 1.5. The shapes lose their
        // former bones and all hang on the one given here; the used model's bones are not taken
        // over.
        foreach (var shape in used.Shapes)
            Add(shape.Scaled(size).Turned(turn).Moved(at), bones, isMirrored, copies);
    }

    private void AddShape(TextLine line, bool isMirrored)
    {
        string kind = line.First.TrimEnd('*');
        // A sign before the word outranks the head: "!" is hard in any model, and only a bare word
        // depends on the head's "hard".
        var role = kind[0] switch { '-' => Role.Cut, '~' => Role.Paint, '!' => Role.Hard, _ => _isHard ? Role.Hard : Role.Soft };
        var form = kind.TrimStart('-', '~', '!') switch
        {
            "ell" => Form.Ell, "cap" => Form.Cap, "box" => Form.Box, "cyl" => Form.Cyl, "tor" => Form.Tor,
            _ => throw line.Wrong($"\"{line.First}\" is no part: ell, cap, box, cyl or tor, with -, ~ or ! before it and * behind it"),
        };
        var bones = ReadBone(line);
        // Each read moves on along the line, so these steps must stay in the order of the numbers
        // in the text: place, size, then radii. A cap with one radius gets it at both ends, and a
        // box without one gets 0.05.
        var shape = new Shape { Form = form, Role = role, At = line.Vector("the place") };
        if (form == Form.Tor)
            shape = shape with { Radius = line.Number("the radius"), Radius2 = line.Number("the thickness") };
        else
            shape = shape with { Size = line.Vector("the size") };
        if (form == Form.Cap)
            shape = shape with { Radius = line.Number("the radius") };
        if (form == Form.Cap)
            shape = shape with { Radius2 = line.IsAtNumber ? line.Number("") : shape.Radius };
        if (form == Form.Box)
            shape = shape with { Radius = line.IsAtNumber ? line.Number("") : 0.05f };
        if (line.IsAtNumber)
            throw line.Wrong("there are too many numbers");
        var copies = new Copies();
        while (!line.IsAtEnd)
        {
            var (key, value) = line.Option();
            // Copies are asked first, since Read takes a key that it doesn't know for a colour or
            // another property of the surface.
            if (!copies.Read(line, key, value))
                shape = Read(line, shape, key, value);
        }
        if (form is Form.Ell && MathF.Min(shape.Size.X, MathF.Min(shape.Size.Y, shape.Size.Z)) <= 0)
            throw line.Wrong("all three sizes must be above 0");
        Add(shape.Settle(), bones, isMirrored, copies);
    }

    /// <summary>
    /// Gives back a changed copy of the shape. "top=.5" narrows both directions alike, "top=.5,1"
    /// sets each by itself, and k is held at 0.001 or more.
    /// </summary>
    private Shape Read(TextLine line, Shape shape, string key, string value) => key switch
    {
        "k" => shape with { Blend = MathF.Max(line.Parse(value, key), 0.001f) },
        "rot" => shape with { Turn = Angle.Rotation(line.Triple(value, key)) },
        "top" => shape with { Taper = line.Triple(value, key) is var t && value.Contains(',') ? new(t.X, t.Y) : new(t.X, t.X) },
        "sides" => shape with { Sides = (int)line.Parse(value, key) },
        "slot" => shape with { Slot = (int)line.Parse(value, key) },
        _ => shape with { Surface = ReadSurface(line, shape.Surface, key, value, 0) },
    };

    /// <summary>
    /// Changes one property and leaves the others, so options add up from left to right and later
    /// ones win. With "colour skin #b8a88a g=.4", the word skin sets colour and gloss but keeps the
    /// glow that was there.
    /// </summary>
    private Surface ReadSurface(TextLine line, Surface surface, string key, string value, int depth)
    {
        if (key == "e")
            return surface with { Glow = line.Parse(value, key) };
        if (key == "g")
            return surface with { Gloss = line.Parse(value, key) };
        if (key == "pattern")
            return surface with { Pattern = Enum.TryParse<Pattern>(value, out var pattern) ? pattern : throw line.Wrong($"there is no pattern \"{value}\"") };
        if (key[0] == '#')
            return surface with { Color = Hex(line, key) };
        // A colour word takes no value, and the model's own colours go before the common ones. The
        // depth ends definitions that lead back to themselves.
        if (value != "" || depth > DEEPEST || !_colours.TryGetValue(key, out var definition) && !_common.TryGetValue(key, out definition))
            throw line.Wrong($"there is no colour or option \"{key}\"");
        // The first word is the colour's own name, so it is skipped; the others are read like
        // options of a shape and may name further colours.
        foreach (string word in definition.Rest.Skip(1))
        {
            var (innerKey, innerValue) = TextLine.Split(word);
            surface = ReadSurface(definition, surface, innerKey, innerValue, depth + 1);
        }
        return surface;
    }

    private static Vector3 Hex(TextLine line, string text)
    {
        // The short form doubles each digit: "#abc" becomes "aabbcc".
        string digits = text.Length == 4 ? $"{text[1]}{text[1]}{text[2]}{text[2]}{text[3]}{text[3]}" : text[1..];
        if (digits.Length != 6 || !digits.All(char.IsAsciiHexDigit))
            throw line.Wrong($"\"{text}\" is no colour");
        var color = Color.Parse(digits);
        return new(color.R, color.G, color.B);
    }

    private void Add(Shape shape, (int Bone, int Other) bones, bool isMirrored, Copies copies)
    {
        // Order counts in this list, because paint covers only hard shapes that stand before it.
        // Mirroring comes after copying, so each copy is followed by its twin, and a row that
        // steps towards +x has a twin row that steps towards -x.
        foreach (var copy in copies.Of(shape with { Bone = bones.Bone }))
        {
            _recipe.Shapes.Add(copy);
            if (isMirrored)
                _recipe.Shapes.Add(copy.Mirrored() with { Bone = bones.Other });
        }
    }
}
