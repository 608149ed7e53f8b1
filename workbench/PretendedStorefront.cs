/*
 * Takes the place of a storefront inside the process. Open puts it on a kept object and makes it
 * current; Close clears that again. Requests with a callback go through Answer, which starts a
 * coroutine so that the result comes later, as it would over a network. Boards are made when first
 * asked for and filled by formula, and they live as long as this object. Achievements are only
 * listed and stats are dropped.
 */
namespace Drossen.Workbench;

/// <summary>A storefront that only this process knows, with other players on its boards. It answers when it is told to: later, or never.</summary>
internal sealed class PretendedStorefront : Component, IStorefront
{
    internal const string OWN_NAME = "you";
    private static readonly string[] _names = ["aki", "Bertha von Grabowski-Lindenau", "cee", "Дмитрий", "ええと", "ferro", "gus", "hallway_9"];

    private readonly Dictionary<string, Board> _boards = [];
    /// <summary>Who is on each board from the start.</summary>
    private int _players;

    /// <summary>Of real time, before each answer; below 0 there is none.</summary>
    internal float Delay { get; set; } = 0.05f;
    /// <summary>Days since 1 January 1976.</summary>
    internal int Day { get; set; } = 200;

    internal List<string> Earned { get; } = [];

    public string UserName => OWN_NAME;
    public bool IsHandheld => false;
    /// <summary>
    /// Noon UTC of the chosen day: day 0 is 1 January 1976 and day 200 is 19 July 1976.
    /// </summary>
    public long ServerTime => new DateTimeOffset(1976, 1, 1, 12, 0, 0, default).AddDays(Day).ToUnixTimeSeconds();

    /// <summary>The game was started from it.</summary>
    internal static PretendedStorefront Open(int players)
    {
        var o = new SceneObject("Storefront");
        o.Keep();
        var shop = o.Add<PretendedStorefront>();
        shop._players = players;
        (IStorefront.Current, GameData.SteamVersion) = (shop, true);
        return shop;
    }

    /// <summary>Finds the boards, as the start of the game does.</summary>
    internal static void FindBoards()
    {
        SteamLeaderboardManager.Instance.Init();
        DailyChallengeSteamLeaderboardManager.Instance.Init();
    }

    internal static void Close() => (IStorefront.Current, GameData.SteamVersion) = (null, false);

    public void OpenPage(string address) { }
    public void RequestStats(Action received) => Answer(received);
    /// <summary>
    /// No for those in Earned too, so an id given twice is listed twice.
    /// </summary>
    public bool HasAchievement(string id) => false;

    public void GiveAchievement(string id)
    {
        Earned.Add(id);
        Console.WriteLine($"          earns {id}");
    }

    public int GetStat(string id) => 0;
    public void SetStat(string id, int value) { }
    public void StoreStats() { }
    public void ResetStats(bool achievementsToo) { }

    public void FindBoard(string name, Action<ILeaderboard> found)
    {
        // The same name gives the same board, so uploaded scores are found again. Names that start
        // with DC become daily boards.
        if (!_boards.TryGetValue(name, out var board))
            _boards[name] = board = new(this, _players, name.StartsWith("DC"));
        Answer(() => found(board));
    }

    /// <summary>
    /// With a delay below 0 the callback is dropped and the caller waits for good. Otherwise the
    /// answer is worked out after the wait, so it shows the board as it is then.
    /// </summary>
    private void Answer(Action answer)
    {
        if (Delay >= 0)
            Run(Later(answer, Delay));
    }

    private static IEnumerator<Wait> Later(Action answer, float delay)
    {
        yield return Wait.RealSeconds(delay);
        answer();
    }

    private sealed class Board(PretendedStorefront shop, int players, bool isDaily) : ILeaderboard
    {
        /// <summary>
        /// Scores fall by 730 a place: of 20 players the first has 14600 and the last 730. Names
        /// repeat with the index added once the list is used up, so index 10 is "cee 10". The first
        /// detail is today's number on a daily board, read once when the board is made.
        /// </summary>
        private readonly List<(string Name, int Score, int[] Details)> _entries =
            [.. Enumerable.Range(0, players).Select(i => (_names[i % _names.Length] + (i < _names.Length ? "" : $" {i}"), (players - i) * 730, (int[])[isDaily ? DailyChallengeData.Today : 900 - i * 17, i % 7, 9000 + i * 130, i % 5 == 0 ? 1 : 0]))];

        public int Count => _entries.Count;

        /// <summary>
        /// Sorted anew at each reading, with ranks from 1. The sort is stable, so an uploaded
        /// score, added last, ranks behind others equal to it.
        /// </summary>
        private IEnumerable<LeaderboardEntry> Ranked => _entries.OrderByDescending(entry => entry.Score).Select((entry, i) => new LeaderboardEntry(entry.Name, i + 1, entry.Score, entry.Details));

        public void GetOwnEntry(Action<LeaderboardEntry?> received) => shop.Answer(() => received(Ranked.FirstOrDefault(entry => entry.UserName == OWN_NAME)));

        public void GetEntries(int firstRank, int lastRank, Action<IReadOnlyList<LeaderboardEntry>> received) =>
            shop.Answer(() => received([.. Ranked.Where(entry => entry.Rank >= firstRank && entry.Rank <= lastRank)]));

        /// <summary>
        /// A new score replaces the old one even when it is lower. The list changes at once and
        /// only the answer is late, so the entry is there even if no answer comes.
        /// </summary>
        public void Upload(int score, int[] details, Action<int> stored)
        {
            _entries.RemoveAll(entry => entry.Name == OWN_NAME);
            _entries.Add((OWN_NAME, score, details));
            shop.Answer(() => stored(score));
        }
    }
}
