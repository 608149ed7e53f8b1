using Drossen.Content;
using Drossen.Workbench;

namespace Drossen.Tests;

/// <summary>The whole game as it is played; `robot` plays more of it, with any seed.</summary>
[Collection("one game at a time")]
public class PlaythroughTests
{
    public PlaythroughTests()
    {
        Loop.Reset();
        GameData.Reset();       // the one before may have ended with a view open
        Contents.Register();
        OwnFolder.UseNew();
    }

    /// <summary>From the start screen into the third level.</summary>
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

    /// <summary>A minute of each of the others.</summary>
    [Theory]
    [InlineData("Level2")]
    [InlineData("Level3")]
    [InlineData("Level4")]
    [InlineData("Level5")]
    [InlineData("Level5Special")]
    [InlineData("Level6")]
    [InlineData("Level7")]
    [InlineData("Level8A")]
    [InlineData("Level8B")]
    [InlineData("Level9")]
    public void The_robot_plays_a_piece_of_every_level(string level)
    {
        var play = new Playthrough(seed: 1);
        play.BeginIn(level);
        string? fault = play.Run(until: null, seconds: 75);
        Assert.True(fault == null, fault);
        Assert.Equal(level, Scenes.Current);
    }
}
