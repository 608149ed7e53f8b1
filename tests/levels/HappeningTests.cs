/*
 * Tests the small script language by which rooms react to the player: a line such as "when near P:
 * L fails" names an occasion and what then happens. Build appends such lines to the map in ROOM,
 * builds the room and starts the level; the tests move the player or dispatch events, let frames
 * run and look at lamp, crate, door and enemies. Errors from the reader and from the log come
 * together in _errors. The last three tests turn to translated texts and to figures that can be
 * shot.
 */
using Drossen.Content;
using Drossen.Workbench;

namespace Drossen.Tests;

[Collection("one game at a time")]
public class HappeningTests : GameFixture
{
    private const string ROOM = """
        b Objects/Level/PreviousDeadPlayerTransform
        k Objects/Level/KeyItemSpawner
        L LampWall wall y=5.6 light=#FFBD75,1.5,26
        P Locker solid controller=Door
        s Objects/Misc/LeverSwitch
        N Objects/Misc/FlushConsole
        d Objects/Misc/DoorHeavy autoInit=yes locked=yes
        C Crate solid y=20
        part Cell
        ####+++####L#####
        #....b...k......#
        #.....C...d.....#
        #...............#
        #....@........P.#
        #.s.......N.....#
        #################


        """;

    private readonly List<string> _errors = [];

    /// <summary>
    /// Puts the happenings below the map, one to a line, and returns the room after 0.3 s of play.
    /// Reading must bring no error. What is wrong in a happening is logged later, while the room is
    /// built or started, and reaches _errors through Hear.
    /// </summary>
    private SceneObject Build(params string[] happenings)
    {
        Contents.Register();
        LevelStage.Prepare("Level0");
        SaveManager.LoadSaveGameData();
        // Registered under the path of an enemy, so that "sends 2 Cook" finds it.
        Templates.Register("Objects/Enemies/Cook", o => o.Add<Puppet>());
        // Must listen before the room is created, or errors logged meanwhile would be lost.
        Log.Written += Hear;
        var rooms = new RoomReader("Level0", "parts.txt", (ROOM + string.Join('\n', happenings)).Split('\n'), null, _errors).Rooms;
        Assert.Empty(_errors);
        Templates.Register("Cell", o => _ = new RoomBuilder(rooms[0], o));
        var cell = Templates.Create("Cell")!;
        PlayerMain.Instance.Reset(default);
        EventManager.OnLevelStart.Dispatch();
        Run(0.3f);
        return cell;
    }

    private void Hear(LogLevel level, string line)
    {
        if (level == LogLevel.Error)
            _errors.Add(line);
    }

    public override void Dispose()
    {
        // Log.Written is static and outlives the test; without this line a finished test would go
        // on hearing the errors of later ones. Removing a handler that was not added does nothing,
        // so tests that don't call Build can end here too.
        Log.Written -= Hear;
        base.Dispose();
    }

    private static void Run(float seconds)
    {
        for (; seconds > 0; seconds -= 1 / 60f)
            Loop.Frame(1 / 60f);
    }

    [Fact]
    public void A_tall_box_does_not_hide_its_telephone()
    {
        // Lines below the map can still give P a new meaning, and "also" puts a second thing on
        // the same cell.
        Build("P TelephoneBox solid", "also P Objects/Misc/Telephone");
        var telephone = Scenes.First<Telephone>()!;
        // Seen from 4 units aside, the solid box on the telephone's own cell must not count as a
        // wall.
        Assert.False(PlayerInteractions.IsBehindWall(telephone, telephone.Transform.Position - 4 * Vector3.UnitX));
    }

    [Fact]
    public void One_thing_leads_to_another()
    {
        // What stands between commas happens in order, and "then" follows when that is done. So
        // the lamp is out after the first second, while cooks and crate come only after the wait.
        var cell = Build("when near P: L fails, wait 1, P opens, P sends 2 Cook", "then C falls", "when clear: d opens");
        var (lamp, door, crate) = (cell.Child("Shell")!.GetBelow<Light>()!, cell.GetBelow<Door>()!, cell.Child("Props/Crate")!.Transform);
        // With nobody near P, three seconds change nothing. There is no enemy in the room either,
        // yet that alone doesn't count as clear.
        Run(3);
        Assert.Empty(_errors);
        Assert.Equal((true, 20, Door.State.CLOSED), (lamp.Enabled, crate.Position.Y, door.Status));

        PlayerMain.Instance.Transform.Position = new(32, 0, 0);
        Run(1);
        Assert.False(lamp.Enabled);
        Run(2);
        var cooks = cell.Child("Enemies")!.AllBelow<Puppet>();
        Assert.Equal((2, 0), (cooks.Count, crate.Position.Y));

        EventManager.OnEnemyKilled.Dispatch(cooks[0].Object);
        Run(2);
        Assert.Equal(Door.State.CLOSED, door.Status);      // the other one is still about
        // The room is clear when a kill is reported and no cook is active any more.
        cooks.ForEach(cook => cook.Object.Active = false);
        EventManager.OnEnemyKilled.Dispatch(cooks[1].Object);
        Run(2);
        Assert.Equal(Door.State.OPEN, door.Status);
    }

