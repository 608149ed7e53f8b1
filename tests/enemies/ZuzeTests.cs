/*
 * Plays the fight with the boss Zuze in a loaded hall and checks when blows hurt him, when he is
 * stone and what he leaves behind. Tests load the level through EnterHall, naming a boss as
 * defeated where the hall should remember him. To fight, they trigger him and let four seconds run
 * before the first real blow, since blows before that leave his life as it was.
 */
namespace Drossen.Tests;

[Collection("one game at a time")]
public class ZuzeTests : BossFixture
{
    private static SceneObject EnterHall(params string[] defeated) => Enter("Level1", "Level1EndPart", defeated);

    [Fact]
    public void He_can_be_killed_with_his_own_monoliths_and_leaves_his_diary()
    {
        var zuze = EnterHall().GetBelow<Zuze>()!;
        var achievements = SteamAchievementsManager.Instance;
        achievements.ResetValidVars();
        int life = zuze.Life;
        zuze.Take(new(100, default));
        Assert.Equal(life, zuze.Life);
        zuze.Trigger();
        Run(4);
        Assert.True(zuze.Activated);

        WarnedStrike.At(zuze.Transform.Position, FallingMonolith.NAME, zuze);
        Run(1);
        Assert.InRange(zuze.Life, 1, life - 1);
        Assert.True(achievements.Valid_Ach_ZuzeKillWithMonoliths);
        // A forced hit for exactly the life he has left ends the fight without a monolith, so the
        // achievement flag has to fall again.
        zuze.Take(new(zuze.Life, default, IsForced: true));
        Assert.False(achievements.Valid_Ach_ZuzeKillWithMonoliths);
        var diary = Scenes.All<PickableItem>().Single(item => item.ItemId == "Level1_BossZuze");
        Assert.Equal(Scenes.Find("ZuzeDiarySpawnPoint")!.Transform.Position, diary.Transform.Position);
    }

    [Fact]
    public void His_diary_waits_for_whoever_comes_after_the_one_who_killed_him()
    {
        EnterHall("Zuze");
        Run(0.1f);
        Assert.Contains(Scenes.All<PickableItem>(), item => item.ItemId == "Level1_BossZuze");
    }

    [Fact]
    public void He_is_stone_for_a_moment_when_his_fight_changes_and_his_own_stones_crack_it()
    {
        var zuze = EnterHall().GetBelow<Zuze>()!;
        zuze.Trigger();
        Run(4);
        // A quarter of his life is enough to change his fight; after it a plain 100 must cost
        // nothing.
        zuze.Take(new(zuze.Life / 4, default));
        int life = zuze.Life;
        zuze.Take(new(100, default));
        Assert.Equal(life, zuze.Life);

        for (int i = 0; i < 8; i++)
            zuze.TakeBlast(new(1, zuze.Transform.Position, IsForced: true), 8);
        // Read again after the blasts, so that their own damage is not mistaken for that of the
        // plain 100.
        life = zuze.Life;
        Run(0.1f);
        zuze.Take(new(100, default));
        Assert.InRange(zuze.Life, 1, life - 100);
    }

    [Fact]
    public void His_own_stone_strips_him_and_on_his_knees_each_shot_counts()
    {
        var zuze = EnterHall().GetBelow<Zuze>()!;
        zuze.Trigger();
        Run(4);
        zuze.Take(new((int)(zuze.Life * 0.32f), default));
        Assert.True(zuze.IsHard);
        WarnedStrike.At(zuze.Transform.Position, FallingMonolith.NAME, zuze);
        Run(1.5f);
        Assert.False(zuze.IsHard);
        int life = zuze.Life;
        zuze.Take(new(zuze.Life / 2, default));         // his fight changes again, and he is still down
        zuze.Take(new(100, default));
        // With a life of 1000, half leaves 500, and the 100 must then take at least 50 more.
        Assert.InRange(zuze.Life, 1, life / 2 - 50);
        Run(3.2f);
        Assert.True(zuze.IsHard);
    }

    [Fact]
    public void He_does_not_come_twice()
    {
        var hall = EnterHall("Zuze");
        Assert.Null(hall.GetBelow<Zuze>());
        Assert.Null(hall.GetBelow<BossTrigger>());
        Assert.Null(hall.GetBelow<DoorsLockTrigger>());
    }
}
