/*
 * Builds a controller in two passes. Add walks the lines of the text, after those of the
 * controller that it is like, and fills the tables of poses, clips, layers and links, where a
 * later entry replaces an earlier one of the same name. Read then turns the names in the links
 * into clips and states, which can only be done once all lines are in. The tables are not emptied
 * between reads, so a reader serves one controller. Whatever cannot be read is thrown as an error
 * of its line.
 */
namespace Engine;

/// <summary>Turns the lines of a controller, and of those that it is like, into layers, states and clips.</summary>
internal sealed class ControllerReader(IReadOnlyDictionary<string, ControllerText> texts)
{
    private readonly Dictionary<string, PoseText> _poses = [];
    private readonly Dictionary<string, Clip> _clips = [];
    private readonly List<(string Name, AnimationLayer Layer, List<AnimationState> States)> _layers = [];
    /// <summary>
    /// The names of clip and next state wait here until all lines are read, so a state may name a
    /// clip that stands further down, or one that a younger controller replaces.
    /// </summary>
    private readonly Dictionary<AnimationState, (TextLine Line, string Clip, string Then)> _links = [];

    internal AnimationController Read(ControllerText text)
    {
        Add(text, 0);
        foreach (var (state, link) in _links)
        {
            state.Clip = _clips.TryGetValue(link.Clip, out var clip) ? clip : throw link.Line.Wrong($"there is no clip {link.Clip}");
            // Sought among the states of all layers, not only those of its own.
            if (link.Then != "")
                state.Then = _links.Keys.FirstOrDefault(s => s.Name == link.Then) ?? throw link.Line.Wrong($"there is no state {link.Then}");
        }
        // Only now, since Add still inserts and replaces states in the lists.
        foreach (var (_, layer, states) in _layers)
            layer.States = [.. states];
        return new(text.Name) { Layers = [.. _layers.Select(l => l.Layer)], Clips = _clips };
    }

    /// <summary>The older one first: what the younger one names again takes its place, and its new states come before the old ones.</summary>
    private void Add(ControllerText text, int depth)
    {
        // The same text may be read again as the base of another controller, so each line is
        // started anew before words are taken from it.
        text.Head.Start();
        text.Head.Word("the name of the controller");
        if (text.Head.Take("like"))
        {
            string name = text.Head.Word("the name of the other controller");
            // The limit ends a ring of controllers that are like each other, which would else
            // recurse without end. The text asked for has depth 0, and one at depth 13 may not
            // name another, so up to 13 can lie beneath it.
            if (depth > 12 || !texts.TryGetValue(name, out var other))
                throw text.Head.Wrong($"there is no controller {name} before this one");
            Add(other, depth + 1);
        }
        if (!text.Head.IsAtEnd)
            throw text.Head.Wrong($"a controller has no \"{text.Head.Word("")}\"");
        string layer = "";
        // By layer, the index of the last state that this text has inserted. If the base has idle
        // and run, and this text adds jump and then roll, they go to 0 and 1, which gives jump,
        // roll, idle, run.
        Dictionary<string, int> added = [];
        for (int i = 0; i < text.Lines.Count; i++)
        {
            var line = text.Lines[i];
            line.Start();
            switch (line.First)
            {
                case "layer":
                    layer = line.Word("the name of the layer");
                    Layer(layer, line.Take("adds"));
                    break;
                case "state":
                    AddState(line, Layer(layer, false), layer, added);
                    break;
                case "pose":
                    string name = line.Word("the name of the pose");
                    // Keys copy the bones of a pose when they are read, so a pose that is named
                    // again changes only the poses and clips read after it, not those already
                    // built by the base. There is no key before, so "and" is refused here.
                    _poses[name] = ReadKey(line, null, []);
                    break;
                case "clip":
                    // The lines right behind that start with a number are the keys of this clip.
                    // They are skipped below, as the switch would refuse them.
                    int keys = text.Lines.Skip(i + 1).TakeWhile(l => l.StartsWithNumber).Count();
                    AddClip(line, text.Lines.GetRange(i + 1, keys));
                    i += keys;
                    break;
                default:
                    throw line.Wrong($"\"{line.First}\" is none of layer, state, pose and clip");
            }
        }
    }

