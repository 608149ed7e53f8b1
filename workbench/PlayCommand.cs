using System.Reflection;

namespace Drossen.Workbench;

/// Plays by a list of steps, as a person would, and takes pictures on the way; `film FILE.png 8 2` shows 8 moments round the volunteer, every second frame; `reel FILE.png 24 2.5` whole pictures, one each 2.5 seconds; `time 30` tells what it costs to draw what is seen; `crowding` tells of texts that are cut or overlap; `robot 20` plays on for so long, `newcomer 20` as somebody who has to find the way, `enemies MiniSpider 5` brings some that hunt him. `beside Crate` puts the volunteer before the nearest one, `at 12 -8` anywhere, `in Level0Pumps 9 5` into a cell of a part (column and row, as an editor counts them), `hit ExplosiveBarrel 50` hurts it; `down LeftStickX -1` tilts a stick, `pad in` and `pad out` plug one; `done StartGenerator` completes an objective, `raise OnCashCollected 25` tells the game of an event, `call UpgradesView.Show` asks the one of its kind.
internal static class PlayCommand
{
    private const float TAP = 0.05f;

    [Command("play", "SCENE or PART \"wait 2; press Enter; hold W 1.5; point 640 200; picture FILE.png; …\" [seed=1] [size=1280x720] [language=EN] [weapon=AmericanAutomaticRifle] [gadget=] [modifiers=StrayCat,…] [pixels=448] [quality=4] [or=0] [data=FOLDER] [day=200] [shop=40]")]
    internal static int Run(Arguments arguments)
    {
        Play(arguments, () => Follow(arguments[1]));
        return 0;
    }

    /// The scene as a new player meets it, or as whoever left the records in `data`; the runs saved on this machine are left alone.
    internal static void Play(Arguments arguments, Action steps)
    {
        string? kept = arguments.Text("data");
        string folder = kept ?? Directory.CreateTempSubdirectory("drossen-play-").FullName;
        DataFolder.Use(folder);
        Studio.Open(arguments.Text("size"));
        if (arguments.Text("language") is { } language)
            Preferences.Set("language", language);
        Preferences.Set("pixelationAmount", (int)arguments.Number("pixels", 448));
        Display.Quality = (int)arguments.Number("quality", 4);
        int seed = (int)arguments.Number("seed", 1);
        Rng.Seed(seed);
        if (arguments.Text("shop") != null)
        {
            PretendedStorefront.Open((int)arguments.Number("shop", 0)).Day = (int)arguments.Number("day", 200);
            if (arguments[0] != "SplashScreen")
                PretendedStorefront.FindBoards();
        }
        var room = Content.Rooms.All.FirstOrDefault(room => room.Name == arguments[0]);
        if (room != null)
        {
            Content.Room.Day = (int)arguments.Number("or", 0);
            PartStage.Open(room);
        }
        if (arguments[0].StartsWith(DailyStage.ROOM))
        {
            Settings.Load();
            DailyStage.Prepare(arguments[0], arguments.Text("day") == null ? null : (int)arguments.Number("day", 0), seed);
        }
        else if (arguments[0] is not ("SplashScreen" or "StartScreen"))
            Enter(room != null ? room.Level : arguments[0].StartsWith("Level") ? arguments[0] : "Level0", arguments.Text("weapon") ?? "AmericanAutomaticRifle", arguments.Text("gadget"));
        if (arguments.Text("modifiers") is { } modifiers)
            GameData.saveGameData.gameplayModifiers.AddRange(modifiers.Split(','));
        if (room != null)
            PartStage.Begin(room);
        else
            Scenes.Load(arguments[0]);
        steps();
        if (kept == null)
            Directory.Delete(folder, recursive: true);
    }

    [Command("things", "\"beside Crate; press E; wait 1; picture FILE.png; …\" [seed=1] [size=1280x720] [language=EN]")]
    internal static int RunYard(Arguments arguments)
    {
        Studio.Open(arguments.Text("size"));
        Rng.Seed((int)arguments.Number("seed", 1));
        if (arguments.Text("language") is { } language)
            GameData.language = language;
        ThingsYard.Open();
        Follow(arguments[0]);
        return 0;
    }

