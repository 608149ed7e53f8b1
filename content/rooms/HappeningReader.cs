/*
 * Turns lines of text into Happening components on the room's root, each with a cue and a list of
 * delayed actions. Read splits a line into cue and deeds; ReadCue fills in what sets it off, and
 * ReadDeed picks ForThings, ForDoors or ForRoom to make the action. Names, letters and abilities
 * are checked while reading, so mistakes surface as errors of the line, whereas the actions run
 * later. The current happening and the pending delay are kept between calls, so lines must be read
 * in order, beginning with a `when`.
 */
namespace Drossen.Content;

/// <summary>Reads when something happens in a room, and what: `when near P: P sounds Environment/Eerie/pipe-knocks, wait 2, L fails, e wakes`. A line that begins with `then` goes on with it.</summary>
internal sealed class HappeningReader(Room room, SceneObject root, List<(Thing Thing, SceneObject Object)> things, ILookup<SceneObject, Light> lights)
{
    /// <summary>
    /// Null until the first `when` line; later lines without `when` add their deeds to it.
    /// </summary>
    private Happening _happening = null!;
    /// <summary>
    /// The waits read since the last deed. It outlives the line, so a `wait` at the end of one line
    /// delays the first deed of a `then` line after it.
    /// </summary>
    private float _delay;
    /// <summary>For each object that turns, one that blocks the ground in its place.</summary>
    private readonly Dictionary<SceneObject, SceneObject> _grounds = [];

    internal void Read(TextLine line)
    {
        line.Start();
        var deeds = line;
        if (line.First == "when")
        {
            // Exactly two parts are accepted, so a second colon anywhere in the line is an error
            // too.
            if (line.Split(':') is not [var cue, var rest])
                throw line.Wrong("one colon stands between when and what");
            (_happening, _delay, deeds) = (root.Add<Happening>(), 0, rest);
            ReadCue(cue);
        }
        // The comma parts deeds, so no argument of a deed can contain one.
        foreach (var deed in deeds.Split(','))
            ReadDeed(deed);
    }

    private void ReadCue(TextLine line)
    {
        string cue = line.Word("when it happens");
        if (!Enum.TryParse(cue, ignoreCase: true, out _happening._cue))
            throw line.Wrong($"nothing happens at \"{cue}\"");
        switch (_happening._cue)
        {
            case Happening.Cue.NEAR:
                _happening._things = Things(line);
                break;
            case Happening.Cue.USE:
                // Things that can't be used are dropped as long as one can; it is an error only
                // when none is left.
                _happening._things = Able(Things(line), thing => thing.Get<AbstractInteractable>() != null) ?? throw line.Wrong("nobody can use that");
                break;
            case Happening.Cue.SOLVED:
                _happening._things = Able(Things(line), thing => thing.Get<BaseSwitch>() is AbstractConsole or SwitchWithKeyItem) ?? throw line.Wrong("nobody can solve that");
                break;
            case Happening.Cue.DONE:
                _happening._id = Objective(line);
                break;
            case Happening.Cue.OVER:
                _happening._id = Wave(line);
                break;
            case Happening.Cue.BOSS:
                _happening._id = line.Word("what it does");
                if (_happening._id is not ("wakes" or "2" or "3" or "dies"))
                    throw line.Wrong("a boss wakes, dies, or begins its phase 2 or 3");
                break;
        }
        // Options come last, after the letters or the name that belong to the cue, and hold for
        // whichever cue was read.
        while (!line.IsAtEnd)
            switch (line.Option())
            {
                case ("chance", var value): _happening._chance = line.Parse(value, "chance"); break;
                case ("reach", var value): _happening._reach = line.Parse(value, "reach"); break;
                case var (key, _): throw line.Wrong($"\"{key}\" is too much");
            }
    }

    /// <summary>Reads the next letters of the line, and returns all objects that they stand for.</summary>
    private List<SceneObject> Things(TextLine line)
    {
        List<SceneObject> found = [];
        // Words of a single character are taken as letters of the map until a longer one comes, so
        // a verb needs at least two characters.
        for (; line.Next is [var letter]; line.Word(""))
        {
            var named = things.FindAll(pair => pair.Thing.Meaning.Letter == letter);
            if (named.Count == 0)
                throw line.Wrong($"there is no {letter} on the map");
            // Still things are left out without an error, so the list can be empty although the
            // letter exists.
            found.AddRange(named.Where(pair => !pair.Thing.Meaning.IsStill).Select(pair => pair.Object));
        }
        return found;
    }

    /// <summary>Without what only dresses them: one voice each.</summary>
    private List<SceneObject> Heads(List<SceneObject> who) => Able(who, thing => !things.Find(pair => pair.Object == thing).Thing.Meaning.IsMore) ?? who[..1];

    /// <summary>
    /// Returns null instead of an empty list, so that callers can put an error or a fallback behind
    /// `??`.
    /// </summary>
    private static List<SceneObject>? Able(List<SceneObject> things, Func<SceneObject, bool> can) => things.FindAll(thing => can(thing)) is { Count: > 0 } able ? able : null;

