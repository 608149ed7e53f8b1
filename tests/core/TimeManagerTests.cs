/*
 * Checks how the time manager slows, stops and restores Time.Scale, by running the game loop in
 * steps of a hundredth of a second. Loop and EventManager are static, so each test begins and ends
 * with a reset, and the shared collection keeps the classes in it from running at the same time.
 */
namespace Drossen.Tests.Core;

[Collection("one game at a time")]
public class TimeManagerTests : IDisposable
{
    private readonly List<string> _heard = [];

    public TimeManagerTests()
    {
        Loop.Reset();
        EventManager.Reset();
        EventManager.OnSlowmotionStart.Add(() => _heard.Add("start"));
        EventManager.OnSlowmotionEnd.Add(() => _heard.Add("end"));
    }

    public void Dispose()
    {
        Loop.Reset();
        EventManager.Reset();
    }

    private static void Play(float seconds)
    {
        // Counted in whole frames, since taking 0.01 off a float again and again may end a frame
        // early or late.
        for (int i = 0; i < MathF.Round(seconds * 100); i++)
            Loop.Frame(0.01f);
    }

    [Fact]
    public void A_hit_stop_holds_the_game_for_a_moment_and_refuses_another_for_a_while()
    {
        TimeManager.Instance.HitStop();
        Play(0.1f);
        Assert.Equal(0.1f, Time.Scale);
        Play(0.2f);
        Assert.Equal(1, Time.Scale);
        // Refused, only 0.3 s after the first; the one at 0.9 s is granted.
        TimeManager.Instance.HitStop();
        Play(0.1f);
        Assert.Equal(1, Time.Scale);
        Play(0.5f);
        TimeManager.Instance.HitStop();
        Play(0.1f);
        Assert.Equal(0.1f, Time.Scale);
        Assert.Empty(_heard);
    }

    [Fact]
    public void A_pause_outlasts_the_slow_motion_it_interrupts()
    {
        TimeManager.Instance.ChangeTimeScale(0.1f, autoResetDelay: 2);
        Play(1);
        // Comes 1 s into a slow motion of 2 s, whose reset would fall due during the next three
        // seconds.
        TimeManager.Instance.ChangeTimeScale(0);
        Play(3);
        Assert.Equal(0, Time.Scale);
        TimeManager.Instance.ChangeTimeScale(0.1f, autoResetDelay: 2);
        Play(2.1f);
        Assert.Equal(1, Time.Scale);
        // The pause counts as a start too, and only the last change lives to see its end.
        Assert.Equal(["start", "start", "start", "end"], _heard);
    }
}
