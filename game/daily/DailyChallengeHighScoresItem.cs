/*
 * Turns a score entry into a row of rank, trimmed name and score.
 */
namespace Drossen;

public sealed class DailyChallengeHighScoresItem : BoardRow
{
    public void Init(DailyChallengeHighScoresEntryVO data, bool highlight, bool clearBackground) =>
        Show([$"{data.Index}", Trim(data.Username), $"{data.Score}"], highlight, clearBackground);
}
