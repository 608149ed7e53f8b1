/*
 * Checks two rooms of Level8B: the hall with its moving laser shield, and the mirror with the
 * player's likeness. Enter makes the room and starts the level; the tests then work a switch or
 * move the player, let time pass with Run, and compare positions or life. The times and ranges
 * follow the shield's speed, so a change of that speed needs new numbers here.
 */
using Drossen.Content;
using Drossen.Workbench;

namespace Drossen.Tests;

[Collection("one game at a time")]
public class NorthWingTests : GameFixture
{
    private static void Run(float seconds)
    {
        // The limit lies a little above 0, so that what rounding leaves over does not cost another
        // frame.
        for (; seconds > 0.001f; seconds -= 1 / 60f)
            Loop.Frame(1 / 60f);
    }

    private static SceneObject Enter(string part)
    {
        Contents.Register();
        LevelStage.Prepare("Level8B");
        // The instance is read only for what reading it sets going; it has to be there before the
        // room is made and the level starts.
        _ = PlayerMain.Instance;
        var room = Templates.Create("Levels/Level8B/" + part)!;
        EventManager.OnLevelStart.Dispatch();
        Run(0.1f);
        return room;
    }

    [Fact]
    public void The_shield_hurries_to_whoever_calls_it_and_strolls_back_when_left_alone()
    {
        var rail = Enter("Level8BHall").Get<Level8BLaserShield>()!;
        float start = rail._shield.Transform.LocalPosition.X, end = rail._end.Transform.LocalPosition.X;
        // The share of the way that the shield has gone: 0 where it stood at first, 1 at the
        // rail's end. Both ends are read before it moves.
        float Way() => (rail._shield.Transform.LocalPosition.X - start) / (end - start);
        Run(3);
        Assert.Equal(0, Way());

        rail._switch1.StartInteracting(default);
        Assert.True(rail._switch0.Disabled && rail._switch1.Disabled);
        Run(4);
        Assert.InRange(Way(), 0.4f, 0.5f);                  // slower in one stretch of this half
        Run(5);
        Assert.Equal(1, Way());
        Run(1);
        Assert.False(rail._switch0.Disabled || rail._switch1.Disabled);
        // It has now been at the end for up to 17 s and is only about halfway back, though the way
        // there took 9 s at most.
        Run(16);
        Assert.InRange(Way(), 0.45f, 0.6f);

        rail._switch1.StartInteracting(default);                    // from the middle it takes half as long
        Run(4.9f);
        Assert.Equal(1, Way());
    }

    /// <summary>The far end of the hall is reached in its shadow, and in no other way.</summary>
    [Fact]
    public void Whoever_runs_ahead_of_the_shield_burns_and_whoever_walks_behind_it_does_not()
    {
        var rail = Enter("Level8BHall").Get<Level8BLaserShield>()!;
        (GameData.Difficulty, GameData.SaveGameData.health) = (GameData.DifficultyLevel.MEDIUM, 100);
        var player = LevelStage.Begin(default);
        int LifeAfter(float ahead, float aside)
        {
            // The place is reckoned from where the shield is at this moment, with a positive
            // number ahead of it. Life is read after the move, so each call counts only its own
            // half second.
            player.Transform.Position = (rail._shield.Transform.Position + new Vector3(ahead, 0, aside)) with { Y = 0 };
            int before = player.Life;
            Run(0.5f);
            return before - player.Life;
        }
        Run(1);
        foreach (float aside in new[] { -4f, 0, 4 })
            Assert.Equal(0, LifeAfter(-3, aside));
        Assert.InRange(LifeAfter(8, 0), 1, 100);
    }

    [Fact]
    public void The_one_in_the_mirror_comes_as_near_to_the_glass_as_the_volunteer()
    {
        var room = Enter("Level8BMirror");
        var glass = room.AllBelow<Renderer>().Find(part => part.Model == "MirrorFrame")!.Transform.Position;
        PlayerMain.Instance.Transform.Position = glass with { Y = 0 } + new Vector3(6, 0, -9);
        Run(1.5f);
        Vector3 volunteer = PlayerMain.Instance.Transform.Position, likeness = room.GetBelow<Likeness>()!.Transform.Position;
        Assert.Equal(volunteer.X, likeness.X, 0.1f);
        // The glass is a plane across Z: with the player 9 before it, the likeness must stand 9
        // behind it, at the same X. Both places are read after the run, as the player may have
        // shifted.
        Assert.Equal(glass.Z - volunteer.Z, likeness.Z - glass.Z, 0.1f);
    }
}
