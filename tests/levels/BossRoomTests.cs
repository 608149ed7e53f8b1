/*
 * Checks that a boss room locks the player in when the fight begins and opens after the boss's
 * death. The room is written as text in ROOM, read by RoomReader and built under the template name
 * Den, with a stub as its boss. The test moves the player, lets frames run and reads the place of
 * one door leaf, where 9 is open and 0 is shut.
 */
using Drossen.Content;
using Drossen.Workbench;

namespace Drossen.Tests;

[Collection("one game at a time")]
public class BossRoomTests : GameFixture
{
    /// <summary>
    /// Counts the calls of Appear. The other callbacks are empty, so the boss does nothing that
    /// could disturb the player or the doors.
    /// </summary>
    private sealed class Boss : AbstractBoss
    {
        internal int Fights;
        protected override void Appear() => Fights++;
        protected override void OnCreate() { }
        protected override void OnEnable() { }
        protected override void OnDisable() { }
        protected override void OnFrame() { }
    }

    /// <summary>
    /// The sign t stands for two triggers on one cell, one tied to the boss Z and one to the doors
    /// d, so the same step sets off both.
    /// </summary>
    private const string ROOM = """
        S Objects/Level/PlayerSpawnPoint
        b Objects/Level/PreviousDeadPlayerTransform
        k Objects/Level/KeyItemSpawner
        Z Objects/Enemies/TestBoss
        d Objects/Misc/BossDoor
        t Objects/Level/BossTrigger boss=Z scale=8,1,4
        also t Objects/Level/DoorsLockTrigger doors=d scale=8,1,4
        part Den
        ####+++####
        #....b...k#
        #.........#
        ###..d..###
        #....@....#
        #....t....#
        #....Z....#
        ###########
        """;

    private static void Run(float seconds)
    {
        for (; seconds > 0; seconds -= 1 / 60f)
            Loop.Frame(1 / 60f);
    }

    [Fact]
    public void The_doors_shut_behind_the_player_until_the_boss_is_dead()
    {
        Contents.Register();
        LevelStage.Prepare("Level0");
        SaveManager.LoadSaveGameData();
        // Must be registered before Den is created, because ROOM names this template.
        Templates.Register("Objects/Enemies/TestBoss", o => o.Add<Boss>());
        List<string> errors = [];
        var reader = new RoomReader("Level0", "parts.txt", ROOM.Split('\n'), null, errors);
        Assert.Empty(errors);
        Templates.Register("Den", o => _ = new RoomBuilder(reader.Rooms[0], o));
        var den = Templates.Create("Den")!;
        EventManager.OnLevelStart.Dispatch();
        Run(0.1f);
        var leaf = den.Child("Misc/BossDoor/DoorRight")!.Transform;
        Assert.Equal(9, leaf.LocalPosition.X);

        PlayerMain.Instance.Reset(new(0, 0, -4));
        Run(0.1f);
        PlayerMain.Instance.Get<Body>()!.Push(new(0, 0, 200), Push.Velocity);       // a blast throws him back
        Run(1.1f);
        // He started at -4 and is thrown towards the door; if it shut too late, he would get past
        // 4.
        Assert.True(PlayerMain.Instance.Transform.Position.Z < 4, "He is shut out.");
        Assert.Equal((0, 1), (leaf.LocalPosition.X, den.GetBelow<Boss>()!.Fights));

        EventManager.OnBossDead.Dispatch();
        // The doors take their time: they are still shut 1.9 s after the death and open 3.2 s
        // after it.
        Run(1.9f);
        Assert.Equal(0, leaf.LocalPosition.X);
        Run(1.3f);
        Assert.Equal(9, leaf.LocalPosition.X);
    }
}
