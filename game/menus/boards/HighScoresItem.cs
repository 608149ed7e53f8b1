namespace Drossen;

public sealed class HighScoresItem : BoardRow
{
    public void Init(HighScoresEntryVO data, bool highlight, bool clearBackground) => Show(
        [$"{data.index}", Trim((data.ironManCompleted == 1 ? "§ " : "") + data.username), $"{data.score}", $"{data.kills}", $"{data.deaths}", $"{data.roundsFired}"],
        highlight, clearBackground);
}
