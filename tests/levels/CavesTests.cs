/*
 * Tests two dangers of a cave level: rocks that close one of two ways, and a drilling machine that
 * hurts those in front of it. Both tests create a template, start the level, place the player and
 * let frames run. Whether a way is open is asked of Navigation, from where the player stands to
 * the shaft.
 */
using Drossen.Content;
using Drossen.Workbench;

namespace Drossen.Tests;

[Collection("one game at a time")]
public class CavesTests : GameFixture
{
    private static void Run(float seconds)
    {
        // The margin keeps a rounding rest of the subtraction from costing one frame more.
        for (; seconds > 0.001f; seconds -= 1 / 60f)
            Loop.Frame(1 / 60f);
    }

    [Fact]
    public void Whoever_walks_into_one_throat_loses_the_other_and_gets_through_behind_the_machine()
    {
        Contents.Register();
        LevelStage.Prepare("Level8A");
        var player = PlayerMain.Instance;
        var room = Templates.Create("Levels/Level8A/Level8AEndPart")!.Get<Level8ABarricadeRoom>()!;
        // Comes after the room is created, so that its walls are taken into account.
        Navigation.Build();
        EventManager.OnLevelStart.Dispatch();
        Run(0.2f);
        var shaft = Scenes.First<Level8AEndPartObjectiveCollider>()!.Transform.Position;
        // Asks anew at each call, so the answer follows both the player and what blocks the way.
        bool LeadsDown() => Navigation.Way(player.Transform.Position, shaft, []);
        Assert.False(room._rockfall0.Active || room._rockfall1.Active);

        player.Transform.Position = room._entrance0.Transform.Position with { Y = 0 };
        Run(3);
        // Entering throat 0 brings down the rocks of throat 1, and his own way stays blocked until
        // the machine has moved.
        Assert.True(room._rockfall1.Active && room._rockfall1.Transform.Position.Y == 0);
        Assert.False(room._rockfall0.Active || room._ironBarricade1.Active || room._drillingMachine1.Object.Active);
        Assert.False(LeadsDown());

        Inventory.Instance.AddItem(null, new() { itemType = InventoryLootItemVO.ItemType.KEY_ITEM, id = "caveEngineerKeycard" });
        room._machineSwitch0.StartInteracting(default);
        Run(8);
        Assert.True(LeadsDown());
    }

    [Fact]
    public void A_drilling_machine_hurts_whoever_stands_before_it_and_nobody_beside_it()
    {
        Contents.Register();
        LevelStage.Prepare("Level8A");
        var (player, machine) = (PlayerMain.Instance, Templates.Create<MovingDrillingMachine>("Objects/Misc/MovingDrillingMachine")!);
        EventManager.OnLevelStart.Dispatch();
        GameData.SaveGameData.health = 100;
        player.Reset(machine.Transform.Position + new Vector3(6, 0, 9));
        machine.StartMove();
        Run(1);
        Assert.Equal(100, player.Life);
        // The machine has been moving for a second, so the place is taken from its present
        // transform: 9 ahead and 0 aside, where 6 aside did no harm.
        player.Transform.Position = machine.Transform.ToWorld(new(0, 0, 9));
        Run(1.5f);
        Assert.True(player.Life < 100);
    }
}