    [Fact]
    public void What_comes_down_presses_nobody_through_the_floor()
    {
        var cell = Build("when use s: C falls");
        Navigation.Build();
        Run(1);
        var (player, crate) = (PlayerMain.Instance.Transform, cell.Child("Props/Crate")!.Transform);
        // He stands on the floor right below the crate, which hangs at 20.
        player.Position = crate.Position with { Y = 0 };
        cell.GetBelow<BaseSwitch>()!.StartInteracting(default);
        Run(2);
        Assert.Equal(0, crate.Position.Y);
        Assert.InRange(player.Position.Y, -0.3f, 0.3f);
        // He has to be put aside, 1 to 6 units from the crate, and not left inside it.
        Assert.InRange(Vector3.Distance(player.Position, crate.Position), 1, 6);

        player.Position = player.Position with { Y = -9 };      // whatever else may have pressed him down
        Run(2);
        Assert.InRange(player.Position.Y, -0.3f, 0.3f);
    }

    [Fact]
    public void Who_comes_back_after_a_while_is_expected_but_not_for_ever()
    {
        int waves = 0;
        EventManager.OnWaveTriggered.Add(_ => waves++);
        Build("when back: wave 1");
        // Each entry is the room entered, the seconds spent there and the waves counted so far.
        // Coming back after 5 s brings nothing, after 30 s a wave; the fourth such return brings
        // none, so three is the limit.
        foreach (var (room, seconds, expected) in ((string, float, int)[])[("Cell", 1, 0), ("Hall", 5, 0), ("Cell", 1, 0), ("Hall", 30, 0), ("Cell", 1, 1), ("Hall", 30, 1), ("Cell", 1, 2), ("Hall", 30, 2), ("Cell", 1, 3), ("Hall", 30, 3), ("Cell", 1, 3)])
        {
            PlayerMain.Instance.Transform.Position = room == "Cell" ? default : new(500, 0, 0);
            // The name is set and announced by hand here, along with the player's move.
            GameData.CurrentLevelPartName = room;
            EventManager.OnCurrentLevelPartNameUpdated.Dispatch();
            Run(seconds);
            Assert.Equal(expected, waves);
        }
    }

    [Fact]
    public void Once_all_is_done_a_room_changes_behind_who_has_been_there()
    {
        var cell = Build("when start: L hides", "when left: L shows");
        var (lamp, player) = (cell.Child("Shell")!.GetBelow<Light>()!, PlayerMain.Instance.Transform);
        player.Position = new(90, 0, 0);
        // For "left" the objectives must be completed, the room visited and the player away. First
        // the visit is missing, then he stands inside, and only when the three come together does
        // the lamp show.
        EventManager.OnAllObjectiveCompleted.Dispatch();
        Run(2);
        Assert.False(lamp.Enabled);     // he has never been there
        player.Position = default;
        cell.Get<LevelPart>()!.Floor!.RequestVisited();
        Run(2);
        Assert.False(lamp.Enabled);     // nothing changes before his eyes
        player.Position = new(90, 0, 0);
        Run(2);
        Assert.True(lamp.Enabled);
    }

    [Fact]
    public void It_happens_once_or_not_at_all()
    {
        int waves = 0;
        EventManager.OnWaveTriggered.Add(_ => waves++);
        var cell = Build("when use s: wave 1", "when done LowerBridge: wave 2", "when done LowerBridge chance=0: wave 3");
        // No frame runs between the calls and the checks, so these happenings must take effect
        // within the call itself.
        cell.GetBelow<BaseSwitch>()!.StartInteracting(default);
        EventManager.OnObjectiveCompleted.Dispatch("StartGenerator");
        Assert.Equal(1, waves);
        EventManager.OnObjectiveCompleted.Dispatch("LowerBridge");
        // A second report of the same objective changes nothing, and chance=0 keeps the third line
        // from ever happening, so the count stays at 2.
        EventManager.OnObjectiveCompleted.Dispatch("LowerBridge");
        Assert.Equal(2, waves);
    }

