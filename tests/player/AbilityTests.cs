/*
 * Uses abilities on the firing range and checks their effect, their end and their recharging.
 * Enter equips the player, Play lets time pass, and dummies count the hits and damage they take.
 * Some tests call Execute directly, others press the key, which also covers the way through the
 * input and its messages.
 */
using Drossen.Tests.Combat;

namespace Drossen.Tests.Player;

public class AbilityTests : RangeTest
{
    /// <summary>Hits and damage on a dummy at that distance until the effect is long over.</summary>
    [Theory]
    [InlineData("BetaEmitterModule", 18, 14, 28)]
    [InlineData("BetaEmitterModule", 24, 0, 28)]
    [InlineData("GammaEmitterModule", 15, 19, 55)]
    [InlineData("HealthAbsorber", 8, 10, 1)]
    public void A_field_works_on_those_within_until_it_ends(string ability, float distance, int hits, int damage)
    {
        Enter("Crowbar", ability);
        var dummy = AddDummy(0, distance);
        Player.PrimaryAbility!.Execute();
        Play(8);
        // One hit more is allowed for where the ticks fall, but out of reach it must be none at
        // all. The first case thus ends at 14 or 15 hits, 392 or 420 damage.
        Assert.InRange(dummy.Hits, hits, hits + (hits > 0 ? 1 : 0));
        Assert.Equal(dummy.Hits * damage, dummy.Taken);
        Assert.Null(GameData.AbilityInProgressId);
        Assert.False(Player.PrimaryAbility.Ready);
    }

    [Theory]
    [InlineData("MeleeDamageIncreaser")]
    [InlineData("BulletsDamageIncreaser")]
    [InlineData("EnergyDamageIncreaser")]
    public void Raised_damage_falls_back(string ability)
    {
        Enter("Crowbar", ability);
        // Each multiplier rests at 1, so the sum is 3, and 3.5 while one is raised by a half. That
        // way one test serves all three abilities.
        float Sum() => MeleeDamageIncreaser.MultiplierValue + BulletsDamageIncreaser.MultiplierValue + EnergyDamageIncreaser.MultiplierValue;
        Player.PrimaryAbility!.Execute();
        Assert.Equal(3.5f, Sum());
        Play(6.1f);
        Assert.Equal(3, Sum());
        while (!Player.PrimaryAbility.Ready)
            Play(1);
        Player.PrimaryAbility.Execute();
        // The multipliers belong to the types and would outlive the player, so his end in the
        // middle of the effect has to reset them as well.
        Player.Object.Destroy();
        Play(0.1f);
        Assert.Equal(3, Sum());
    }

    [Fact]
    public void Who_asks_too_early_is_told_why_nothing_happens()
    {
        Enter("Crowbar", "Shield");
        List<string> said = [];
        EventManager.OnCustomDurationFloatingNotificationRequest.Add((text, _, _) => said.Add(text));
        Press(Key.Q);
        Press(Key.Q);
        Assert.Empty(said);             // it works, as one sees
        // By now the shield is down but still charging, and only this third press is answered with
        // a message.
        Play(8);
        Press(Key.Q);
        Assert.Contains(GameData.Locale.abilityCharges, Assert.Single(said));
    }

    [Fact]
    public void Slow_motion_goes_on_after_a_view_and_ends_by_itself()
    {
        Enter("Crowbar", "UltraSpeed");
        Player.PrimaryAbility!.Execute();
        Assert.Equal(0.4f, Time.Scale);
        Play(1);
        // Stands for a view that sets the time back to normal; when it is hidden, the ability must
        // claim its own pace again.
        TimeManager.Instance.ChangeTimeScale(1);
        EventManager.OnInGameOverviewHidden.Dispatch();
        Assert.Equal(0.4f, Time.Scale);
        Play(7.1f);
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void Who_dies_near_the_detonator_takes_his_neighbour_along()
    {
        Enter("Crowbar", "BioDetonator");
        var (victim, neighbour) = (AddDummy(0, 18), AddDummy(4, 18));
        Player.PrimaryAbility!.Execute();
        Play(0.5f);
        // The death is set by hand. The neighbour stands 4 away and is hurt, the player 18 away
        // and is not.
        victim.Taken = int.MaxValue;
        Play(0.3f);
        Assert.InRange(neighbour.Taken, 20, 100);
        Assert.Equal(100, Player.Life);
    }

    [Fact]
    public void A_second_ability_has_its_own_key_and_takes_no_shield_away()
    {
        Enter("Crowbar");
        (GameData.SaveGameData.primaryAbility, GameData.SaveGameData.secondaryAbility) = ("Shield", "MeleeDamageIncreaser");
        // The abilities were changed after Enter, and it takes another level start for the player
        // to get them.
        EventManager.OnLevelStart.Dispatch();
        Player.PrimaryAbility!.Execute();
        Input.Set(Key.C, 1);
        Play(0.1f);
        Assert.False(Player.SecondaryAbility!.Ready);
        Assert.True(GameData.IsShieldingAbilityInProgress());
        Play(8);
        Assert.False(GameData.IsShieldingAbilityInProgress());
    }
}
