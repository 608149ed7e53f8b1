/*
 * Builds one furnished room from a map of characters and puts a posed player, enemies, litter, a
 * sign, blood and a camera into it. BuildRoom has to come first, because it fills the cells by
 * which At turns places on the map into the world; then the player's place is set, which the
 * enemies and the camera are turned to. All scatter comes from one random sequence with a fixed
 * seed, so the order of the calls is part of the result. Hit and Shoot add short effects to a room
 * that is already built.
 */
namespace Drossen.Workbench;

/// <summary>One room with all that the game's pictures are made of, to judge them by.</summary>
internal static class TestRoom
{
    /// <summary>
    /// The top line is the far side of the room, with the highest Z. All lines need the same
    /// length, as the first one gives the width. P becomes a pillar, d only bares its wall, D also
    /// gets a door, and L, K and R get lamps; the other letters and + stand on plain floor, except
    /// h, which is floor with a value of 1.
    /// </summary>
    private const string MAP = """
        ##################
        ##L###dDd###K#####
        #.C.h.hhh.B..T..C#
        #CC..........BB..L
        #....P.......P...#
        #...............+#
        K................#
        #...............hd
        #.+.............hD
        #....P.......P..hd
        #..B............##
        #c.CB.......C..L##
        #########R########
        ##################
        """;

    private static readonly Material _blood = new() { Name = "Blood", Pattern = Pattern.Blood, Color = SharedMaterials.ORIGINAL_BLOOD };
    /// <summary>
    /// Read while the room is built, as are Height and Tilt while the camera is, so a change counts
    /// only from the next Build.
    /// </summary>
    internal static LevelStyle Style { get; set; } = new();
    /// <summary>Of the camera over the floor, and how far it stands back for each unit of height.</summary>
    internal static float Height { get; set; } = 47;
    /// <summary>
    /// At a height of 47 the camera stands 47 * 0.32 = 15.04 units back from its focus.
    /// </summary>
    internal static float Tilt { get; set; } = 0.32f;
    /// <summary>
    /// The fixed seed repeats the same picture in each new process. A second Build in one process
    /// goes on with the sequence and scatters things differently.
    /// </summary>
    private static readonly Random _random = new(4);
    /// <summary>
    /// Empty until BuildRoom replaces it; At depends on its height.
    /// </summary>
    private static CellMap _cells = new(0, 0);
    private static Vector3 _player;

    [Scene("TestRoom")]
    internal static void Build() => Build(0);

    /// <summary>
    /// The horde is drawn after the litter and before the blood, so its size leaves the litter as
    /// it is but changes how the stains are turned.
    /// </summary>
    internal static void Build(int horde)
    {
        BuildRoom();
        // At counts from the map's upper left corner, half a cell outside the middle of the first
        // cell. With cells of 4, as AddLitter reckons, and 14 rows, this is X = 27 - 2 = 25 and Z
        // = 13.5 * 4 - 29 = 25.
        _player = At(27, 29);
        AddPlayer();
        AddCamera();
        AddLitter();
        foreach (var (kind, x, z, pose) in new[]
        {
            ("ZombieWorker", 42f, 33.5f, "infected.attack0"), ("ZombieScientist", 47.5f, 39, "infected.walk"), ("ZombieScientistMutated", 49, 31, "infected.run"),
            ("ZombieSoldier", 34, 17, "infected.walk"), ("BladedDrossen", 13, 38, "infected.run"), ("Scissors", 40.5f, 41.5f, ""), ("MiniSpider", 17, 20, ""), ("Hand", 56, 25, ""),
            ("ZombieBig", 54, 36, "infected.walk"), ("ZombieWorker", 55.5f, 31, "infected.run"), ("ZombieScientist", 23, 11, "infected.walk"),
        })
            AddEnemy(kind, At(x, z), pose);
        // Three kinds take turns, 10 to 62 units across and 10 to 44 down. Nobody is kept off
        // pillars or props.
        for (int i = 0; i < horde; i++)
            AddEnemy(i % 3 == 0 ? "ZombieWorker" : i % 3 == 1 ? "ZombieScientist" : "ZombieSoldier", At(10 + Random(52), 10 + Random(34)), "infected.run");
        AddSign("SECTOR 04", At(36, 12), 3, Color.Parse("#D9CBAA") * 0.5f);
        foreach (var (x, z, radius) in new[]
        {
            (43f, 34f, 3.6f), (46, 36, 2.2f), (38, 27, 2.6f), (22, 23, 3f), (52, 42, 3.2f),
            (33, 40, 2.4f), (12, 30, 2.8f), (58, 20, 2.6f), (30, 20, 1.6f), (47, 29, 1.8f),
        })
            AddBlood(At(x, z), radius);
    }