    [Fact]
    public void A_puzzle_opens_the_door_when_it_is_solved_and_not_when_it_is_looked_at()
    {
        var cell = Build("when solved N: d opens");
        var door = cell.GetBelow<Door>()!;
        cell.GetBelow<AbstractConsole>()!.StartInteracting(default);
        Run(1);
        // Closed without being solved, which must leave the door shut.
        FlushPuzzleView.Instance.Hide();
        Run(1);
        Assert.Equal(Door.State.CLOSED, door.Status);
        cell.GetBelow<AbstractConsole>()!.StartInteracting(default);
        // The solution is only announced, and the view still has to be hidden by hand before time
        // goes on.
        EventManager.OnPuzzleSolved.Dispatch(FlushPuzzleView.Instance);
        FlushPuzzleView.Instance.Hide();
        Run(2);
        Assert.Equal(Door.State.OPEN, door.Status);
    }

    [Fact]
    public void Whoever_is_shut_in_gets_out_again_though_nobody_was_left_there_before()
    {
        // "clear" has to work twice here: after the cook sent near P, and again after the switch
        // has shut the doors and sent another.
        var cell = Build("when near P: P sends 1 Cook", "when use s: doors shut, d shuts, P sends 1 Cook", "when clear: d opens");
        var door = cell.GetBelow<Door>()!;
        PlayerMain.Instance.Transform.Position = new(32, 0, 0);
        Clear();
        Assert.Equal(Door.State.OPEN, door.Status);
        cell.GetBelow<BaseSwitch>()!.StartInteracting(default);
        // No frame has run since the switch was used, so the status must change at once.
        Assert.Equal(Door.State.CLOSED, door.Status);
        Clear();
        Assert.Equal(Door.State.OPEN, door.Status);

        void Clear()
        {
            Run(1);
            // Single must hold on the second call too, so the cook made inactive by the first call
            // may no longer be found.
            var cook = Assert.Single(cell.AllBelow<Puppet>()).Object;
            cook.Active = false;
            EventManager.OnEnemyKilled.Dispatch(cook);
            Run(2);
        }
    }

    [Fact]
    public void Nobody_leaves_a_part_that_is_shut()
    {
        Contents.Register();
        LevelStage.Prepare("Level0");
        // A layout of the level itself is built instead of ROOM, since the test needs parts that
        // are connected to others.
        LevelStage.Build(Catalogs.ReadLayouts("Level0").combinations[0]);
        // The part with the most connected ways gives the most to check; secret ones are left out
        // here and below.
        var part = Scenes.All<LevelPart>().MaxBy(part => part.Anchors.Count(anchor => anchor is { Connected: true, Secret: false }))!;
        RoomActions.ShutIn(part);
        Run(2);
        // Exactly one door must stand within 1 unit of such an anchor, and it must be shut.
        foreach (var anchor in part.Anchors.Where(anchor => anchor is { Connected: true, Secret: false }))
            Assert.Equal(Door.State.CLOSED, Assert.Single(Scenes.All<Door>(), door => Vector3.Distance(door.Transform.Position, anchor.Transform.Position) < 1).Status);
    }

    /// <summary>
    /// Each row holds one mistake. They pass the reader, so Build gets through, and the message
    /// arrives by the log with the line on which the happening stands.
    /// </summary>
    [Theory]
    [InlineData("when near Z: L fails", "there is no Z on the map")]
    [InlineData("when noon: L fails", "nothing happens at \"noon\"")]
    [InlineData("when near P, L fails", "one colon stands between when and what")]
    [InlineData("when use P: L fails", "nobody can use that")]
    [InlineData("when solved s: L fails", "nobody can solve that")]
    [InlineData("when done Supper: L fails", "there is no objective Supper")]
    [InlineData("when over Supper: L fails", "Level0 has no wave Supper")]
    [InlineData("when start: P fails", "that can't fail")]
    [InlineData("when start: L sings", "nothing can sing")]
    [InlineData("when start: P plays waltz", "that can't play")]
    [InlineData("when start: sound Environment/waltz", "there is no sound Environment/waltz")]
    [InlineData("when start: P sends 2 Nobody", "there is no enemy Nobody")]
    [InlineData("when start: P says waltz", "data/Json/Lines/Level0.json has no waltz")]
    [InlineData("when start: P turns 90 1 2", "\"2\" is too much")]
    public void Whatever_can_t_happen_is_told_with_its_line(string happening, string error)
    {
        Build(happening);
        Assert.Contains("parts.txt:18: " + error, _errors);
    }

