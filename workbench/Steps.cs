/*
 * Maps the words of a typed step to something done in a running game. Each entry of the table
 * takes the words after its name: some press keys or move the pointer through StepInput and Input,
 * some change the scene directly, some write pictures or figures. Only some steps let frames pass,
 * by way of Studio or a Robot; the others act at once, and what follows from them shows when a
 * later step plays on. Words that can't be used mostly end in an ArgumentException that names
 * them.
 */
using System.Reflection;

namespace Drossen.Workbench;

/// <summary>All that can be done in a game that is played step by step.</summary>
internal static class Steps
{
    /// <summary>
    /// Words are taken by position. Those in brackets are tested for before they are read and have
    /// a default; a missing word without brackets fails with an index out of range. Counts go
    /// through Number and are then cut to whole numbers, so 2.9 becomes 2.
    /// </summary>
    internal static readonly Step[] All =
    [
        new("wait", "SECONDS", "nothing is pressed", words => Studio.Play(Number(words[0]))),
        new("press", "KEY", "E, Escape, MouseLeft, South: as in `Key`", words => StepInput.Hold(words[0], StepInput.TAP)),
        new("hold", "KEY SECONDS", "", words => StepInput.Hold(words[0], Number(words[1]))),
        new("down", "KEY [SHARE]", "until it is let go; `down LeftStickX -1` tilts a stick", words => Input.Set(StepInput.Named(words[0]), words.Length > 1 ? Number(words[1]) : 1)),
        new("up", "KEY", "lets it go", words => Input.Set(StepInput.Named(words[0]), 0)),
        new("go", "KEYS SECONDS", "walks: WD for up and to the right, + runs, _ dashes", words => StepInput.With(words[0], () => Studio.Play(Number(words[1])))),
        new("fire", "SECONDS [KEYS]", "points at the nearest enemy in the picture and shoots, and walks meanwhile", words => StepInput.Hunt(Number(words[0]), words.ElementAtOrDefault(1), shoots: true)),
        new("track", "SECONDS [KEYS]", "points at him and doesn't shoot", words => StepInput.Hunt(Number(words[0]), words.ElementAtOrDefault(1), shoots: false)),
        new("point", "X Y", "the pointer, in pixels from the upper left corner, as pictures are read", words => StepInput.Point(Number(words[0]), Number(words[1]))),
        new("click", "X Y", "points there and presses the left button", words => StepInput.Click(Number(words[0]), Number(words[1]))),
        new("pad", "in|out", "plugs a gamepad, or pulls it", words => Input.SetGamepad(words[0] == "in")),
        new("leave", "", "turns to another window", _ => Input.Leave()),
        new("return", "", "comes back from it", _ => Input.Return()),
        new("robot", "SECONDS", "plays on", words => PlayByItself(new Robot(), Number(words[0]))),
        new("newcomer", "SECONDS", "plays on as somebody who has to find the way", words => PlayByItself(new Robot(isNew: true), Number(words[0]))),

        new("beside", "NAME [AHEAD]", "the volunteer comes before the nearest Crate, Switch, …; with -3 behind it", words => GoBeside(words[0], words.Length > 1 ? Number(words[1]) : 3.5f)),
        new("in", "PART COLUMN ROW", "into a cell of its map, as an editor counts them", words => GoInto(words[0], (int)Number(words[1]), (int)Number(words[2]))),
        new("at", "X Z", "anywhere", words => PlayerMain.Instance.Transform.Position = new(Number(words[0]), 0, Number(words[1]))),
        new("visit", "PARTS", "he has been in so many of the nearest ones: for the map", words => Visit((int)Number(words[0]))),
        new("enemies", "KIND COUNT", "come and hunt him", words => BringEnemies(words[0], (int)Number(words[1]))),
        new("hit", "NAME DAMAGE", "the nearest one", words => Hit(words[0], (int)Number(words[1]))),
        new("done", "OBJECTIVE", "completes it", words => Objectives.Complete(words[0])),
        new("scene", "NAME", "loads it", words => Scenes.Load(words[0])),
        new("raise", "EVENT [VALUES]", "as OnShakeRequest 1 0.5", words => Raise(words[0], words[1..])),
        new("give", "KIND ID [COUNT]", "puts it into the bag, as KEY_ITEM reactorRoomBattery0", words => Inventory.Instance.AddItem(null, new(Enum.Parse<InventoryLootItemVO.ItemType>(words[0]), words[1], words.Length > 2 ? (int)Number(words[2]) : 1))),
        new("call", "CLASS.METHOD [VALUES]", "of the one that there is, as Earnings.Collect 25; ~ is a blank", words => Call(words[0].Split('.'), words[1..])),

        new("picture", "FILE.png", "", words => Studio.Save(words[0])),
        new("film", "FILE.png PICTURES [FRAMES]", "round the volunteer, every so many frames", words => FilmStrip.Film(words[0], (int)Number(words[1]), words.Length > 2 ? (int)Number(words[2]) : 1)),
        new("reel", "FILE.png PICTURES SECONDS", "whole pictures, every so many seconds", words => FilmStrip.Reel(words[0], (int)Number(words[1]), Number(words[2]))),
        new("time", "PICTURES", "what it costs to draw what is seen", words => Time((int)Number(words[0]))),
        new("crowding", "", "texts that are cut or covered", _ => Crowding.Find().ForEach(Console.WriteLine)),
    ];