    /// <summary>Who, what and how.</summary>
    private void ReadDeed(TextLine line)
    {
        var who = Things(line);
        string verb = line.Word("what happens");
        // Waits add up: `wait 2, wait 1` gives the next deed a delay of 3.
        if (verb == "wait")
            _delay += line.Number("the seconds");
        else
        {
            // Verbs after letters lose every s at their end, so `sounds` and `sound` are the same,
            // and a new verb for things must not itself end in s. Verbs for the room are matched
            // as written.
            _happening._deeds.Add((_delay, who.Count > 0 ? ForThings(who, verb.TrimEnd('s'), line) : verb == "doors" ? ForDoors(line) : ForRoom(verb, line)));
            _delay = 0;
        }
        // Each verb has taken its own arguments by now, so whatever is left is a mistake.
        if (!line.IsAtEnd)
            throw line.Wrong($"\"{line.Next}\" is too much");
    }

    /// <summary>Those between the parts of a level are not there yet.</summary>
    private Action ForDoors(TextLine line)
    {
        // Fetched while reading, so the root must already have its LevelPart when a `doors` deed
        // is read.
        var part = root.Get<LevelPart>()!;
        Action<LevelPart> act = line.Take("open") ? RoomActions.LetOut : line.Take("shut") ? RoomActions.ShutIn : throw line.Wrong("doors open or shut");
        return () => act(part);
    }

