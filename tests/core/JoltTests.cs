/*
 * Checks that a stronger jolt holds against a weaker one until it is stopped, and that stopping or
 * running out brings the offset back to zero.
 */
namespace Drossen.Tests.Core;

[Collection("one game at a time")]
public class JoltTests : GameFixture
{
    private sealed class Owner : Component;

    [Fact]
    public void What_is_stopped_stands_straight_and_heeds_weaker_ones_again()
    {
        var place = Vector2.Zero;
        var jolt = new Jolt(new SceneObject("Room").Add<Owner>(), offset => place = offset);
        jolt.Start(0.5f, 2);
        Loop.Frame(0.1f);
        // Strength 0.2 against a running 0.5: X stays above 0.4, so the weaker start was ignored.
        jolt.Start(0.2f, 1);
        Assert.True(MathF.Abs(place.X) > 0.4f);
        jolt.Stop();
        Assert.Equal(Vector2.Zero, place);
        jolt.Start(0.2f, 1);
        Assert.Equal(0.2f, MathF.Abs(place.X), 3);
        // 1.2 s in all, enough to outlast the jolt of 1 s.
        for (int i = 0; i < 12; i++)
            Loop.Frame(0.1f);
        Assert.Equal(Vector2.Zero, place);
    }
}
