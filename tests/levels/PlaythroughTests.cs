using Drossen.Content;
using Drossen.Workbench;

namespace Drossen.Tests;

/// The whole game as it is played; `robot` plays more of it, with any seed.
[Collection("one game at a time")]
public class PlaythroughTests
{
    public PlaythroughTests()
    {
        Loop.Reset();
        Contents.Register();
        OwnFolder.UseNew();
    }

    /// Through the levels that are finished: whoever finishes one moves the end on. `robot level=` plays any of them.
    [Theory]
    [Trait(SharedRun.FIRST, "")]
    [InlineData(1, "Level2", 2000)]
    [InlineData(2, null, 200)]
    [InlineData(3, null, 200)]
    public void The_robot_plays_without_a_fault(int seed, string? until, float seconds)
    {
        string? fault = new Playthrough(seed).Run(until, seconds);
        Assert.True(fault == null, fault);
    }
}
