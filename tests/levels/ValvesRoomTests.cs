/*
 * Checks the two sets of lamps in the valves room of Level5Special: one counts the right turns,
 * the other lights up as a whole after a wrong one. Turn works a valve and waits, and Lit reads
 * both sets.
 */
using Drossen.Content;
using Drossen.Workbench;

namespace Drossen.Tests;

[Collection("one game at a time")]
public class ValvesRoomTests : GameFixture
{
    private static void Run(float seconds)
    {
        for (; seconds > 0; seconds -= 1 / 60f)
            Loop.Frame(1 / 60f);
    }

    [Fact]
    public void Lamps_count_the_right_turns_and_warn_together_when_the_order_starts_over()
    {
        Contents.Register();
        LevelStage.Prepare("Level5Special");
        _ = PlayerMain.Instance;
        var room = Templates.Create("Levels/Level5Special/Level5SpecialValves")!.Get<Level5SpecialValvesRoom>()!;
        EventManager.OnLevelStart.Dispatch();
        Run(0.1f);
        (int Right, int Wrong) Lit() => (room._indicators.Count(lamp => lamp.Active), room._warnings.Count(lamp => lamp.Active));
        void Turn(int value)
        {
            room._valves.Find(valve => valve._value == value)!.StartInteracting(default);
            // The wait is short enough for the warning to be seen still lit after a wrong turn;
            // 0.7 s later it must be out.
            Run(0.55f);
        }

        Turn(room.NextValue);
        Turn(room.NextValue);
        Assert.Equal((2, 0), Lit());
        Turn((room.NextValue + 1) % 3);
        Assert.Equal((0, 6), Lit());
        Run(0.7f);
        Assert.Equal((0, 0), Lit());
        // NextValue is read again for each turn, as it moves on with every right one.
        for (int i = 0; i < 6; i++)
            Turn(room.NextValue);
        Assert.Equal((6, 0), Lit());
        Assert.Equal(["TurnOffSteamValves"], GameData.ObjectivesIds);
    }
}
