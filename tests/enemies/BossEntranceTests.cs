/*
 * Checks for three bosses that a volunteer ten units away can move for at least a second before
 * the first wound.
 */
namespace Drossen.Tests;

[Collection("one game at a time")]
public class BossEntranceTests : BossFixture
{
    [Theory]
    [InlineData("Level1", "Level1EndPart")]
    [InlineData("Level6", "Level6EndPart")]
    [InlineData("Level9", "Level9EndPart")]
    public void Who_stands_right_before_a_boss_can_move_for_a_second_before_it_strikes(string level, string part)
    {
        _ = InGameMainCamera.Instance;
        var boss = Enter(level, part).GetBelow<AbstractBoss>(inactive: true)!;
        PlayerMain.Instance.Reset(boss.Transform.Position - new Vector3(0, 0, 10));
        bool isHurt = false;
        EventManager.OnPlayerDamaged.Add(_ => isHurt = true);
        boss.Trigger();
        Assert.True(GameData.IsPlayHeld);

        float free = 0;
        for (float seconds = 0; seconds < 30 && !isHurt; seconds += 1 / 60f)
        {
            Run(1 / 60f);
            // Time while play is held does not count, however long the entrance takes.
            if (!GameData.IsPlayHeld)
                free += 1 / 60f;
        }
        // Had nobody been hurt in 30 s, the range below would prove nothing.
        Assert.True(isHurt);
        Assert.InRange(free, 1, 30);
    }
}
