/*
 * Builds the two boards, the high scores and the daily challenge, from one generic method. A table
 * of columns describes each board's rows; the headings, the rows from the templates and the
 * player's own line are all laid out from it, so they stay in line. AddHighScores and AddDaily
 * place a board in a view and return it inactive, with an empty container for its rows. Whoever
 * receives it has to fill it and switch it on.
 */
namespace Drossen.Content;

/// <summary>Boards of the storefront: names and figures in rows, and below them the player's own line.</summary>
internal static class Boards
{
    /// <summary>
    /// Height of one line at the top of a board. The high scores keep two, for title and headings;
    /// the daily board has no headings and keeps one.
    /// </summary>
    private const float HEAD = 28;

    /// <summary>Where a text begins, or ends where it is a figure.</summary>
    private readonly record struct Column(float Place, Vector2 Corner, string Heading = "");

    /// <summary>
    /// Full widths of a row. The last column of each table must end within its own: 770 of 780, and
    /// 252 of 260.
    /// </summary>
    internal const float WIDTH = 780, DAILY_WIDTH = 260;

    /// <summary>
    /// The order here is the order of a row's labels, so whatever fills them by index depends on
    /// it. A column without a heading gets none: the first of the high scores, and all of the daily
    /// ones.
    /// </summary>
    private static readonly Column[]
        _highScores =
        [
            new(44, Corner.Right), new(60, Corner.Left, "leaderboardUsername"), new(370, Corner.Right, "leaderboardScore"),
            new(490, Corner.Right, "leaderboardKills"), new(610, Corner.Right, "leaderboardDeaths"), new(770, Corner.Right, "leaderboardRoundsFired"),
        ],
        _daily = [new(32, Corner.Right), new(42, Corner.Left), new(DAILY_WIDTH - 8, Corner.Right)];

    internal static HighScoresBoard AddHighScores(SceneObject view, float top)
    {
        var board = Add<HighScoresBoard, HighScoresEntryVO, HighScoresItem>(view, Corner.TopLeft, Terminal.LEFT, top, WIDTH, 2 * HEAD, HighScoresRow);
        foreach (var column in _highScores)
            if (column.Heading != "")
                Place(Terminal.Static(board.Object, column.Heading, Corner.TopLeft, 0, 0), column, -HEAD - 4);
        return board;
    }

    internal static DailyChallengeBoard AddDaily(SceneObject view, Vector2 corner, float x, float top) =>
        Add<DailyChallengeBoard, DailyChallengeHighScoresEntryVO, DailyChallengeHighScoresItem>(view, corner, x, top, DAILY_WIDTH, HEAD, DailyRow);

    /// <summary>
    /// Head is the space kept above the rows. The row type and addRow must belong together: the
    /// player's line is made by addRow and then looked up as TRow, which finds nothing if another
    /// kind was added.
    /// </summary>
    private static TBoard Add<TBoard, TEntry, TRow>(SceneObject view, Vector2 corner, float x, float y, float width, float head, Action<SceneObject> addRow)
        where TBoard : Leaderboard<TEntry, TRow>, new() where TEntry : class where TRow : BoardRow
    {
        var o = Terminal.Place(view, "Board", corner, x, y, width, 0).Object;
        // The board is switched off before its component is added, and nothing here switches it
        // on.
        o.Active = false;
        var board = o.Add<TBoard>();
        board._title = Terminal.Text(o, "Title", "", Corner.TopLeft, 0, 0, Hue.Amber);
        board._loading = Terminal.Static(o, "leaderboardLoading", Corner.TopLeft, 0, -head, Hue.Soft);
        board._itemsContainer = Terminal.Place(o, "Rows", Corner.TopLeft, 0, -head).Object;
        var line = o.AddChild("Player");
        // The player's line is made by the same method as the rows of the list, so its columns
        // stand exactly below theirs.
        addRow(line);
        board._playerLine = line.Get<TRow>()!;
        return board;
    }

    [Template("UI/HighScoresItem")]
    private static void HighScoresRow(SceneObject o) => Fill(o, o.Add<HighScoresItem>(), WIDTH, _highScores);

    [Template("UI/DailyChallengeHighScoresItem")]
    private static void DailyRow(SceneObject o) => Fill(o, o.Add<DailyChallengeHighScoresItem>(), DAILY_WIDTH, _daily);

    /// <summary>
    /// The ground is white with no opacity, so it is unseen until the row gives it some. It is made
    /// before the labels, which lie on it.
    /// </summary>
    private static void Fill(SceneObject o, BoardRow row, float width, Column[] columns)
    {
        var ground = o.Add<Image>();
        ground.Hang(Corner.TopLeft);
        (ground.Size, ground.Color, row._highlightBackground) = (new(width, BoardRow.HEIGHT), Color.White with { A = 0 }, ground);
        row._labels = [.. columns.Select(column => Place(Terminal.Text(o, "Text", "", Corner.TopLeft, 0, 0, Hue.Paper), column, 0))];
    }

    /// <summary>
    /// Pivot and alignment take the column's side but always the top, so that Place is the left
    /// edge of a text or the right edge of a figure. A score with Place 370 ends there however many
    /// digits it has.
    /// </summary>
    private static Label Place(Label label, Column column, float y)
    {
        (label.Pivot, label.Align) = (column.Corner with { Y = 1 }, column.Corner with { Y = 1 });
        label.Position = new(column.Place, y);
        return label;
    }
}