    /// <summary>Places are written as on the map: from its top left corner, down.</summary>
    private static Vector3 At(float x, float down, float height = 0) => new(x - CellMap.SIZE / 2, height, (_cells.Height - 0.5f) * CellMap.SIZE - down);

    private static float Random(float most) => _random.NextSingle() * most;

    private static void BuildRoom()
    {
        var rows = MAP.Split('\n', StringSplitOptions.TrimEntries);
        _cells = new(rows[0].Length, rows.Length) { OriginX = 0, OriginZ = 0 };
        // Row 0 of the cells is the last line of the map, hence the lines are read from the end.
        for (int z = 0; z < rows.Length; z++)
            for (int x = 0; x < rows[0].Length; x++)
                _cells[x, z] = rows[rows.Length - 1 - z][x] switch
                {
                    '#' => new(CellKind.Wall),
                    'L' or 'K' or 'R' or 'D' or 'd' => new(CellKind.Wall, IsBare: true),
                    'P' => new(CellKind.Pillar),
                    'h' => new(CellKind.Floor, 1),
                    _ => new(CellKind.Floor),
                };
        var room = new SceneObject("Room");
        var shape = room.Add<LevelShape>();
        (shape.Cells, shape.Style) = (_cells, Style);
        // A second pass, since a lamp or a door asks about the cells around it and all of them
        // must be filled by then.
        for (int z = 0; z < rows.Length; z++)
            for (int x = 0; x < rows[0].Length; x++)
                AddThing(rows[rows.Length - 1 - z][x], x, z, _cells.Middle(x, z));
    }

    /// <summary>
    /// Signs that are not listed here, such as # and P, are complete with their cell and add
    /// nothing.
    /// </summary>
    private static void AddThing(char sign, int x, int z, Vector3 at)
    {
        switch (sign)
        {
            case 'C': AddProp("Crate", at, Random(24) - 12); break;
            case 'c':
                AddProp("Crate", at, 4);
                AddProp("Crate", at + new Vector3(0.3f, 3, 0.2f), 22).Get<Renderer>()!.Shade = 0;
                break;
            case 'B': AddProp("Barrel", at + new Vector3(Random(1) - 0.5f, 0, Random(1) - 0.5f), Random(360)); break;
            case 'T':
                AddProp("Console", at + new Vector3(0, 0, 0.9f), 180).Get<Renderer>()!.Shade = 3;
                AddLight(at + new Vector3(0, 4, -1.6f), "#61FFBA", 1.1f, 13);
                break;
            case '+':
                AddProp("LootCrate", at, 165).Get<Renderer>()!.Mark = ClassMark.Pickup;
                AddLight(at + new Vector3(0, 3, 0), "#9EFF75", 0.8f, 9);
                break;
            case 'L' or 'K' or 'R' or 'D':
                // The thing goes on each side of the wall cell that meets floor, half a cell from
                // its middle. Signs at the edge also ask for cells outside the map: K in the first
                // column asks for column -1.
                foreach (var (i, j) in new[] { (0, 1), (0, -1), (1, 0), (-1, 0) })
                    if (_cells.IsFloor(x + i, z + j))
                        AddToWall(sign, at + new Vector3(i, 0, j) * CellMap.SIZE / 2, new(i, 0, j));
                break;
        }
    }

