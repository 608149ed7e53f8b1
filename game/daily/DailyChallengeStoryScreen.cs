namespace Drossen;

/// <summary>Types a text before the room of the day. Nothing opens it; it runs when its scene is loaded by name.</summary>
public sealed class DailyChallengeStoryScreen : TypedScreen
{
    protected override string Content => "TEST DAILY CHALLENGE STORY";

    protected override void Leave() => MonitorOverlay.Instance.ShowBlackScreen(LoadRoom);

    private static void LoadRoom() => Scenes.Load(DailyChallengeData.RoomId);
}