    /// <summary>
    /// The invariant culture makes 0.5 mean the same on each machine. The comma is its group
    /// separator, so 1,5 is read as 15.
    /// </summary>
    internal static float Number(string text) => float.TryParse(text, System.Globalization.CultureInfo.InvariantCulture, out float number) ? number : throw new ArgumentException($"{text} is no number.");

    /// <summary>
    /// The robot acts before each frame, so that the frame already sees its keys. With 0 seconds or
    /// less no frame is played, whereas Studio.Play runs at least two.
    /// </summary>
    private static void PlayByItself(Robot robot, float seconds)
    {
        for (; seconds > 0; seconds -= 1 / 60f)
        {
            robot.Act(1 / 60f);
            Studio.Frame();
        }
        // Without this, keys the robot still holds would stay pressed during the next steps.
        robot.ReleaseAll();
    }

    /// <summary>
    /// Matches the exact class name or the name of the object, case included; a base class doesn't
    /// find its subclasses. Distance is measured in space, so height counts too. MinBy gives null
    /// when nothing matches, which becomes the exception.
    /// </summary>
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
        // The offset is in the target's own axes, so 3.5 is before its front and -3 behind it,
        // however it is turned. The player keeps his own height.
        player.Position = target.ToWorld(new(0, 0, ahead)) with { Y = player.Position.Y };
        // The target is looked at as if it were at the player's height, so that he turns without
        // tilting.
        player.LookAt(target.Position with { Y = player.Position.Y });
        Studio.Play(0.3f);      // who has only just come is offered nothing yet
    }

    /// <summary>
    /// Column and row count from 1 and rows from the top, while the cells count from 0 and from the
    /// bottom: in a map 23 high, row 1 becomes 22 and row 23 becomes 0. The name has to be both a
    /// room's, for its cells, and an object's in the scene, which turns the cell's middle into a
    /// place in the world.
    /// </summary>
    private static void GoInto(string name, int column, int row)
    {
        var cells = Content.Rooms.All.FirstOrDefault(room => room.Name == name)?.Cells;
        var part = Scenes.Find(name);
        if (cells == null || part == null)
            throw new ArgumentException($"There is no part {name} in this layout.");
        PlayerMain.Instance.Transform.Position = part.Transform.ToWorld(cells.Middle(column - 1, cells.Height - row));
    }

    private static void Visit(int parts)
    {
        var player = PlayerMain.Instance.Transform.Position;
        // Reversed after the nearest are taken, so that the farthest of them is requested first
        // and the nearest last. A part without a floor uses up one of the count.
        foreach (var part in Scenes.All<LevelPart>().OrderBy(part => Vector3.Distance(part.Transform.Position, player)).Take(parts).Reverse())
            part.Floor?.RequestVisited();
    }

    private static void BringEnemies(string kind, int count)
    {
        for (int i = 0; i < count; i++)
        {
            // Each enemy gets a random point 10 to 24 units from the player, which Navigation
            // turns into its place. The draws come from the game's own Rng and so shift what it
            // draws afterwards.
            Navigation.Nearest(PlayerMain.Instance.Transform.Position + Angle.Direction(Rng.Range(0f, 360)) * Rng.Range(10f, 24), 20, out var place);
            FiringRange.AddEnemy(kind, place);
        }
    }

    /// <summary>
    /// The name has to lead to a component that is IKillable, or the cast throws. A class name is
    /// the surer way: by an object's name, the first of its components is taken.
    /// </summary>
    private static void Hit(string name, int damage) => ((IKillable)Nearest(name)).Take(new(damage, PlayerMain.Instance.Transform.Position, 300, IsForced: true));

    private static void Raise(string name, string[] words)
    {
        // Only public fields are found. The field is static, hence no instance for GetValue.
        object bus = typeof(EventManager).GetField(name)?.GetValue(null) ?? throw new ArgumentException($"There is no event {name}.");
        Invoke(bus.GetType(), bus, "Dispatch", words);
    }

    private static void Call(string[] name, string[] words)
    {
        // Only classes directly in the Drossen namespace can be reached, since the name was split
        // at its dots: Earnings.Collect looks for Drossen.Earnings and then for Collect.
        var type = typeof(GameData).Assembly.GetType("Drossen." + name[0]);
        // A static Instance comes first; if there is none or it is null, the first component in
        // the scene of that class or a subclass serves.
        object? target = type?.GetProperty("Instance")?.GetValue(null) ?? Scenes.All<Component>().Find(component => type?.IsInstanceOfType(component) == true);
        // Reflection shows a static class as both abstract and sealed, so only such a class may go
        // on without a target.
        if (type == null || target == null && !(type.IsAbstract && type.IsSealed))      // a static class has no instance
            throw new ArgumentException($"There is no {name[0]} here.");
        Invoke(type, target, name[^1], words);
    }

    /// <summary>An object among the arguments is the volunteer.</summary>
    private static void Invoke(Type type, object? target, string name, string[] words)
    {
        // Overloads are told apart by their number of parameters alone, and the first that fits is
        // taken. Dispatch is taken whatever its number. Searching the target's actual class finds
        // what a subclass declares, private methods included.
        var method = (target?.GetType() ?? type).GetMethods(BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
            .FirstOrDefault(method => method.Name == name && (method.GetParameters().Length == words.Length || name == "Dispatch"))
            ?? throw new ArgumentException($"{type.Name} has no {name} with {words.Length} values.");
        // Each parameter takes the word at its own position. A SceneObject ignores its word, but
        // outside Dispatch the word must still be there to make the number right. Enum names go by
        // their exact case.
        method.Invoke(target, [.. method.GetParameters().Select((parameter, i) => parameter.ParameterType == typeof(SceneObject)
            ? PlayerMain.Instance.Object
            : parameter.ParameterType.IsEnum ? Enum.Parse(parameter.ParameterType, words[i])
            : Convert.ChangeType(words[i].Replace('~', ' '), parameter.ParameterType, System.Globalization.CultureInfo.InvariantCulture))]);
    }

    /// <summary>The work of all cores counts: whatever else the machine does changes it little.</summary>
    private static void Time(int pictures)
    {
        // Meshes, models and lights still in the making are finished here, so that their cost
        // stays out of the measurement.
        Studio.Picture();
        using var process = System.Diagnostics.Process.GetCurrentProcess();
        var before = process.TotalProcessorTime;
        for (int i = 0; i < pictures; i++)
        {
            Drawing.Frame();
            // Having the pixels in hand means the picture is really drawn and not only queued.
            Drawing.Output.Read();
        }
        // Process keeps the values it has read; without Refresh the time could be the one from
        // before the loop.
        process.Refresh();
        // Processor time adds up over the cores: four of them busy for 10 ms count as 40 ms. At
        // least one picture is needed for a meaningful quotient.
        Console.WriteLine($"a picture takes {(process.TotalProcessorTime - before).TotalMilliseconds / pictures:F0} ms of all cores, {Gpu.DrawCalls} draw calls, {Gpu.Triangles} triangles");
    }
}
