namespace Drossen;

/// <summary>What the company tells a volunteer about the level ahead.</summary>
public sealed class StoryScreen : TypedScreen
{
    protected override string Content => GameData.LevelData.Story;

    protected override void Leave() => MonitorOverlay.Instance.ShowBlackScreen(() => Scenes.Load("PreLevelScreen"));
}