    [Fact]
    public void A_room_sends_somebody_after_who_left_it_and_is_alone()
    {
        var cell = Build("when quiet: P sends 2 Cook");
        var player = PlayerMain.Instance.Transform;
        player.Position = new(90, 0, 0);
        Run(20);
        Assert.Empty(cell.AllBelow<Puppet>());      // he has never been there
        player.Position = default;
        cell.Get<LevelPart>()!.Floor!.RequestVisited();
        Run(20);
        Assert.Empty(cell.AllBelow<Puppet>());      // nobody appears before his eyes
        player.Position = new(90, 0, 0);
        // Three seconds are enough now that the room has been visited and he is away; before, 20 s
        // with only one of the two brought nobody.
        Run(3);
        Assert.Equal(2, cell.AllBelow<Puppet>().Count);
    }

    [Fact]
    public void One_of_those_who_come_after_him_is_heard_before_they_strike_and_pays()
    {
        var cell = Build("when quiet: P sends 2 ZombieDrossen");
        // Marks the room as visited, without which "quiet" sends nobody.
        cell.Get<LevelPart>()!.Floor!.RequestVisited();
        var player = PlayerMain.Instance.Transform;
        player.Position = new(120, 0, 0);
        Run(25);
        var pursuers = cell.AllBelow<ZombieDrossen>();
        Assert.Equal(2, pursuers.Count);
        Assert.DoesNotContain(pursuers, pursuer => pursuer.LeavesCash);
        // This is 20 units from the first pursuer. LeavesCash is decided when the player comes
        // near, not when the two are sent, and it falls to one of them.
        player.Position = new(pursuers[0].Transform.Position.X + 20, 0, 0);
        Run(0.5f);
        Assert.Single(pursuers, pursuer => pursuer.LeavesCash);
    }

    [Fact]
    public void What_is_written_on_floors_is_written_in_all_languages()
    {
        var signs = Catalogs.ReadLines("Signs").ConvertAll(sign => sign.id);
        // A text in a room holds its line break as a backslash and an n, while the signs have a
        // real one, so it is converted before the comparison.
        var words = from room in Rooms.All from thing in room.Things where thing.Meaning.What == "Objects/Props/Words" select thing.Meaning.Text("text")!.Replace("\\n", "\n");
        // A text needs an entry if it has at least two different letters and no opening bracket or
        // brace: "EXIT" does, "B 12" doesn't. Except leaves those that are missing among the
        // signs.
        Assert.Empty(words.Where(text => text.Where(char.IsLetter).Distinct().Count() > 1 && !text.Contains('[') && !text.Contains('{')).Except(signs));
    }

    [Fact]
    public void What_is_said_is_said_in_all_languages()
    {
        // The id of a language is also the name of a field in LineVO, found by reflection. A
        // language added without such a field makes this test fail with a null reference.
        foreach (string file in Directory.GetFiles(Path.Combine(Resources.Root, "data", "Json", "Lines")))
            foreach (var line in Catalogs.ReadLines(Path.GetFileNameWithoutExtension(file)))
                Assert.All(LanguageVO.ALL, language => Assert.NotEqual("", typeof(LineVO).GetField(language.Id)!.GetValue(line)));
    }

    /// <summary>Whole rows only give off dust.</summary>
    [Theory]
    [InlineData("WorkerWaiting", true)]
    [InlineData("WorkersWaiting", false)]
    public void Whoever_only_looks_like_an_enemy_is_gone_when_he_is_shot(string model, bool breaks)
    {
        var worker = Build($"P {model} solid").Child("Props/" + model)!;
        Assert.True(Meets(out var hit));
        // The collider may sit on a child, so the IKillable is looked for upwards from it.
        hit.Collider.GetAbove<IKillable>()!.Take(new(5, worker.Transform.Position - Vector3.UnitX));
        Run(1);
        // Picture and collider must go together: a figure that breaks is neither seen nor hit any
        // more, one that doesn't break is still both.
        Assert.Equal((!breaks, !breaks), (worker.Get<Renderer>()!.Enabled, Meets(out _)));
        Assert.Empty(_errors);

        // Follows the path of a shot: it starts 14 units aside at the height of projectiles, is 20
        // long and so ends 6 beyond the figure, and it meets only the Destructible layer.
        bool Meets(out Hit hit) =>
            Physics.Ray(worker.Transform.Position + new Vector3(-14, GameData.PROJECTILES_HEIGHT_FROM_GROUND, 0), Vector3.UnitX, 20, Layers.Mask("Destructible"), out hit);
    }
}
