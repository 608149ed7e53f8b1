namespace Drossen.Tests;

/// What the later enemies ask of the player, and how he can answer.
[Collection("one game at a time")]
public class MonsterTests : ArenaFixture
{
    [Fact]
    public void A_parcel_takes_the_others_along_when_it_is_shot_among_them()
    {
        GameData.damageReceivedMultiplier = 1;
        var parcel = Add("KamikazeDrossen", 14);
        var second = Add("KamikazeDrossen", 15);
        var worker = Add("ZombieDrossen", 13);
        int life = worker.life;
        second.Damage(30, 0, Vector3.UnitX);
        parcel.Damage(1000, 0, Vector3.UnitX);
        Assert.Equal([parcel.Object, second.Object], _killed.Where(o => o != worker.Object));
        Assert.True(worker.life < life - 40);
        Assert.Equal(100, _arena.Player.life);
        Run(0.1f);
        Assert.False(parcel.Object.IsActive);
    }

    [Fact]
    public void A_parcel_gives_a_second_and_a_half_to_leave()
    {
        GameData.damageReceivedMultiplier = 1;
        var parcel = Add("KamikazeDrossen", 10);
        RunUntil(() => parcel.attacking);
        Run(1.4f);
        Assert.Equal(100, _arena.Player.life);
        Run(0.2f);
        Assert.True(parcel.dead && _arena.Player.life < 100);
    }

    [Fact]
    public void A_spore_slows_and_never_hurts()
    {
        int touches = 0;
        EventManager.OnSporeGasContact.Add(() => touches++);
        var spore = Add("Spore", 8);
        RunUntil(() => spore.dead);
        Run(2);
        Assert.InRange(touches, 2, 8);
        Assert.Equal(100, _arena.Player.life);
    }

    /// It must be seen to shut before it comes.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_eye_rushes_when_it_has_shut_and_is_harmless_while_it_is_shot_at(bool isShot)
    {
        GameData.damageReceivedMultiplier = 1;
        var eye = Add("EyeEnemy", 12);
        RunUntil(() => eye.attacking);
        var place = eye.Transform.Position;
        Run(0.4f);
        Assert.InRange(Vector3.Distance(place, eye.Transform.Position), 0, 0.5f);
        for (int i = 0; i < 15; i++)
        {
            if (isShot)
                eye.Damage(1, 0, Vector3.UnitX);
            Run(0.1f);
        }
        Assert.False(eye.attacking);
        Assert.Equal(isShot, _arena.Player.life == 100);
    }
}
