namespace Drossen;

/// What every level and room is played with. Each comes to be on its first use.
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
