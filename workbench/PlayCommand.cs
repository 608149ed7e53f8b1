namespace Drossen.Workbench;

/// Plays by a list of steps, as a person would, and takes pictures on the way. `beside Crate` puts the volunteer before the nearest one, `at 12 -8` anywhere, `hit ExplosiveBarrel 50` hurts it; `raise OnCashCollected 25` tells the game of an event, `call UpgradesView.Show` asks the one of its kind.
internal static class PlayCommand
{
    private const float TAP = 0.05f;

    [Command("play", "SCENE \"wait 2; press Enter; hold W 1.5; point 640 200; picture FILE.png; …\" [seed=1] [size=1280x720] [language=EN]")]
    internal static int Run(Arguments arguments)
    {
        Play(arguments, () => Follow(arguments[1]));
        return 0;
    }

    /// The scene as a new player meets it; the runs saved on this machine are left alone.
    internal static void Play(Arguments arguments, Action steps)
    {
        string folder = Directory.CreateTempSubdirectory("drossen-play-").FullName;
        DataFolder.Use(folder);
        Studio.Open(arguments.Text("size"));
        if (arguments.Text("language") is { } language)
            Preferences.Set("language", language);
        Rng.Seed((int)arguments.Number("seed", 1));
        Scenes.Load(arguments[0]);
        steps();
        Directory.Delete(folder, recursive: true);
    }

    [Command("things", "\"beside Crate; press E; wait 1; picture FILE.png; …\" [seed=1] [size=1280x720]")]
    internal static int RunYard(Arguments arguments)
    {
        Studio.Open(arguments.Text("size"));
        Rng.Seed((int)arguments.Number("seed", 1));
        ThingsYard.Open();
        Follow(arguments[0]);
        return 0;
    }

    private static void Follow(string steps)
    {
        foreach (string step in steps.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
            Do(step.Split(' ', StringSplitOptions.RemoveEmptyEntries));
    }

    private static void Do(string[] words)
    {
        switch (words[0])
        {
            case "wait": Studio.Play(Number(words[1])); break;
            case "press": Hold(words[1], TAP); break;
            case "hold": Hold(words[1], Number(words[2])); break;
            case "down": Input.Set(Enum.Parse<Key>(words[1]), 1); break;
            case "up": Input.Set(Enum.Parse<Key>(words[1]), 0); break;
            case "point": Input.MoveMouse(new(Number(words[1]), Number(words[2]))); break;
            case "picture": Studio.Save(words[1]); break;
            case "scene": Scenes.Load(words[1]); break;
            case "beside": GoBeside(words[1]); break;
            case "hit": ((IKillable)Nearest(words[1])).Damage((int)Number(words[2]), 300, PlayerMain.Instance.Transform.Forward, forceDamage: true); break;
            case "at": PlayerMain.Instance.Transform.Position = new(Number(words[1]), 0, Number(words[2])); break;
            case "raise": Raise(words[1], words[2..]); break;
            case "call": Call(words[1].Split('.'), words[2..]); break;
            default: throw new ArgumentException($"There is no step {words[0]}.");
        }
    }

    private static Component Nearest(string name)
    {
        var player = PlayerMain.Instance.Transform.Position;
        return Scenes.All<Component>().Where(component => component.GetType().Name == name).MinBy(component => Vector3.Distance(component.Transform.Position, player))
            ?? throw new ArgumentException($"There is no {name} here.");
    }

    private static void GoBeside(string name)
    {
        var (player, target) = (PlayerMain.Instance.Transform, Nearest(name).Transform);
        player.Position = target.ToWorld(new(0, 0, 3.5f)) with { Y = player.Position.Y };
        player.LookAt(target.Position with { Y = player.Position.Y });
    }

    private static void Raise(string name, string[] words)
    {
        object bus = typeof(EventManager).GetField(name)?.GetValue(null) ?? throw new ArgumentException($"There is no event {name}.");
        Invoke(bus, "Dispatch", words);
    }

    private static void Call(string[] name, string[] words)
    {
        var type = typeof(GameData).Assembly.GetType("Drossen." + name[0]) ?? throw new ArgumentException($"There is no {name[0]}.");
        Invoke(type.GetProperty("Instance")!.GetValue(null)!, name[1], words);
    }

    /// `~` stands for a blank. An object among the arguments is the volunteer.
    private static void Invoke(object target, string name, string[] words)
    {
        var method = target.GetType().GetMethods().First(method => method.Name == name && (method.GetParameters().Length == words.Length || name == "Dispatch"));
        method.Invoke(target, [.. method.GetParameters().Select((parameter, i) => parameter.ParameterType == typeof(SceneObject)
            ? PlayerMain.Instance.Object
            : Convert.ChangeType(words[i].Replace('~', ' '), parameter.ParameterType, System.Globalization.CultureInfo.InvariantCulture))]);
    }

    private static void Hold(string key, float seconds)
    {
        Input.Set(Enum.Parse<Key>(key), 1);
        Studio.Play(seconds);
        Input.Set(Enum.Parse<Key>(key), 0);
        Studio.Play(TAP);
    }

    private static float Number(string text) => float.Parse(text, System.Globalization.CultureInfo.InvariantCulture);
}
