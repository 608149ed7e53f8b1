/*
 * Enters single parts of the third level and checks what their switches set going over time. Enter
 * registers the contents, prepares the level, has the player there before the part is created and
 * then starts the level. The tests dispatch the event of a switch themselves and let frames pass
 * with Run.
 */
using Drossen.Content;
using Drossen.Workbench;

namespace Drossen.Tests;

[Collection("one game at a time")]
public class WoodsTests : GameFixture
{
    private static void Run(float seconds)
    {
        // The small threshold keeps a rounding remainder from costing an extra frame; Run(1 / 60f)
        // is exactly one.
        for (; seconds > 0.001f; seconds -= 1 / 60f)
            Loop.Frame(1 / 60f);
    }

    private static SceneObject Enter(string part)
    {
        Contents.Register();
        LevelStage.Prepare("Level3");
        // Read for its effect alone: the player has to exist before the part does.
        _ = PlayerMain.Instance;
        var room = Templates.Create("Levels/Level3/" + part)!;
        EventManager.OnLevelStart.Dispatch();
        Run(0.1f);
        return room;
    }

    [Fact]
    public void The_lamps_of_the_wood_come_on_one_after_the_other_once_it_has_power()
    {
        var room = Enter("Level3DarkPath");
        // Nearest to the player first, so the first and last entries are the two ends of the
        // chain.
        var lamps = room.AllBelow<WoodsLamp>().OrderBy(lamp => Vector3.Distance(lamp.Transform.Position, PlayerMain.Instance.Transform.Position)).ToList();
        Assert.All(lamps, lamp => Assert.False(lamp._light.Enabled));

        EventManager.OnWoodsElectricitySwitchedOn.Dispatch();
        while (!lamps[0]._light.Enabled)
            Run(1 / 60f);
        Assert.False(lamps[^1]._light.Enabled);
        Run(2);
        Assert.All(lamps, lamp => Assert.True(lamp._light.Enabled));
    }

    [Fact]
    public void The_way_over_the_bridge_is_free_when_it_lies_and_its_noise_has_brought_a_wave()
    {
        var part = Enter("Level3EndPart").Get<Level3EndPart>()!;
        // Just the ids from the scene are sorted, so the level data has to list its waves in that
        // order.
        Assert.Equal(GameData.LevelData.waves.Select(wave => wave.id), Scenes.All<Wave>().Select(wave => wave.Id).Order());      // twice there, it came twice
        List<string> waves = [];
        EventManager.OnWaveTriggered.Add(waves.Add);
        part._listenedSwitch.OnSwitchStateChange.Dispatch();
        Run(3.5f);
        Assert.True(part._bridgePassageBound.Active);
        Assert.Empty(waves);

        Run(1);
        Assert.False(part._bridgePassageBound.Active);
        Assert.Single(waves);
        Assert.Equal(["LowerBridge"], GameData.ObjectivesIds);
    }
}
