/*
 * Tries achievements, stats and leaderboards against a shop made of plain lists, where a test can
 * look up what the game has sent. The constructor puts the shop in IStorefront.Current and turns
 * SteamVersion on; Dispose takes both back, because they are static and would reach later tests.
 * Shop and Board call back before their methods return, so their answers need no frames.
 */
namespace Drossen.Tests;

[Collection("one game at a time")]
public class StorefrontTests : GameFixture
{
    private sealed class Shop : IStorefront
    {
        public readonly List<string> Sent = [];
        /// <summary>
        /// Begins at 7, so that adding to the stored count can be told from overwriting it.
        /// </summary>
        public readonly Dictionary<string, int> Stats = new() { ["Stat_Deaths"] = 7 };
        public readonly Dictionary<string, Board> Boards = [];

        public string UserName => "rie";
        public bool IsHandheld => false;
        /// <summary>
        /// Counted in seconds and open to change, so that a test can let a day pass by adding
        /// 86400.
        /// </summary>
        public long ServerTime { get; set; } = 206625600;
        public void OpenPage(string address) { }
        public void RequestStats(Action received) => received();
        public bool HasAchievement(string id) => id == "Ach_Ring";
        public void GiveAchievement(string id) => Sent.Add(id);
        public int GetStat(string id) => Stats.GetValueOrDefault(id);
        public void SetStat(string id, int value) => Stats[id] = value;
        public void StoreStats() { }
        public void ResetStats(bool achievementsToo) { }
        /// <summary>
        /// A board is made when first asked for and kept under its name, so asking again finds the
        /// same entries.
        /// </summary>
        public void FindBoard(string name, Action<ILeaderboard> found) => found(Boards[name] = Boards.GetValueOrDefault(name) ?? new());
    }

    private sealed class Board : ILeaderboard
    {
        public List<LeaderboardEntry> Entries = [new("aki", 1, 5000, [0, 0, 0, 0])];

        public int Count => Entries.Count;
        public LeaderboardEntry? Own => Entries.Find(entry => entry.UserName == "rie");
        public void GetOwnEntry(Action<LeaderboardEntry?> received) => received(Own);
        public void GetEntries(int firstRank, int lastRank, Action<IReadOnlyList<LeaderboardEntry>> received) => received(Entries);

        /// <summary>
        /// Replaces the player's entry even by a lower score. Keeping the best is thus left to the
        /// managers, which is what the tests are about.
        /// </summary>
        public void Upload(int score, int[] details, Action<int> stored)
        {
            Entries.RemoveAll(entry => entry.UserName == "rie");
            Entries.Add(new("rie", 2, score, details));
            stored(score);
        }
    }

    private readonly Shop _shop = new();

    public StorefrontTests()
    {
        IStorefront.Current = _shop;
        GameData.SteamVersion = true;
    }

    public override void Dispose()
    {
        IStorefront.Current = null;
        GameData.SteamVersion = false;
        base.Dispose();
    }

    [Fact]
    public void Deeds_are_counted_and_sent_to_the_shop()
    {
        var registry = SteamAchievementsManager.Instance;
        registry.UnlockAchievement(SteamAchievementsManager.Ach_Ring);          // had it before
        registry.UnlockAchievement(SteamAchievementsManager.Ach_Zuze);
        registry.UnlockAchievement(SteamAchievementsManager.Ach_Zuze);
        // Ach_Ring is missing because the shop reports it as owned, and the second call for
        // Ach_Zuze sends nothing more.
        Assert.Equal(["Ach_Zuze"], _shop.Sent);

        for (int i = 0; i < 11; i++)
            registry.IncreaseStat(SteamAchievementsManager.Stat_Deaths, 1);
        registry.IncreaseStat(SteamAchievementsManager.Stat_UpgradesCost, 10001);
        // Eleven deaths are counted, but the shop still has 7: they are written only as frames go
        // by. After 31 frames of 0.1 s it has 7 + 11 = 18, while the 10001 for upgrades hasn't
        // been stored at all.
        Assert.Equal(7, _shop.Stats["Stat_Deaths"]);
        for (int i = 0; i < 31; i++)
            Loop.Frame(0.1f);
        Assert.Equal((18, false), (_shop.Stats["Stat_Deaths"], _shop.Stats.ContainsKey("Stat_UpgradesCost")));
    }

    [Fact]
    public void The_best_score_stays_on_the_board()
    {
        var board = SteamLeaderboardManager.Instance;
        board.Init();
        Assert.Equal(0, _shop.Boards["Highscores"].Own!.Score);                 // a first entry
        board.UploadScore(800, newEntry: false);
        GameData.SaveGameData.kills = 12;
        board.UploadScore(500, newEntry: false);
        // The lower score leaves the 800 alone, yet the details are renewed: the first of them is
        // the number of kills, which became 12 only before the second upload.
        Assert.Equal((800, 12), (_shop.Boards["Highscores"].Own!.Score, _shop.Boards["Highscores"].Own!.Details[0]));
    }

    [Fact]
    public void Each_day_has_its_own_best_score()
    {
        List<bool> records = [];
        void Listen(bool record) => records.Add(record);
        EventManager.OnDailyChallengeUploadScoreComplete.Add(Listen);
        var board = DailyChallengeSteamLeaderboardManager.Instance;
        DailyChallengeData.Day = DailyChallengeData.Today;
        board.Init();
        board.UploadScore(900);
        // A day later the 900 no longer counts: 300 is a record for the new day, and 200 after it
        // is not.
        _shop.ServerTime += 86400;
        DailyChallengeData.Day = DailyChallengeData.Today;
        // Drops what the first day's uploads reported.
        records.Clear();
        board.UploadScore(300);
        board.UploadScore(200);
        EventManager.OnDailyChallengeUploadScoreComplete.Remove(Listen);

        Assert.Equal([true, false], records);
        Assert.Equal(300, _shop.Boards["DCHighscores"].Own!.Score);
        // Has to be added before the board is asked, since the shop answers during that call.
        board.OnEntriesReady += rows => Assert.Equal("rie", Assert.Single(rows).Username);      // the other entry is no longer of today
        board.GetWholeLeaderboard();
    }
}
