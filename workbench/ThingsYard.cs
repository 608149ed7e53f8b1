/*
 * Opens a playable yard on the data of Level0, laid out by a text of signs and a plan. The text is
 * read and checked first; then a scene is registered that builds the room through a template, and
 * loading that scene runs it. Only in the standing room does the player begin and the navigation
 * get built. Open returns that player, ready for frames to be played.
 */
using Drossen.Content;

namespace Drossen.Workbench;

/// <summary>A room with all that the player can use, search, break or look at, and a volunteer who has come for it.</summary>
internal static class ThingsYard
{
    /// <summary>
    /// Each line above the plan ties a sign to a template and its settings; the plan after `part`
    /// then places the signs. Some settings point to other signs: the steel door listens to switch
    /// j, the bars to i and l, the lock trigger to door I. Whoever renames a sign has to change
    /// these too.
    /// </summary>
    private const string MAP = """
        b Objects/Level/PreviousDeadPlayerTransform
        k Objects/Level/KeyItemSpawner
        L LampWall wall y=5.6 light=#FFBD75,1.5,26
        K LampWallCold wall y=5.6 light=#88E7F9,0.6,26

        a Objects/Misc/LootCrate items=AMMO:shortBullets:20,CONSUMABLE:medikit25:1 yaw=180
        c Objects/Misc/LootCrateMilitary items=AMMO:longBullets:8 yaw=180
        d Objects/Misc/CrewLocker items=CONSUMABLE:bandages:2 yaw=180
        e Objects/Misc/LootableCorpseWorker items=LOOTABLE_CASH:cash:50
        f Objects/Misc/LootableCorpseSitting
        g Objects/Misc/StrayCatItemBox items=AMMO:nails:30
        h Objects/Misc/DroppedBox items=GADGET:HandGrenadeGadget:2

        i Objects/Misc/Switch yaw=180
        j Objects/Misc/LeverSwitch yaw=180
        l Objects/Misc/WallSwitch wall
        m Objects/Misc/KeySwitch keyItemId=woodsBridgeKeycard yaw=180
        n Objects/Misc/UpgradeStation yaw=180
        1 Objects/Misc/BotanicalLabConsole yaw=180
        2 Objects/Misc/NumericPadPost yaw=180 pickableItemIdWithCode=Level1_Item4
        3 Objects/Misc/ValveRed
        4 Objects/Misc/ValveYellow
        5 Objects/Misc/ValveBlue
        6 Objects/Misc/MachineGunTurret
        7 Objects/Misc/TurretTrap z=2
        N Objects/Misc/TransportCenterConsole yaw=180
        O Objects/Misc/SSLWConsole yaw=180
        P Objects/Misc/FlushConsole yaw=180
        Q Objects/Misc/WarehouseConsole yaw=180
        o Objects/Misc/Cover
        p Objects/Misc/ExplosiveBarrel
        q Objects/Items/PickableItem itemId=Level0_Item0

        A Objects/Misc/DoorIndustrial autoInit=yes
        B Objects/Misc/DoorLaboratory autoInit=yes
        C Objects/Misc/DoorHeavy autoInit=yes
        D Objects/Misc/DoorWood autoInit=yes
        E Objects/Misc/DoorSteel autoInit=yes switchesListened=j
        F Objects/Misc/DoorBars autoInit=yes switchesListened=i,l
        G Objects/Misc/RemoteDoor
        H Objects/Misc/DestructibleWall
        I Objects/Misc/BossDoor
        J Objects/Level/DoorsLockTrigger doors=I scale=16,1,4
        M Objects/Misc/Wave id=Siege spawnPoints=M

        r Objects/Props/ScrollingSign wall y=5
        s Objects/Props/WallEye wall y=2.4
        t Objects/Props/Grass yaw=any
        u Objects/Props/GrassDry yaw=any
        v Objects/Props/SciFiSphere
        w Objects/Props/Ooze wall
        x Objects/Props/TrainLight wall y=5.6 malfunctioning=yes
        y Objects/Props/Sparks enabledRatio=1
        z Objects/Props/TutorialText text="Run with [BUTTON]" keyboardButton=Shift joystickButton=B size=2

        part ThingsYard litter=0
        ###L####l#####r###L####w###x###s###L##
        #...............................7....#
        #...................................k#
        #.a..c..d..e....f...g..h..q..........#
        #....................................#
        #...................................b#
        L....................................L
        #.i..j..m...n....o...p.pp...1.2v..y..#
        #....................................#
        #..................@.................#
        #..............z........3.4.5.N.O.P.Q#
        #..ttttt..uuuu...........6...........#
        #..ttttt..uuuu.......................#
        #....................................#
        ##.A.##.B.##.C.##.D.##.E.##.F.##.G.###
        #..................................H.#
        #..................................#.#
        #..................................#.#
        ####..I..######L########L#############
        #....................................#
        #.....J.........................M....#
        #....................................#
        ###L##########L########L#####+++######
        """;

    internal static PlayerMain Open()
    {
        // Comes before the save and level data are changed below, so that nothing it sets up can
        // replace those values.
        LevelStage.Prepare("Level0");
        (GameData.SaveGameData.health, GameData.SaveGameData.playerModelIndex) = (100, 0);
        // The reader collects its errors, and all of them are thrown together, one a line, before
        // any scene is registered.
        List<string> errors = [];
        var reader = new RoomReader("Level0", "things", MAP.Split('\n'), null, errors);
        if (errors.Count > 0)
            throw new InvalidOperationException(string.Join('\n', errors));
        // This replaces the level's own waves. The id has to be the one that sign M gives in the
        // map, or the two don't meet.
        GameData.LevelData.waves = [new() { id = "Siege", phases = [new() { enemyTypes = ["ZombieDrossen", "MiniSpider"], amount = 10, spawnFrequence = 0.5f }] }];
        // Nothing is built yet: the function runs when the scene is loaded, and each load builds
        // the room again from the same reader. Rooms[0] is the one part that the map declares.
        Scenes.Register("ThingsYard", () =>
        {
            Templates.Register("ThingsYard", o => _ = new RoomBuilder(reader.Rooms[0], o));
            Templates.Create("ThingsYard");
        });
        Scenes.Load("ThingsYard");
        // One frame lets the loaded scene run before the power is reset and the player enters.
        Loop.Frame(1 / 60f);
        Level9.ResetPower();
        var player = LevelStage.Begin(default);
        // Comes last, when room and things are in place for the ways to be worked out around them.
        Navigation.Build();
        return player;
    }
}
