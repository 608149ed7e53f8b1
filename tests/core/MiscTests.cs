/*
 * Pins down small helpers by worked values: angles, the texts for times, dates and heights, and
 * easing curves at chosen points.
 */
namespace Drossen.Tests;

[Collection("one game at a time")]
public class MiscTests : GameFixture
{
    /// <summary>
    /// One turn at most is added or taken away: 0 becomes 360, 720 only 360, and -400 stays
    /// negative at -40.
    /// </summary>
    [Theory]
    [InlineData(720, 360)]
    [InlineData(0, 360)]
    [InlineData(-10, 350)]
    [InlineData(-400, -40)]
    [InlineData(90, 90)]
    public void Angles_become_positive_once(float angle, float expected) => Assert.Equal(expected, Misc.PositiveAngle(angle));

    [Fact]
    public void Dates_times_and_heights_read_as_the_screens_show_them()
    {
        // One day and one hour read as 25 hours.
        Assert.Equal("25:01:01", Misc.ToMilitaryTime(new TimeSpan(1, 1, 1, 1)));
        Assert.Equal("19 7 1976", Misc.ToExtendedDate(SaveManager.GetStartDate(), useMonthName: false));
        // 170 cm are 66.9 inches: the fraction is cut off, not rounded, hence 6 and not 7.
        Assert.Equal(("5'6\"", "5'10\""), (Misc.HeightInFeet(170), Misc.HeightInFeet(178)));
    }

    [Fact]
    public void Curves_start_and_end_where_they_should()
    {
        // This curve ends just short of its target, at about 9.99.
        Assert.Equal(10 * (1 - MathF.Pow(2, -10)), Easing.EaseOutExpo(0, 10, 1), 4);
        Assert.Equal(5, Easing.EaseInOutExpo(0, 10, 0.5f), 4);
        Assert.Equal(11, Easing.EaseOutBack(0, 10, 0.58f), 1);
        Assert.Equal(13.7f, Easing.EaseOutElastic(0, 10, 0.135f), 1);
        Assert.Equal(new Vector3(10, 0, -10), Easing.VectorEaseOutBounce(Vector3.Zero, new(10, 0, -10), 1));
        Assert.Equal(1, Easing.EaseInOutQuint(0, 2, 0.5f), 4);
    }
}
