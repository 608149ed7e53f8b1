/*
 * Gives the row its six texts in label order; the § mark is added before trimming, so it counts
 * towards the name's length.
 */
namespace Drossen;

public sealed class HighScoresItem : BoardRow
{
    public void Init(HighScoresEntryVO data, bool highlight, bool clearBackground) => Show(
        [$"{data.Index}", Trim((data.IronManCompleted == 1 ? "§ " : "") + data.Username), $"{data.Score}", $"{data.Kills}", $"{data.Deaths}", $"{data.RoundsFired}"],
        highlight, clearBackground);
}