    private Action ForRoom(string verb, TextLine line)
    {
        // Arguments are read and checked at once, but the player and the managers are looked up
        // inside the actions, so none of them has to exist while the room is read.
        switch (verb)
        {
            case "say":
                var text = Text(line);
                return () => RoomActions.Say(PlayerMain.Instance.Object, text);
            case "sound":
                var (sound, volume) = Sound(line);
                return () => SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, sound, volume);
            case "shake":
                var (force, seconds) = (line.Number(0.25f), line.Number(1));
                return () => EventManager.OnShakeRequest.Dispatch(force, seconds);
            case "complete":
                string objective = Objective(line);
                return () => Objectives.Complete(objective);
            case "wave":
                string wave = Wave(line);
                return () => EventManager.OnWaveTriggered.Dispatch(wave);
            default:
                throw line.Wrong($"\"{verb}\" is neither a letter of the map nor anything that happens");
        }
    }

    private Action ForThings(List<SceneObject> who, string verb, TextLine line)
    {
        switch (verb)
        {
            case "open": return Each(RoomActions.Open, CanOpen);
            case "shut": return Each(RoomActions.Shut, CanOpen);
            case "show": return Each(thing => Appear(thing, true));
            case "hide": return Each(thing => Appear(thing, false));
            case "break": return Each(RoomActions.Break, thing => thing.Get<IKillable>() != null);
            case "reverse": return Each(thing => thing.Get<FeedBelt>()!.Reverse(), thing => thing.Get<FeedBelt>() != null);
            case "halt": return Each(thing => thing.Get<FeedBelt>()!.Halt(), thing => thing.Get<FeedBelt>() != null);
            case "wake": return Each(RoomActions.Wake);
            // Both verbs share the steps, and the last argument tells which way the light goes.
            // The lights are gathered afresh when the deed runs.
            case "fail" or "light": return Steps(thing => RoomActions.Light(thing, LightsOf(thing), verb == "light"), thing => LightsOf(thing).Count > 0);
            case "look":
                float pace = line.Number(0.7f);
                who.ForEach(KeepGround);
                return Steps(thing => RoomActions.Look(thing, pace));
            case "fall":
                float floor = line.Number(0);
                return Steps(thing => RoomActions.Fall(thing, floor));
            case "turn":
                var (degrees, time) = (line.Number("the degrees"), line.Number(1));
                who.ForEach(KeepGround);
                return Steps(thing => RoomActions.Turn(thing, degrees, time));
            case "move":
                var (way, duration) = (line.Triple(line.Word("the way"), "the way"), line.Number(1));
                return Steps(thing => RoomActions.Move(thing, way, duration));
            case "send":
                // Steps filters `who` as it stands at the call, so it must be narrowed to the
                // heads first, or each piece of dressing would send enemies too.
                who = Heads(who);
                var (count, kind) = ((int)line.Number(1), line.IsAtEnd ? null : line.Word("the enemy"));
                // Without a kind, null is passed on; a kind that is given must have a template.
                return kind == null || Templates.Exists("Objects/Enemies/" + kind) ? Steps(thing => RoomActions.Send(thing, count, kind)) : throw line.Wrong($"there is no enemy {kind}");
            case "play":
                string trigger = line.Word("the trigger");
                // Things without an animator, or whose animator lacks the trigger, are passed
                // over; if that leaves none, the line is wrong.
                return Each(thing => thing.Get<Animator>()!.Trigger(trigger), thing => thing.Get<Animator>()?.Knows(trigger) == true);
            case "sound":
                var (sound, volume) = Sound(line);
                // The voices are made once, while reading, and used again each time the deed runs.
                var voices = Heads(who).ConvertAll(AddVoice);
                return () => voices.ForEach(voice => SfxManager.Instance.PlayOneShot(voice, sound, volume));
            case "emit":
                string effect = line.Word("the effect");
                var emitters = Heads(who).ConvertAll(thing => thing.AddChild("Emitter").AddEffect(effect));
                return () => emitters.ForEach(emitter => emitter.Play());
            case "say":
                who = Heads(who);
                var text = Text(line);
                return Each(thing => RoomActions.Say(thing, text));
            default:
                throw line.Wrong($"nothing can {verb}");
        }

        // Chooses the able things while reading and throws if there are none; who is still alive
        // is asked anew at each run, since things may be gone by then.
        Action Each(Action<SceneObject> act, Func<SceneObject, bool>? can = null)
        {
            var able = Able(who, can ?? (_ => true)) ?? throw line.Wrong($"that can't {verb}");
            return () => able.FindAll(IsAlive).ForEach(act);
        }

        // For deeds that take time: each thing gets its own run of the steps, all started together
        // on the happening.
        Action Steps(Func<SceneObject, IEnumerator<Wait>> steps, Func<SceneObject, bool>? can = null)
        {
            // Kept in a local because the field moves on to the next `when` before the action
            // runs; read inside the action, it would give the last happening of the room.
            var runner = _happening;
            return Each(thing => runner.Run(steps(thing)), can);
        }
    }

    /// <summary>
    /// Serves for `shut` as well, so an animated thing is judged by its "open" alone.
    /// </summary>
    private static bool CanOpen(SceneObject thing) => thing.Get<Door>() != null || thing.Get<RemoteOpenDoor>() != null || thing.Get<Animator>()?.Knows("open") == true;

    /// <summary>Its light too, which belongs to the shell of the room.</summary>
    private void Appear(SceneObject thing, bool shown)
    {
        thing.Active = shown;
        if (_grounds.TryGetValue(thing, out var ground))
            ground.Active = shown;
        foreach (var light in lights[thing])
            light.Enabled = shown;
    }

    private List<Light> LightsOf(SceneObject thing) => [.. lights[thing], .. thing.AllBelow<Light>(inactive: true)];

    /// <summary>An object that turns on the spot must not block a way that was free before.</summary>
    private void KeepGround(SceneObject thing)
    {
        if (thing.Get<BoxCollider>() is not { Enabled: true, IsTrigger: false } box || thing.Layer != Layers.Number("Environment"))
            return;
        // Placed under the same parent with the same position, angles and scale, so that the
        // copied box fills the same space but stays put when the thing turns.
        var ground = _grounds[thing] = thing.Parent!.AddChild("Ground");
        (ground.Layer, ground.Transform.LocalPosition, ground.Transform.LocalAngles, ground.Transform.LocalScale) = (thing.Layer, thing.Transform.LocalPosition, thing.Transform.LocalAngles, thing.Transform.LocalScale);
        var held = ground.Add<BoxCollider>();
        (held.Center, held.Size) = (box.Center, box.Size);
        box.Enabled = false;
    }

    /// <summary>
    /// A child of its own for the sound, so it comes from where the thing is and leaves other
    /// sources on the thing untouched.
    /// </summary>
    private static AudioSource AddVoice(SceneObject thing)
    {
        var voice = thing.AddChild("Voice").Add<AudioSource>();
        voice.Range = 70;
        return voice;
    }

    private static string Objective(TextLine line)
    {
        string id = line.Word("the objective");
        return KnownNames.IsObjective(id) ? id : throw line.Wrong($"there is no objective {id}");
    }

    private string Wave(TextLine line)
    {
        string id = line.Word("the wave");
        // A wave is checked against the room's own level, while an objective is looked up by its
        // id alone.
        return KnownNames.IsWave(id, room.Level) ? id : throw line.Wrong($"{room.Level} has no wave {id}");
    }

    /// <summary>The number behind it makes it so many times as loud as its recipe says.</summary>
    private static (string Name, float Volume) Sound(TextLine line)
    {
        string name = line.Word("the sound");
        // The folder is added just for the lookup; the name is returned without it, as PlayOneShot
        // is given it. With a usual volume of 0.5, a 2 behind the name gives 1.
        var sound = Sounds.Find("Audio/Sfx/" + name) ?? throw line.Wrong($"there is no sound {name}");
        return (name, line.Number(1) * sound.UsualVolume);
    }

    private LineVO Text(TextLine line)
    {
        string id = line.Word("the line");
        // Lines are sought in the catalog of the room's level, so an id from another level's
        // catalog is an error unless this one has it too.
        return Catalogs.ReadLines(room.Level).Find(text => text.id == id) ?? throw line.Wrong($"data/Json/Lines/{room.Level}.json has no {id}");
    }
}
