/*
 * Adds an event for the scraping blade to the inherited blow events.
 */
namespace Drossen;

public sealed class ScissorsAnimationHelper : CloseRangeEnemyAnimationHelper
{
    public readonly GameEvent OnBackBladeScraping = new();

    private void BackBladeScraping() => OnBackBladeScraping.Dispatch();
}
