/*
 * Follows the player between levels by key presses: back from the shop to the row he left by, and
 * from the card before a level into the level itself.
 */
namespace Drossen.Tests;

[Collection("one game at a time")]
public class BetweenLevelsTests : HudFixture
{
    [Fact]
    public void Who_comes_back_from_the_shop_finds_the_row_that_he_left_by()
    {
        Open("BetweenLevelsScreen");
        var menu = Scenes.First<BetweenLevelsScreenMenu>()!;
        Run(0.5f);
        Press(Key.Down);
        Press(Key.Enter);
        Assert.False(menu.IsActive);
        Press(Key.Escape);
        Assert.Same(menu._btnAbilities, menu.FocusedRow);
        // One row below the abilities is the exit, whose note shows while it has the focus.
        Press(Key.Down);
        Assert.True(menu._exitNote.Enabled);
    }

    [Theory]
    [InlineData(Key.Enter)]
    [InlineData(Key.MouseLeft)]
    [InlineData(Key.South)]
    public void Who_has_read_the_card_goes_on_but_not_before_he_has_seen_the_task(Key key)
    {
        Open("PreLevelScreen");
        var arrival = GameData.Date;
        // The first press only brings up the task, whatever the device; it must not start the
        // level.
        Press(key);
        Assert.True(Scenes.First<PreLevelScreen>()!._mission.Active);
        Press(key);
        Press(key);
        // All three presses together move the date by exactly six seconds.
        Assert.Equal(6, (GameData.Date - arrival).TotalSeconds);
        Run(0.6f);
        Assert.Equal(GameData.LevelsListData.levelsList[GameData.SaveGameData.level], Scenes.Current);
    }

    private static void Open(string scene)
    {
        Scenes.Load(scene);
        Run(0.1f);
    }
}