    /// <summary>
    /// outward points from the wall into the room; it turns the thing and moves the lamp's light
    /// off the wall.
    /// </summary>
    private static void AddToWall(char sign, Vector3 foot, Vector3 outward)
    {
        float yaw = Angle.Of(outward);
        if (sign == 'D')
        {
            AddProp("DoorFrameIndustrial", foot, yaw).Get<Renderer>()!.Shade = 0;
            AddProp("DoorLeafIndustrial", foot, yaw).Get<Renderer>()!.Shade = 0;
            // The same leaf turned by half a circle makes the other half of the door.
            AddProp("DoorLeafIndustrial", foot, yaw + 180).Get<Renderer>()!.Shade = 0;
            return;
        }
        var at = foot + new Vector3(0, 5.6f, 0);
        AddProp(sign == 'L' ? "LampWall" : sign == 'K' ? "LampWallCold" : "LampWallRed", at, yaw).Get<Renderer>()!.Shade = 0;
        var (color, strength, range) = sign == 'L' ? ("#FFBD75", 1.5f, 26f) : sign == 'K' ? ("#88E7F9", 0.6f, 26f) : ("#FF513B", 1f, 20f);
        // Only the lamps on walls are baked; the lights of consoles, loot crates, player and shots
        // are not.
        AddLight(at + outward * 2.5f, color, strength, range).Baked = true;
    }

    /// <summary>
    /// The object is named after its model, which is how Hit and Shoot find the volunteer. The
    /// shade is a default that most callers replace.
    /// </summary>
    private static SceneObject AddProp(string model, Vector3 at, float yaw)
    {
        var o = new SceneObject(model);
        o.Transform.Position = at;
        o.Transform.Yaw = yaw;
        var renderer = o.Add<Renderer>();
        (renderer.Model, renderer.Shade) = (model, 2.7f);
        return o;
    }

    private static Light AddLight(Vector3 at, string color, float strength, float range)
    {
        var o = new SceneObject("Light");
        o.Transform.Position = at;
        var light = o.Add<Light>();
        (light.Color, light.Intensity, light.Range) = (Color.Parse(color), strength, range);
        return light;
    }

    private static void AddPlayer()
    {
        // In degrees; AddCamera moves its focus along the same 107, so the two have to change
        // together.
        const float Aim = 107;
        var player = AddProp("volunteer", _player, Aim);
        (player.Get<Renderer>()!.Mark, player.Get<Renderer>()!.Shade) = (ClassMark.Player, 2.2f);
        Pose(player, "volunteer.aim");
        var t = player.Transform;
        // The rifle is an object of its own, placed from the volunteer's position at this moment;
        // it wouldn't follow if he were moved later. The same goes for the aiming line and the
        // torch.
        var rifle = AddProp("AmericanAutomaticRifle", t.ToWorld(new(0.1f, 3.85f, 1.35f)), Aim).Get<Renderer>()!;
        (rifle.Mark, rifle.Shade) = (ClassMark.Player, 0);
        AddLight(_player with { Y = 8.5f }, "#E0F9FF", 0.55f, 15);
        var aim = new SceneObject("Aim").Add<Line>();
        aim.Points = [t.ToWorld(new(0, 4.2f, 5)), t.ToWorld(new(0, 4.2f, 14))];
        (aim.StartWidth, aim.EndWidth, aim.Color) = (0.2f, 0.1f, new(1, 0.25f, 0.15f, 0.5f));
        var torch = AddLight(t.ToWorld(new(0, 4.6f, 3.2f)), "#FFF7E4", 4.2f, 70);
        (torch.Kind, torch.Angle, torch.Shadows, torch.Dust) = (LightKind.Spot, 50, true, 0.02f);
        // 0.12 down for each unit ahead tips the beam by about 7 degrees towards the floor.
        torch.Transform.Rotation = Angle.Look(t.Forward - new Vector3(0, 0.12f, 0));
    }

    /// <summary>Blood takes its time to fly.</summary>
    internal static void Hit() => AddEffect("blood/hit", At(41.2f, 33.2f, 4.2f), Scenes.Find("volunteer")!.Transform.Forward);

