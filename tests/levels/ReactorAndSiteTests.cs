/*
 * Checks the reactor room of Level5 and the valves room of Level5Special through their switches
 * and valves. Enter prepares the level, makes the room, starts the level and returns the room's
 * component. The tests then act as the player would and compare the waves, lamps and objectives
 * that follow.
 */
using Drossen.Content;
using Drossen.Workbench;

namespace Drossen.Tests;

[Collection("one game at a time")]
public class ReactorAndSiteTests : GameFixture
{
    private static void Run(float seconds)
    {
        for (; seconds > 0.001f; seconds -= 1 / 60f)
            Loop.Frame(1 / 60f);
    }

    /// <summary>
    /// T must sit on the room's top object, since Get is asked there and its result is taken as
    /// present.
    /// </summary>
    private static T Enter<T>(string level, string part) where T : Component
    {
        Contents.Register();
        LevelStage.Prepare(level);
        _ = PlayerMain.Instance;
        var room = Templates.Create($"Levels/{level}/{part}")!;
        EventManager.OnLevelStart.Dispatch();
        Run(0.1f);
        return room.Get<T>()!;
    }

    [Fact]
    public void Two_batteries_call_everybody_and_the_reactor_runs_when_most_are_dead()
    {
        var room = Enter<Level5ReactorRoom>("Level5", "Level5Core");
        var waves = new List<string>();
        EventManager.OnWaveTriggered.Add(waves.Add);

        room._switch0.StartInteracting(default);                    // without a battery
        Run(2);
        // Both batteries are given at once, so the quiet after the first switch shows that one
        // powered switch is not enough, not that a battery is missing.
        foreach (string battery in (string[])["reactorRoomBattery0", "reactorRoomBattery1"])
            Inventory.Instance.AddItem(null, new(InventoryLootItemVO.ItemType.KEY_ITEM, battery, 1));
        room._switch0.StartInteracting(default);
        Run(2);
        Assert.Empty(waves);

        room._switch1.StartInteracting(default);
        Run(2);
        string wave = Assert.Single(waves);
        Assert.DoesNotContain("RestartReactor", GameData.ObjectivesIds);
        // The depth is measured from the door, along its own Z. At 20 it locks behind the player;
        // at -9 he is on the other side and it opens; at 3 he has just come through and it must
        // still be open, or he could be caught in it.
        foreach (var (depth, isLocked) in ((float, bool)[])[(20, true), (-9, false), (3, false), (20, true)])     // whoever slips out gets in again
        {
            PlayerMain.Instance.Transform.Position = room._blockingDoor.Transform.ToWorld(new(0, 0, depth));
            Run(1);
            Assert.Equal(isLocked, room._blockingDoor.IsLocked);
        }
        // The event carries the id of the wave that the room itself called, and only then may the
        // objective be done.
        EventManager.OnWaveNinetyPercent.Dispatch(wave);
        Assert.Contains("RestartReactor", GameData.ObjectivesIds);
    }

    [Fact]
    public void One_wrong_turn_of_a_valve_and_all_six_begin_anew()
    {
        var room = Enter<Level5SpecialValvesRoom>("Level5Special", "Level5SpecialValves");
        int Lit() => room._indicators.Count(lamp => lamp.Active);
        void Turn(int value)
        {
            // The first valve with this value is turned. The wait lets the room deal with one turn
            // before the next begins.
            room._valves.Find(valve => valve._value == value)!.StartInteracting(default);
            Run(0.7f);
        }

        Turn(room.NextValue);
        Turn(room.NextValue);
        Assert.Equal(2, Lit());
        // The values run from 0 to 2, so the next one in the circle is sure to be wrong: if 2 is
        // wanted, 0 is turned.
        Turn((room.NextValue + 1) % 3);
        Assert.Equal(0, Lit());

        for (int i = 0; i < Level5SpecialValvesRoom.COMBINATION_LENGTH; i++)
        {
            // Looked at before each turn, so the objective must not be done until the last one.
            Assert.DoesNotContain("TurnOffSteamValves", GameData.ObjectivesIds);
            Turn(room.NextValue);
        }
        Assert.Equal(Level5SpecialValvesRoom.COMBINATION_LENGTH, Lit());
        Assert.Contains("TurnOffSteamValves", GameData.ObjectivesIds);
    }
}
