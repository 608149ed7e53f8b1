/*
 * Sets up a game session from the arguments and runs steps in it. Run goes through Play, which
 * keeps a fixed order: data folder, window, preferences and seed, then storefront, level and game
 * data, and last the scene and the caller's steps. Enter readies a level with an employee and a
 * weapon. RunYard is a shorter way to the same steps, in the yard of things and without a data
 * folder.
 */
namespace Drossen.Workbench;

/// <summary>Plays by a list of steps, as a person would, and takes pictures on the way.</summary>
internal static class PlayCommand
{
    [Command("play", "SCENE or PART \"wait 2; press Enter; hold W 1.5; point 640 200; picture FILE.png; …\" [seed=1] [size=1280x720] [language=EN] [weapon=AmericanAutomaticRifle] [rounds=9999] [gadget=] [difficulty=HARD] [modifiers=StrayCat,…] [pixels=448] [quality=4] [or=0] [data=FOLDER] [day=200] [shop=40] [edition=cheats]")]
    internal static int Run(Arguments arguments)
    {
        // The message reaches the user through the catch in the main program, so `play` with only
        // a scene prints the list of steps.
        string steps = arguments.Count > 1 ? arguments[1] : throw new ArgumentException($"Its steps:\n{Step.List()}\n");
        Play(arguments, () => Step.Follow(steps));
        return 0;
    }

    /// <summary>The scene as a new player meets it, or as whoever left the records in `data`; the runs saved on this machine are left alone.</summary>
    internal static void Play(Arguments arguments, Action steps)
    {
        string? kept = arguments.Text("data");
        // Without `data` each run starts from a new empty folder, which is deleted after the
        // steps; a folder that was given stays.
        string folder = kept ?? Directory.CreateTempSubdirectory("drossen-play-").FullName;
        // Comes before the first preference is set, so that those settings go with the chosen
        // folder.
        DataFolder.Use(folder);
        arguments.ReadEdition();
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
            // The splash screen is the start of the game and finds the boards itself.
            if (arguments[0] != "SplashScreen")
                PretendedStorefront.FindBoards();
        }
        var room = Content.Rooms.All.FirstOrDefault(room => room.Name == arguments[0]);
        // A part is only opened here and begun at the end, so that weapon, difficulty and
        // modifiers are in place before its enemies are spawned.
        if (room != null)
        {
            Content.Room.ForcedVariant = (int)arguments.Number("or", 0);
            PartStage.Open(room);
        }
        // A daily room is prepared by DailyStage and the two menu scenes get no level. Everything
        // else goes through Enter: a part with its own level, a scene named Level… with itself,
        // any other with Level0.
        if (arguments[0].StartsWith(DailyStage.ROOM))
        {
            Settings.Load();
            DailyStage.Prepare(arguments[0], arguments.Text("day") == null ? null : (int)arguments.Number("day", 0), seed);
        }
        else if (arguments[0] is not ("SplashScreen" or "StartScreen"))
            Enter(room != null ? room.Level : arguments[0].StartsWith("Level") ? arguments[0] : "Level0", arguments.Text("weapon") ?? "AmericanAutomaticRifle", arguments.Text("gadget"), (int)arguments.Number("rounds", FiringRange.ENDLESS));
        // Difficulty and modifiers follow the settings and level data loaded above, and come
        // before the scene that is to be played with them.
        if (arguments.Text("difficulty") is { } difficulty)
            GameData.Difficulty = Enum.Parse<GameData.DifficultyLevel>(difficulty);
        if (arguments.Text("modifiers") is { } modifiers)
            GameData.SaveGameData.gameplayModifiers.AddRange(modifiers.Split(','));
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
            GameData.Language = language;
        ThingsYard.Open();
        Step.Follow(arguments[0]);
        return 0;
    }

    /// <summary>A level can be played at once, with a weapon and at most a gadget.</summary>
    internal static void Enter(string level, string weapon, string? gadget, int rounds = FiringRange.ENDLESS)
    {
        Settings.Load();
        LevelStage.Prepare(level);
        GameData.SaveGameData.employeeData = EmployeeDataGenerator.GetNewEmployeeData();
        FiringRange.Equip(weapon, gadget, rounds);
    }
}
