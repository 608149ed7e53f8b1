/*
 * Checks that the pool hands a returned object out again, and that a completed level leaves its
 * pool behind. The loop and the events are static, so they are reset both before and after each
 * test.
 */
namespace Drossen.Tests.Core;

[Collection("one game at a time")]
public class MiscPoolTests : IDisposable
{
    public MiscPoolTests()
    {
        Loop.Reset();
        EventManager.Reset();
        // The last part of the path is the name by which GetFromPool asks for the template.
        Templates.Register("Objects/Misc/TestSpark", o => o.Name = "TestSpark");
    }

    public void Dispose()
    {
        Loop.Reset();
        EventManager.Reset();
    }

    [Fact]
    public void What_comes_back_is_handed_out_again_once()
    {
        var first = MiscPool.Instance.GetFromPool("TestSpark")!;
        var second = MiscPool.Instance.GetFromPool("TestSpark")!;
        Assert.NotSame(first, second);
        MiscPool.Instance.AddToPool(first);
        // Returned twice on purpose: if the pool held it twice, the two gets below would give one
        // object to two users.
        MiscPool.Instance.AddToPool(first);
        Assert.False(first.Active);
        Assert.Same(first, MiscPool.Instance.GetFromPool("TestSpark"));
        Assert.NotSame(first, MiscPool.Instance.GetFromPool("TestSpark"));
    }

    [Fact]
    public void Each_level_has_a_pool_of_its_own()
    {
        var spark = MiscPool.Instance.GetFromPool("TestSpark")!;
        EventManager.OnLevelComplete.Dispatch();
        MiscPool.Instance.AddToPool(spark);     // goes with the pool that is about to go
        Loop.Frame(0.02f);
        Assert.False(IsAlive(spark));
        Assert.True(IsAlive(MiscPool.Instance.GetFromPool("TestSpark")));
    }
}