    /// <summary>
    /// Finds the layer or appends it. `adds` counts only when the layer is new: a younger
    /// controller that names it again goes on with its states, but changes neither its kind nor its
    /// place in the order.
    /// </summary>
    private List<AnimationState> Layer(string name, bool adds)
    {
        int index = _layers.FindIndex(l => l.Name == name);
        if (index < 0)
        {
            index = _layers.Count;
            _layers.Add((name, new(adds), []));
        }
        return _layers[index].States;
    }

    private void AddState(TextLine line, List<AnimationState> states, string layer, Dictionary<string, int> added)
    {
        // A state that names no clip plays the one with its own name.
        string name = line.Word("the name of the state"), clip = name, then = "";
        var state = new AnimationState(name);
        List<Condition> when = [];
        List<string> rates = [];
        // The words may come in any order. One that comes twice overwrites its value, but each
        // "rate" and "when" is added to those before.
        while (!line.IsAtEnd)
        {
            string word = line.Word("");
            switch (word)
            {
                case "on": state.On = line.Word("the trigger"); break;
                case "until": state.Until = line.Word("the trigger"); break;
                case "then": then = line.Word("the next state"); break;
                case "clip": clip = line.Word("the clip"); break;
                case "fade": state.Fade = line.Number("the seconds"); break;
                case "rate": rates.Add(line.Word("the number")); break;
                case "paced": state.IsPaced = true; break;
                case "stays": state.Stays = true; break;
                case "urgent": state.IsUrgent = true; break;
                case "final": state.IsFinal = state.IsUrgent = true; break;
                case "follows": state.IsFollowUp = true; break;
                case "when": when.Add(ReadCondition(line, line.Word("the condition"))); break;
                default: throw line.Wrong($"a state has no \"{word}\"");
            }
        }
        (state.When, state.Rates) = ([.. when], [.. rates]);
        // A state that is named again keeps its place in the order, but takes over nothing else
        // from the old one.
        int old = states.FindIndex(s => s.Name == name);
        if (old >= 0)
        {
            // Else Read would still look up the clip of the state that is gone, and a "then" could
            // lead to it.
            _links.Remove(states[old]);
            states[old] = state;
        }
        else
            states.Insert(added[layer] = added.GetValueOrDefault(layer, -1) + 1, state);
        _links[state] = (line, clip, then);
    }

    private static Condition ReadCondition(TextLine line, string word)
    {
        if (word[0] == '!')
            return new(word[1..], '!', 0);
        // In "speed>.1" the sign is at 5, so the name is "speed" and ".1" is parsed. Without a
        // sign the blank makes Condition test a flag.
        int sign = word.IndexOfAny(['<', '>']);
        return sign < 0 ? new(word, ' ', 0) : new(word[..sign], word[sign], line.Parse(word[(sign + 1)..], word));
    }

    private void AddClip(TextLine line, List<TextLine> keys)
    {
        string name = line.Word("the name of the clip");
        if (line.Take("="))
        {
            _clips[name] = Changed(line, name);
            return;
        }
        // Never 0, because Playing takes the time of a loop modulo the length, which would give
        // NaN.
        float length = MathF.Max(line.Number("the length"), 0.01f), forward = 0, turn = 0;
        bool loops = false, isHalf = false;
        while (!line.IsAtEnd)
        {
            var (key, value) = line.Option();
            switch (key)
            {
                case "loop": loops = true; break;
                case "halves": isHalf = true; break;
                case "forward": forward = line.Parse(value, key); break;
                case "turn": turn = line.Parse(value, key); break;
                default: throw line.Wrong($"a clip has no \"{key}\"");
            }
        }
        // With halves, the keys must lie in the first half, as ClipBuilder adds the second: at
        // length 1, a key at .2 comes again mirrored at .7.
        _clips[name] = ClipBuilder.Build(name, length, loops, isHalf, ReadKeys(keys, isHalf ? length / 2 : length));
        (_clips[name].Forward, _clips[name].Turn) = (forward, turn);
    }

