/*
 * Gives access to the one view that draws the level's offers.
 */
namespace Drossen;

public sealed partial class UpgradesView : Component
{
    private static UpgradesView? _instance;

    public static UpgradesView Instance => Single.Of(ref _instance);

    /// Draws this level's offers.
    public void Reset() { }
}
