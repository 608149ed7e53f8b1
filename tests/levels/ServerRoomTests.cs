/*
 * Checks how the server room of Level1 loses its power for a moment when an objective is
 * completed. The room is made and the level started, the event is sent, and lamps, servers and
 * fans are looked at twice: during the failure and after it.
 */
using Drossen.Content;
using Drossen.Workbench;

namespace Drossen.Tests;

[Collection("one game at a time")]
public class ServerRoomTests : GameFixture
{
    private static void Run(float seconds)
    {
        for (; seconds > 0; seconds -= 1 / 60f)
            Loop.Frame(1 / 60f);
    }

    [Theory]
    [InlineData("AlignAntennasArray", true)]
    [InlineData("RebootServer", false)]
    public void Power_fails_for_a_moment_with_every_objective(string objective, bool serversStayOn)
    {
        Contents.Register();
        LevelStage.Prepare("Level1");
        var room = Templates.Create("Levels/Level1/Level1ServerRoom")!.Get<Level1ServerRoom>()!;
        EventManager.OnLevelStart.Dispatch();
        Run(0.1f);
        // The speed is read while everything runs, as the measure for both later looks.
        float speed = room._fans[0]._fanSpeed;

        EventManager.OnObjectiveCompleted.Dispatch(objective);
        // At 2.3 s the power must still be off, and at 3.3 s it must be back. Other timing in the
        // room needs other waits here. The lamps go out in both cases, the servers and the fan
        // only in one.
        Run(2.3f);
        Assert.All(room._lights, light => Assert.False(light.Active));
        Assert.All(room._meshRenderers, server => Assert.Equal(serversStayOn, server.Materials[1] == SharedMaterials.EnvironmentMaterialEmissiveBlue));
        Assert.Equal(serversStayOn ? speed : 0, room._fans[0]._fanSpeed);

        Run(1);
        Assert.All(room._lights, light => Assert.True(light.Active));
        Assert.All(room._meshRenderers, server => Assert.Same(SharedMaterials.EnvironmentMaterialEmissiveBlue, server.Materials[1]));
        Assert.Equal(speed, room._fans[0]._fanSpeed);
    }
}
