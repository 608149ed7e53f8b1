/*
 * Drives the score boards and the daily challenge screens with key presses, against a pretended
 * storefront whose number of players, delay and day the tests set. Open puts up the storefront,
 * lets the game find its boards, prepares a daily stage and loads the scene; the tests then press
 * keys, run frames and read the ranks on the rows. The storefront is static, so Dispose closes it
 * before the base class cleans up.
 */
using Drossen.Workbench;

namespace Drossen.Tests;

[Collection("one game at a time")]
public class BoardTests : HudFixture
{
    private PretendedStorefront _shop = null!;

    public override void Dispose()
    {
        PretendedStorefront.Close();
        base.Dispose();
    }

    /// <summary>The start of the game found the boards.</summary>
    private void Open(string scene, int players, float delay = 0.05f, int daysLater = 0)
    {
        _shop = PretendedStorefront.Open(players);
        PretendedStorefront.FindBoards();
        Run(0.3f);
        // Set only once the boards are found, so that a silent storefront is silent about scores
        // and not about the boards themselves.
        _shop.Delay = delay;
        DailyStage.Prepare(DailyStage.ROOM + 0, day: null, seed: 1);
        // The stage was prepared on the old day, so this is a midnight that passes between the run
        // and its report.
        _shop.Day += daysLater;
        Scenes.Load(scene);
        Run(1);
    }

    /// <summary>
    /// The row object named Player is left out, which leaves the ranks of the listed page.
    /// </summary>
    private static List<string> Rows<T>() where T : BoardRow => [.. Scenes.All<T>().Where(row => row.Object.Name != "Player").Select(row => row._labels[0].Text)];

    private static string[] Ranks(int first, int last) => [.. Enumerable.Range(first, last - first + 1).Select(rank => $"{rank}")];

    [Fact]
    public void High_scores_are_asked_for_page_by_page()
    {
        Open("StartScreen", players: 40);
        StartScreen.Instance.ChangeView(StartScreen.View.HIGH_SCORES);
        Run(1);
        Assert.Equal(Ranks(1, 15), Rows<HighScoresItem>());

        // Slow for the first press and quick for the second, so the answers arrive in the wrong
        // order; the page asked for last has to stay.
        _shop.Delay = 0.5f;
        Press(Key.Down);
        _shop.Delay = 0.05f;
        Press(Key.Down);
        Run(1);                                                     // the answer to the first came last
        Assert.Equal(Ranks(32, 41), Rows<HighScoresItem>());
        Press(Key.Up);
        _shop.Delay = -1;
        Press(Key.Up);
        Run(1);                                                     // none came to the last
        Assert.Empty(Rows<HighScoresItem>());
        Press(Key.Escape);
        Run(0.5f);
        Assert.False(Scenes.All<HighScores>().Exists(view => view.Object.Active));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]                                                 // begun before midnight
    public void The_report_shows_where_the_run_led(int daysLater)
    {
        _shop = null!;
        // Without a point the run comes after all 30 players, hence rank 31.
        GameData.SessionScore = 0;
        Open("DailyChallengeRecapScreen", players: 30, daysLater: daysLater);
        Run(1);
        Assert.Equal(["31"], Rows<DailyChallengeHighScoresItem>());
        Press(Key.Q);
        Assert.Equal(Ranks(1, 15), Rows<DailyChallengeHighScoresItem>());
    }

    [Fact]
    public void Whoever_starts_after_midnight_sees_the_new_day_first()
    {
        Open("StartScreen", players: 30);
        StartScreen.Instance.ChangeView(StartScreen.View.DAILY_CHALLENGE);
        Run(0.5f);
        _shop.Day++;
        // This one is spent on the change of day: the screen stays and Day moves to today. The
        // next one enters the room.
        Press(Key.Enter);
        Run(1);
        Assert.Equal(("StartScreen", DailyChallengeData.Today), (Scenes.Current, DailyChallengeData.Day));
        Press(Key.Enter);
        Run(1);
        Assert.Equal(DailyChallengeData.RoomId, Scenes.Current);
    }

    [Fact]
    public void Nobody_waits_for_a_storefront_that_is_silent()
    {
        Open("DailyChallengeRecapScreen", players: 30, delay: -1);
        Run(1);
        Assert.Empty(Rows<DailyChallengeHighScoresItem>());
        Input.Set(Key.Enter, 1);
        Run(4);
        Input.Set(Key.Enter, 0);
        Assert.Equal("StartScreen", Scenes.Current);
    }
}
