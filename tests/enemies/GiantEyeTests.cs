/*
 * Plays the fight with the giant eye on the beach through the game loop, at 60 frames per second,
 * and checks what it leaves behind. EnterBeach builds the level with a chosen list of defeated
 * bosses; Fight then wakes the eye and cuts its life to a given share. Game time passes only in
 * Run and RunUntil. The game's state is static, hence the shared collection that keeps these tests
 * from running side by side.
 */
using Drossen.Content;
using Drossen.Workbench;

namespace Drossen.Tests;

[Collection("one game at a time")]
public class GiantEyeTests : GameFixture
{
    private static readonly Vector3 _onSand = new(0, 0, 8);

    private static void Run(float seconds)
    {
        // The tolerance keeps a rounding remainder from buying one more frame: 0.1 s is six steps,
        // and the tiny rest is ignored.
        for (; seconds > 0.001f; seconds -= 1 / 60f)
            Loop.Frame(1 / 60f);
    }

    private static void RunUntil(Func<bool> isSo, float longest = 60)
    {
        // The condition is asked before the first frame and again after each one, so it may do
        // work of its own, such as moving the player. The limit counts game seconds, not real
        // ones.
        for (; !isSo(); longest -= 1 / 60f)
        {
            Assert.True(longest > 0, "It never came.");
            Run(1 / 60f);
        }
    }

    private static SceneObject EnterBeach(params string[] defeated)
    {
        Contents.Register();
        Rng.Seed(2);
        LevelStage.Prepare("Level3");
        SaveManager.LoadSaveGameData();
        // Added after the save is loaded and before the beach is created, so the names are in the
        // list while it is being built.
        GameData.DefeatedBossesData.bosses.AddRange(defeated);
        var beach = Templates.Create("Levels/Level3/Level3Beach")!;
        PlayerMain.Instance.Reset(_onSand);
        EventManager.OnLevelStart.Dispatch();
        GameData.Difficulty = GameData.DifficultyLevel.HARD;
        Run(0.1f);
        return beach;
    }

    private static GiantEye Fight(SceneObject beach, float lifeLeft)
    {
        var eye = beach.GetBelow<GiantEye>()!;
        eye.Trigger();
        RunUntil(() => eye.Activated, 8);
        // The share is what remains, so 0.32 asks for 68 percent of the life as damage. The eye
        // must be activated first, as it takes none before.
        eye.Take(new((int)(eye.Life * (1 - lifeLeft)), default));
        return eye;
    }

    [Fact]
    public void Flares_wake_it_and_its_death_opens_the_gate_and_is_remembered()
    {
        var beach = EnterBeach();
        var eye = beach.GetBelow<GiantEye>()!;
        var gate = beach.GetBelow<Level3BossBeachPart>()!._gateLeft.Transform;
        float open = gate.LocalPosition.X;
        int life = eye.Life;
        eye.Take(new(100, default));
        Assert.Equal(life, eye.Life);
        beach.GetBelow<WoodsFlaresLauncher>()!.StartInteracting(default);
        Run(5);
        // The gate has moved by 12 while the eye still sleeps. Only one side is rounded, so the
        // gate has to start at a whole X.
        Assert.Equal((open + 12, false), (MathF.Round(gate.LocalPosition.X), eye.Activated));
        RunUntil(() => eye.Activated, 8);

        eye.Take(new(eye.Life, default));
        Run(2);
        Assert.Contains("GiantEye", GameData.DefeatedBossesData.bosses);
        Assert.Equal(open, MathF.Round(gate.LocalPosition.X));
        var place = Scenes.Find("DropCashPoint")!.Transform.Position;
        Assert.All(Scenes.All<Cash>(), cash => Assert.InRange(Vector3.Distance(cash.Transform.Position, place), 0, 25));
        RunUntil(() => !eye.IsActive, 12);
        Assert.NotNull(Scenes.Find("GiantEyeRemains"));
    }

    [Fact]
    public void Later_volunteers_find_only_its_remains()
    {
        var beach = EnterBeach("GiantEye");
        Assert.Null(beach.GetBelow<GiantEye>());
        Assert.NotNull(Scenes.Find("GiantEyeRemains"));
        Assert.Contains(beach.AllBelow<Breakwater>(), cover => cover.IsLost);
        beach.GetBelow<WoodsFlaresLauncher>()!.StartInteracting(default);
        Run(6);
        Assert.False(beach.GetBelow<Level3BossBeachPart>()!._giantEyeWallsCollider.Active);
    }

    [Fact]
    public void A_breakwater_keeps_its_gaze_off_until_it_has_melted()
    {
        var beach = EnterBeach();
        var eye = Fight(beach, lifeLeft: 0.64f);
        var cover = beach.AllBelow<Breakwater>().OrderBy(cover => MathF.Abs(cover.Transform.Position.X - eye.Transform.Position.X)).First();
        var player = PlayerMain.Instance;
        RunUntil(() =>
        {
            // Done anew every frame, so the player stays 4 units from the breakwater, in line with
            // the eye, until it gazes.
            player.Transform.Position = cover.Transform.Position + Misc.Direction(eye.Transform.Position with { Y = 0 }, cover.Transform.Position) * 4;
            return eye.IsGazing;
        });
        int life = player.Life;
        RunUntil(() => cover.IsLost, 3);
        Assert.Equal(life, player.Life);
        Run(0.5f);
        Assert.InRange(player.Life, 1, life - 1);
    }

    [Fact]
    public void At_last_it_rolls_over_whatever_stands_there_and_goes_home()
    {
        var beach = EnterBeach();
        var eye = Fight(beach, lifeLeft: 0.32f);
        Assert.Equal(2, eye.PhaseIndex);
        var home = eye.Transform.Position;
        GameData.Iddqd = true;
        RunUntil(() => eye.RollsToward != null);
        // It must first get well away, or the wait for its return below would be over at once, at
        // a distance of zero.
        RunUntil(() => Vector3.Distance(eye.Transform.Position, home) > 20, 4);
        float farthest = 0;
        RunUntil(() =>
        {
            farthest = Math.Max(farthest, Vector3.Distance(eye.Transform.Position, home));
            return Vector3.Distance(eye.Transform.Position, home) < 0.1f;
        }, 30);
        Assert.InRange(farthest, 20, 70);
    }
}
