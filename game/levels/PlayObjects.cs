/*
 * Reads each Instance in turn only for its effect of bringing the object into being, and discards
 * the result.
 */
namespace Drossen;

/// <summary>Creates all shared objects before a level starts: player, cameras, display and views.</summary>
internal static class PlayObjects
{
    internal static void Bring()
    {
        _ = PauseScreen.Instance;
        _ = ItemPickUpView.Instance;
        _ = GameUI.Instance;
        _ = InGameMainCamera.Instance;
        _ = InGameUICamera.Instance;
        _ = InGameMapViewer.Instance;
        _ = Inventory.Instance;
        // Unlike the others it is also reset, on each call of Bring.
        UpgradesView.Instance.Reset();
        _ = LootViewer.Instance;
        _ = CustomCursor.Instance;
        _ = FloatingNotificationManager.Instance;
        _ = PPVGame.Instance;
        _ = PlayerMain.Instance;
        _ = PlayerStats.Instance;
        _ = RunClock.Instance;
    }
}
