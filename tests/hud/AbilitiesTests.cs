/*
 * Buys, equips and takes off abilities by key presses and reads the outcome from the saved game.
 * OpenShop sets cash and mode before it loads the screen and turns to the abilities, where Shield
 * is the first row; the presses act on the row in focus.
 */
namespace Drossen.Tests;

[Collection("one game at a time")]
public class AbilitiesTests : HudFixture
{
    private static SaveGameDataVO Saved => GameData.SaveGameData;

    [Theory]
    [InlineData(1, false, 0, "")]
    [InlineData(0, false, 1, "Shield")]
    [InlineData(0, true, 0.5f, "Shield")]         // half the price for who has one life
    public void What_is_bought_is_taken_along_at_once(int missing, bool ironMan, float priceShare, string equipped)
    {
        int price = GameData.AbilitiesData.abilities.Find(ability => ability.id == "Shield")!.price;
        OpenShop(price - missing, ironMan);
        Press(Key.Enter);
        // At a price of 100, one life means 100 - 50 = 50 left; one short, the share is 0 and the
        // cash stays. The tolerance of 1 leaves room for half of an odd price.
        Assert.Equal(price - missing - price * priceShare, Saved.cash, 1f);
        Assert.Equal(equipped, Saved.primaryAbility);
        Press(Key.X);
        Assert.Equal("", Saved.primaryAbility);
    }

    [Fact]
    public void What_is_not_revealed_yet_is_not_sold()
    {
        int refusals = 0;
        OpenShop(9999, ironMan: false);
        EventManager.OnAbilitiesDenied.Add(() => refusals++);
        Press(Key.Down);
        Press(Key.Down);
        // The third row is still hidden: one refusal, no money gone.
        Press(Key.Enter);
        Assert.Equal((9999, 1), (Saved.cash, refusals));
    }

    [Fact]
    public void A_second_ability_is_taken_along_beside_the_first_and_works()
    {
        Saved.unlockedAbilities.AddRange(["Shield", "PressureShield"]);
        OpenShop(0, ironMan: false);
        Press(Key.C);               // the first is always in the first place
        Press(Key.Down);
        Press(Key.C);
        Assert.Equal(("Shield", "PressureShield"), (Saved.primaryAbility, Saved.secondaryAbility));
        // Enter puts the second ability into the first place, which drives Shield out and empties
        // the second place.
        Press(Key.Enter);
        Assert.Equal(("PressureShield", ""), (Saved.primaryAbility, Saved.secondaryAbility));
    }

    private static void OpenShop(int cash, bool ironMan)
    {
        (Saved.cash, Saved.ironMan) = (cash, ironMan);
        Scenes.Load("BetweenLevelsScreen");
        // The screen gets some frames to start before its Instance is used.
        Run(0.1f);
        BetweenLevelsScreen.Instance.ChangeView(BetweenLevelsScreen.View.ABILITIES);
        Run(0.5f);
    }
}
