using Drossen.Content;
using Drossen.Workbench;

namespace Drossen.Tests;

[Collection("one game at a time")]
public class WaveLevelTests : GameFixture
{
    private sealed class Siege : AbstractWaveLevel;

    private static void MakeScene()
    {
        var level = new SceneObject("Level");
        var misc = level.AddChild("Misc");
        foreach (var (x, isPersistent, isActive) in new[] { (10, false, true), (20, true, true), (30, false, false) })
        {
            var crate = Templates.Create("Objects/Misc/LootCrate", misc)!;
            crate.Transform.Position = new(x, 0, 0);
            crate.Get<Crate>()!._persistent = isPersistent;
            crate.Active = isActive;
        }
        new SceneObject("PreviousDeadPlayerTransform").Transform.Position = new(50, 0, 50);
        var start = new SceneObject("Start");
        start.Transform.Position = new(5, 0, -5);
        level.Add<Siege>()._playerSpawnPoint = start;
    }

    private static void Play(float seconds)
    {
        for (; seconds > 0; seconds -= 1 / 60f)
            Loop.Frame(1 / 60f);
    }

    [Fact]
    public void The_barge_has_loot_in_its_crates_and_brings_back_who_goes_overboard()
    {
        Contents.Register();
        LevelStage.Prepare("Level4");
        SaveManager.LoadSaveGameData();
        Scenes.Load("Level4");
        Play(3);
        var deck = PlayerMain.Instance.Transform.Position;
        PlayerMain.Instance.Transform.Position = deck + new Vector3(0, 0, -20);
        Play(1.3f);
        Assert.InRange(Vector3.Distance(PlayerMain.Instance.Transform.Position, deck), 0, 1);
        var crates = Scenes.All<Crate>();
        Assert.NotEmpty(crates);
        Assert.All(crates, crate => Assert.False(crate.empty));
    }

    [Fact]
    public void A_hand_made_level_fills_its_crates_and_starts_in_its_first_frame()
    {
        Contents.Register();
        LevelStage.Prepare("Level0");
        SaveManager.LoadSaveGameData();
        GameData.saveGameData.previousDeadPlayerData = new() { employeeData = new() { id = "41" } };
        Scenes.Register("Siege", MakeScene);
        Scenes.Load("Siege");
        int starts = 0;
        Loop.Frame(1 / 60f);
        EventManager.OnLevelStart.Add(() => starts++);
        for (int i = 0; i < 10; i++)
            Loop.Frame(1 / 60f);
        Assert.Equal(1, starts);
        Assert.InRange(Vector3.Distance(PlayerMain.Instance.Transform.Position, new(5, 0, -5)), 0, 1);
        var crates = Scenes.Find("Level")!.AllBelow<Crate>(inactive: true);
        Assert.InRange(crates[0].GetItems().Count, 1, 4);
        Assert.All(crates.Skip(1), crate => Assert.True(crate.empty));
        Assert.InRange(Vector3.Distance(Scenes.First<PreviousDeadPlayer>()!.Transform.Position, new(50, 0, 50)), 0, 12);
    }
}