    private List<ClipKey> ReadKeys(List<TextLine> lines, float length)
    {
        List<ClipKey> keys = [];
        foreach (var line in lines)
        {
            line.Start();
            float time = line.Parse(line.First, "the time");
            // Clip.Apply steps through the times in order, so they may not fall. Two equal ones
            // are allowed: it passes both at once, and the pose jumps there.
            if (time < 0 || time > length || keys.Count > 0 && time < keys[^1].Time)
                throw line.Wrong($"the time {time} does not lie between that before and the end at {length}");
            // Belongs to the way from the key before to this one, and stays soft if no word of the
            // table follows the time.
            var ease = Ease.Soft;
            foreach (var (word, value) in _eases)
                if (line.Take(word))
                    ease = value;
            List<string> events = [];
            var pose = ReadKey(line, keys.Count > 0 ? keys[^1].Pose : null, events);
            keys.Add(new(time, ease, pose, events));
        }
        return keys;
    }

    private static readonly (string, Ease)[] _eases = [("even", Ease.Even), ("rush", Ease.Rush), ("settle", Ease.Settle), ("jump", Ease.Jump)];

    /// <summary>Names of poses, bones with their turns, and events, which begin with a capital. "and" goes on from the key before.</summary>
    private PoseText ReadKey(TextLine line, PoseText? before, List<string> events)
    {
        // Starts empty, and what comes later on the line overwrites the same bone. A bone that
        // only other keys of the clip name is at rest in this one, so "and" is needed to hold it.
        var pose = new PoseText();
        while (!line.IsAtEnd)
        {
            // The order of the tests decides: a capital always makes an event, and a name that is
            // both pose and bone is the bone if a number follows.
            string word = line.Word("");
            if (char.IsUpper(word[0]))
                events.Add(word);
            else if (word == "and")
                pose.Take(before ?? throw line.Wrong("there is no key before"), false);
            else if (word == "flip")
                pose.Take(Pose(line, line.Word("the pose")), true);
            else if (_poses.TryGetValue(word, out var known) && !line.IsAtNumber)
                pose.Take(known, false);
            else if (line.IsAtNumber || line.IsAt("by") || line.IsAt("size"))
                pose.Read(line, word);
            else
                throw line.Wrong($"there is no pose {word}, and no turn behind it");
        }
        return pose;
    }

    private PoseText Pose(TextLine line, string name) => _poses.TryGetValue(name, out var pose) ? pose : throw line.Wrong($"there is no pose {name}");

    /// <summary>"clip slashLeft = slashRight flipped speed=1.2 AttackEnd=MeleeAttackEnd"</summary>
    private Clip Changed(TextLine line, string name)
    {
        string other = line.Word("the name of the other clip");
        // The clip as it is at this line; one of that name that comes later does not change the
        // copy. It may also bear the new name itself, so that a controller can alter a clip of its
        // base.
        var clip = _clips.TryGetValue(other, out var found) ? found : throw line.Wrong($"there is no clip {other} before this one");
        bool isFlipped = false;
        float speed = 1;
        // From the old name of an event to the new one; events that are not listed keep theirs.
        Dictionary<string, string> events = [];
        while (!line.IsAtEnd)
        {
            var (key, value) = line.Option();
            if (key == "flipped")
                isFlipped = true;
            else if (key == "speed")
                speed = line.Parse(value, key);
            else if (char.IsUpper(key[0]))
                events[key] = value;
            else
                throw line.Wrong($"a changed clip has no \"{key}\"");
        }
        // Speed 2 halves the length and all times but doubles forward and turn, so one round
        // carries the object just as far.
        return clip.Changed(name, isFlipped, speed, events);
    }
}