    /// <summary>Just before the picture is taken: a muzzle flash is short.</summary>
    internal static void Shoot()
    {
        // Needs a built scene, as Hit does. The flash sits 4.9 ahead, just short of where the
        // aiming line starts.
        var t = Scenes.Find("volunteer")!.Transform;
        AddEffect("weapons/rifle", t.ToWorld(new(0, 4.2f, 4.9f)), t.Forward);
        AddLight(t.ToWorld(new(0, 5, 5.9f)), "#FFCA88", 1.3f, 24);
    }

    private static void AddEffect(string name, Vector3 at, Vector3 direction)
    {
        var o = new SceneObject(name);
        o.Transform.Position = at;
        o.Transform.Rotation = Angle.Look(direction);
        var effect = o.Add<ParticleSystem>();
        effect.Effect = name;
        effect.Play();
    }

    private static void AddEnemy(string model, Vector3 at, string pose)
    {
        // Turned to the player, give or take 14 degrees.
        var enemy = AddProp(model, at, Angle.Of(_player - at) + Random(28) - 14);
        (enemy.Get<Renderer>()!.Mark, enemy.Get<Renderer>()!.Shade) = (ClassMark.Enemy, model is "Scissors" or "Hand" ? 3.6f : 2.3f);
        Pose(enemy, pose);
    }

    /// <summary>
    /// An empty clip adds no animator and draws no random number.
    /// </summary>
    private static void Pose(SceneObject o, string clip)
    {
        if (clip != "")
            o.Add<Animator>().Hold(clip, Random(0.6f));
    }

    private static void AddLitter()
    {
        // These are 46 attempts: those that don't fall on floor are dropped, so fewer pieces may
        // lie there.
        for (int i = 0; i < 46; i++)
        {
            var at = At(8 + Random(54), 9 + Random(36));
            // Of the ten values 0 to 5 give rubble, 6 and 7 paper, 8 and 9 gibs: six, two and two
            // in ten.
            int kind = _random.Next(10);
            // Cells have their middle at multiples of 4, so X = 25 gives 6.25 and thus column 6.
            // The 4 has to agree with CellMap.SIZE.
            if (_cells[(int)MathF.Round(at.X / 4), (int)MathF.Round(at.Z / 4)].Kind != CellKind.Floor)
                continue;
            var o = AddProp(kind < 6 ? "Rubble" : kind < 8 ? "Paper" : "Gib", at, Random(360));
            o.Transform.LocalScale = new(0.8f + Random(0.5f));
            o.Get<Renderer>()!.Shade = 0;
        }
    }

    private static void AddSign(string words, Vector3 at, float size, Color color)
    {
        var text = new SceneObject("Sign").Add<WorldText>();
        text.Transform.Position = at;
        // A quarter turn lays the text flat on the floor; AddBlood does the same with its stains.
        text.Transform.Angles = new(90, 0, 0);
        (text.Text, text.Size, text.Color) = (words, size, color);
    }

    private static void AddBlood(Vector3 at, float radius)
    {
        var o = new SceneObject("Blood");
        o.Transform.Position = at;
        o.Transform.Angles = new(90, Random(360), 0);
        var decal = o.Add<Decal>();
        (decal.Material, decal.Size) = (_blood, new(radius * 2));
    }

    private static void AddCamera()
    {
        var o = new SceneObject("Camera");
        // The focus lies 5 units ahead of the player along his aim and a little to the far side,
        // so that he stands off the middle of the picture.
        var focus = _player + Angle.Direction(107) * 5 + new Vector3(0, 1, 4.5f);
        o.Transform.Position = focus + new Vector3(0, Height, -Height * Tilt);
        o.Transform.LookAt(focus);
        o.Add<Camera>().FieldOfView = 44;
        var effects = o.Add<ScreenEffects>();
        foreach (var effect in new[] { effects.Bloom, effects.Film, effects.Dither, effects.Outline, effects.Pixelation, effects.ScanLines, effects.LensCurve, effects.ColourFringe, effects.Vignette, effects.Grain })
            effect.Enabled = true;
    }
}
