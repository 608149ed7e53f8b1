/*
 * Checks that a seed repeats its fifty draws, that neighbouring seeds give others, and that Range
 * leaves out its second bound.
 */
namespace Drossen.Tests.Engine;

[Collection("one game at a time")]
public class RngTests
{
    private static int[] Draw(int seed)
    {
        Rng.Seed(seed);
        return [.. Enumerable.Range(0, 50).Select(_ => Rng.Range(0, 999))];
    }

    [Fact]
    public void A_seed_repeats_its_draws_and_shares_them_with_no_neighbour()
    {
        Assert.Equal(Draw(99), Draw(99));
        Assert.All(Draw(99), n => Assert.InRange(n, 0, 998));
        // Seeds 94 to 104 without 99 itself; Intersect counts a value once, however often it was
        // drawn.
        var shifted = Enumerable.Range(-5, 11).Where(n => n != 0).Select(n => Draw(99 + n)).ToArray();
        Assert.All(shifted, other => Assert.True(other.Intersect(Draw(99)).Count() < 15));
    }

    [Theory]
    [InlineData(3, 7, 3, 6)]
    [InlineData(7, 3, 4, 7)]
    [InlineData(5, 5, 5, 5)]
    public void Whole_numbers_leave_out_the_far_end(int from, int to, int lowest, int highest)
    {
        // From 7 to 3 the range runs downwards and gives 7 to 4.
        var drawn = Enumerable.Range(0, 500).Select(_ => Rng.Range(from, to)).ToArray();
        Assert.Equal((lowest, highest), (drawn.Min(), drawn.Max()));
    }
}
