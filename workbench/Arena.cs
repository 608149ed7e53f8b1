/*
 * Builds a small arena from a text map, puts an armed player in it and lets enemies loose on him.
 * The constructor must finish first, because Add looks for places on the navigation built there.
 * Play and Fight then move the game on in steps of a sixtieth of a second, with a robot as the
 * player when he fights.
 */
using Drossen.Content;

namespace Drossen.Workbench;

/// <summary>A volunteer in a dark room, and whoever comes for him: through a door, and round a corner.</summary>
internal sealed class Arena
{
    private const string ROOM = """
        b Objects/Level/PreviousDeadPlayerTransform
        k Objects/Level/KeyItemSpawner
        L LampWall wall y=5.6 light=#FFBD75,1.5,26
        K LampWallCold wall y=5.6 light=#88E7F9,0.6,26
        R LampWallRed wall y=5.6 light=#FF513B,1,20
        C Crate solid yaw=any
        d Objects/Misc/DoorIndustrial yaw=90
        part Arena litter=10
        ###L##########L#########
        #........#.............#
        #........#..C..........#
        #......................#
        #........d......@......R
        #......................#
        #........#.....*.......#
        #......###.............#
        #......................#
        #......................#
        #b....................k#
        ####L#######L##+++#K####
        """;

    private static readonly Vector3 _near = new(-18, 0, -3);

    private readonly Robot _robot = new(sway: 2.5f);

    internal PlayerMain Player { get; }
    internal List<AbstractEnemy> Enemies { get; } = [];

    internal Arena(string weapon)
    {
        LevelStage.Prepare("Level0");
        FiringRange.Equip(weapon);
        List<string> errors = [];
        var reader = new RoomReader("Level0", "arena", ROOM.Split('\n'), null, errors);
        // The reader collects its complaints in the list, so a bad map is caught here, before a
        // room is built from it.
        if (errors.Count > 0)
            throw new InvalidOperationException(errors[0]);
        Templates.Register("Arena", o => _ = new RoomBuilder(reader.Rooms[0], o));
        Templates.Create("Arena");
        Player = LevelStage.Begin(new(4, 0, 0));
        Scenes.First<Door>()!.Init();
        // Comes after the room and its door exist, since it is their floor that enemies are placed
        // on.
        Navigation.Build();
    }

    /// <summary>In the next room, or a few steps from the volunteer. Several kinds, with commas between them, take turns.</summary>
    internal void Add(string enemy, int count, bool isNear, bool isAwake)
    {
        string[] kinds = enemy.Split(',');
        for (int i = 0; i < count; i++)
        {
            if (EnemiesPool.Instance.GetFromPool<AbstractEnemy>(kinds[i % kinds.Length]) is not { } one)
                throw new ArgumentException($"There is no enemy {kinds[i % kinds.Length]}.");
            var at = isNear ? _near : new Vector3(-50, 0, i % 2 == 0 ? 0 : -16);
            // The spread grows with the square root of the count, so the floor area grows in step
            // with it: 4 enemies scatter by a factor of 8, 9 by 12.
            Navigation.Nearest(at + Rng.InSphere * MathF.Sqrt(count) * 4, 20, out at);
            one.Transform.Position = at;
            if (isAwake)
                one.Activate();
            Enemies.Add(one);
        }
    }

    /// <summary>The volunteer fights, or only looks where they come from.</summary>
    internal void Play(float seconds, bool fights)
    {
        Drawing.IsPaused = true;
        if (!fights && !Player.Aiming)
            RangeCommand.Tap(Key.MouseRight);
        // Time becomes whole frames: 0.75 s gives 45, and 0 gives none. Without fights a frame
        // needs at least one enemy to point at.
        for (int i = (int)MathF.Round(seconds * 60); i > 0; i--)
            if (fights)
                Fight();
            else
                RangeCommand.PointAt(Enemies[0].Transform.Position);
        Drawing.IsPaused = false;
    }

    internal void Fight()
    {
        _robot.Act(1 / 60f);
        Loop.Frame(1 / 60f);
    }
}