    private static void Follow(string steps)
    {
        foreach (string step in steps.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
            Do(step.Split(' ', StringSplitOptions.RemoveEmptyEntries));
    }

    internal static void Do(string[] words)
    {
        switch (words[0])
        {
            case "wait": Studio.Play(Number(words[1])); break;
            case "press": Hold(words[1], TAP); break;
            case "hold": Hold(words[1], Number(words[2])); break;
            case "down": Input.Set(Enum.Parse<Key>(words[1]), words.Length > 2 ? Number(words[2]) : 1); break;
            case "up": Input.Set(Enum.Parse<Key>(words[1]), 0); break;
            case "point": Input.MoveMouse(new(Number(words[1]), Number(words[2]))); break;
            case "pad": Input.SetGamepad(words[1] == "in"); break;
            case "robot": PlayByItself(new Robot(), Number(words[1])); break;
            case "newcomer": PlayByItself(new Robot(isNew: true), Number(words[1])); break;
            case "enemies": BringEnemies(words[1], (int)Number(words[2])); break;
            case "picture": Studio.Save(words[1]); break;
            case "time": Time((int)Number(words[1])); break;
            case "crowding": Crowding.Find().ForEach(Console.WriteLine); break;
            case "film": Film(words[1], (int)Number(words[2]), words.Length > 3 ? (int)Number(words[3]) : 1); break;
            case "reel": Reel(words[1], (int)Number(words[2]), Number(words[3])); break;
            case "scene": Scenes.Load(words[1]); break;
            case "beside": GoBeside(words[1], words.Length > 2 ? Number(words[2]) : 3.5f); break;
            case "hit": ((IKillable)Nearest(words[1])).Damage((int)Number(words[2]), 300, PlayerMain.Instance.Transform.Forward, forceDamage: true); break;
            case "at": PlayerMain.Instance.Transform.Position = new(Number(words[1]), 0, Number(words[2])); break;
            case "in": GoInto(words[1], (int)Number(words[2]), (int)Number(words[3])); break;
            case "done": Objectives.Complete(words[1]); break;
            case "raise": Raise(words[1], words[2..]); break;
            case "call": Call(words[1].Split('.'), words[2..]); break;
            default: throw new ArgumentException($"There is no step {words[0]}.");
        }
    }

    /// A level can be played at once, with a weapon and at most a gadget.
    internal static void Enter(string level, string weapon, string? gadget)
    {
        Settings.Load();
        LevelStage.Prepare(level);
        GameData.saveGameData.employeeData = EmployeeDataGenerator.GetNewEmployeeData();
        FiringRange.Equip(weapon, gadget);
    }

    /// The robot takes over.
    private static void PlayByItself(Robot robot, float seconds)
    {
        Drawing.IsPaused = true;
        for (; seconds > 0; seconds -= 1 / 60f)
        {
            robot.Act(1 / 60f);
            Loop.Frame(1 / 60f);
            LiveCommand.Tick();
        }
        robot.ReleaseAll();
        Drawing.IsPaused = false;
    }

    private static void BringEnemies(string kind, int count)
    {
        for (int i = 0; i < count; i++)
        {
            Navigation.Nearest(PlayerMain.Instance.Transform.Position + Angle.Direction(Rng.Range(0f, 360)) * Rng.Range(10f, 24), 20, out var place);
            FiringRange.AddEnemy(kind, place);
        }
    }

    /// The work of all cores counts: whatever else the machine does changes it little.
    private static void Time(int pictures)
    {
        Studio.Picture();
        using var process = System.Diagnostics.Process.GetCurrentProcess();
        var before = process.TotalProcessorTime;
        for (int i = 0; i < pictures; i++)
        {
            Drawing.Frame();
            Drawing.Output.Read();
        }
        process.Refresh();
        Console.WriteLine($"a picture takes {(process.TotalProcessorTime - before).TotalMilliseconds / pictures:F0} ms of all cores, {Gpu.DrawCalls} draw calls, {Gpu.Triangles} triangles");
    }

    /// One frame beside the other, round the volunteer.
    private static void Film(string file, int pictures, int step)
    {
        var strip = new FilmStrip(pictures, 4, 480, 270);
        for (int i = 0; i < pictures; i++)
        {
            strip.Add(PlayerMain.Instance.Transform.Position);
            Drawing.IsPaused = true;
            for (int n = 0; n < step; n++)
                Loop.Frame(1 / 60f);
            Drawing.IsPaused = false;
        }
        strip.Save(file);
    }

    /// Whole pictures, each so many seconds after the one before: for scenes that play by themselves.
    private static void Reel(string file, int pictures, float seconds)
    {
        var strip = new FilmStrip(pictures, 4, Drawing.Output.Width, Drawing.Output.Height);
        for (int i = 0; i < pictures; i++)
        {
            strip.Add(default);
            Studio.Play(seconds);
        }
        strip.Save(file);
    }

    private static Component Nearest(string name)
    {
        var player = PlayerMain.Instance.Transform.Position;
        return Scenes.All<Component>().Where(component => component.GetType().Name == name || component.Object.Name == name).MinBy(component => Vector3.Distance(component.Transform.Position, player))
            ?? throw new ArgumentException($"There is no {name} here.");
    }

    /// <param name="ahead">Of its front; below 0 behind it.</param>
    private static void GoBeside(string name, float ahead)
    {
        var (player, target) = (PlayerMain.Instance.Transform, Nearest(name).Transform);
        player.Position = target.ToWorld(new(0, 0, ahead)) with { Y = player.Position.Y };
        player.LookAt(target.Position with { Y = player.Position.Y });
    }

    private static void GoInto(string name, int column, int row)
    {
        var cells = Content.Rooms.All.First(room => room.Name == name).Cells;
        var part = Scenes.Find(name) ?? throw new ArgumentException($"There is no part {name} in this layout.");
        PlayerMain.Instance.Transform.Position = part.Transform.ToWorld(cells.Middle(column - 1, cells.Height - row));
    }

    private static void Raise(string name, string[] words)
    {
        object bus = typeof(EventManager).GetField(name)?.GetValue(null) ?? throw new ArgumentException($"There is no event {name}.");
        Invoke(bus, "Dispatch", words);
    }

    private static void Call(string[] name, string[] words)
    {
        var type = typeof(GameData).Assembly.GetType("Drossen." + name[0]) ?? throw new ArgumentException($"There is no {name[0]}.");
        Invoke(type.GetProperty("Instance")?.GetValue(null) ?? Scenes.All<Component>().Find(type.IsInstanceOfType)!, name[1], words);
    }

    /// `~` stands for a blank. An object among the arguments is the volunteer.
    private static void Invoke(object target, string name, string[] words)
    {
        var method = target.GetType().GetMethods(BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic).First(method => method.Name == name && (method.GetParameters().Length == words.Length || name == "Dispatch"));
        method.Invoke(target, [.. method.GetParameters().Select((parameter, i) => parameter.ParameterType == typeof(SceneObject)
            ? PlayerMain.Instance.Object
            : parameter.ParameterType.IsEnum ? Enum.Parse(parameter.ParameterType, words[i])
            : Convert.ChangeType(words[i].Replace('~', ' '), parameter.ParameterType, System.Globalization.CultureInfo.InvariantCulture))]);
    }

    private static void Hold(string name, float seconds)
    {
        var key = Enum.Parse<Key>(name);
        Input.Set(key, 1);
        Input.Type(new(key));
        Studio.Play(seconds);
        Input.Set(key, 0);
        Studio.Play(TAP);
    }

    private static float Number(string text) => float.Parse(text, System.Globalization.CultureInfo.InvariantCulture);
}
