/*
 * Rebuilds one row per objective at each level start and leaves a daily challenge without rows.
 * Creating and placing are separate steps: OnLevelStart fills _rows, and OnInGameOverviewShown
 * stacks them by their heights whenever the pause screen opens.
 */
namespace Drossen;

/// <summary>The level's objectives, read on the pause screen.</summary>
public sealed class GameUIObjectivesIndicator : Component
{
    private const float OFFSET_Y = 4;

    internal Label _heading = null!;
    internal SceneObject _objectives = null!;
    private readonly List<GameUIObjective> _rows = [];

    protected override void OnCreate()
    {
        EventManager.OnLevelStart.Add(OnLevelStart);
        EventManager.OnInGameOverviewShown.Add(OnInGameOverviewShown);
    }

    private void OnLevelStart()
    {
        // The old rows go before the daily challenge is checked, so that none are left over from
        // the last level.
        foreach (var row in _rows)
            row.Object.Destroy();
        _rows.Clear();
        if (GameData.PlayingDailyChallenge)
            return;
        foreach (var objective in GameData.LevelData.Objectives)
        {
            var row = Templates.Create<GameUIObjective>("UI/GameUIObjective")!;     // created outside the inactive pause screen, so that it subscribes to its events
            row.Init(objective);
            row.Object.SetParent(_objectives, keepWorld: false);
            _rows.Add(row);
        }
    }

    private void OnInGameOverviewShown()
    {
        if (GameData.CurrentOverview is not PauseScreen)
            return;
        _heading.Enabled = _rows.Count > 0;
        float y = 0;
        foreach (var row in _rows)
        {
            row.Label.Position = new(0, y);
            // Downward is negative: rows 20 and 30 high put the ones after them at -24 and -58.
            y -= row.GetHeight() + OFFSET_Y;
        }
    }
}
