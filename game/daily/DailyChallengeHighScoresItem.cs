namespace Drossen;

public sealed class DailyChallengeHighScoresItem : BoardRow
{
    public void Init(DailyChallengeHighScoresEntryVO data, bool highlight, bool clearBackground) =>
        Show([$"{data.index}", Trim(data.username), $"{data.score}"], highlight, clearBackground);
}
