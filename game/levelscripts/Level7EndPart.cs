/*
 * Counts kills while the current level part is the one that this component's object is named
 * after. Each update of the part's name sets the count back to 0 and decides whether kills count
 * from then on.
 */
namespace Drossen;

/// <summary>Grants an achievement for killing ten enemies during one stay in the last wagon.</summary>
public sealed class Level7EndPart : Component
{
    private const int ENEMIES_COUNT_GOAL = 10;

    private int _achEnemiesCounter;
    private bool _canCount;

    protected override void OnCreate()
    {
        EventManager.OnCurrentLevelPartNameUpdated.Add(OnCurrentLevelPartNameUpdated);
        EventManager.OnEnemyKilled.Add(OnEnemyKilled);
    }

    private void OnCurrentLevelPartNameUpdated() => (_achEnemiesCounter, _canCount) = (0, GameData.CurrentLevelPartName == Object.Name);

    private void OnEnemyKilled(SceneObject enemy)
    {
        // Outside the wagon the && leaves the counter untouched. The equality holds at the tenth
        // kill only; an eleventh does nothing.
        if (_canCount && ++_achEnemiesCounter == ENEMIES_COUNT_GOAL)
            SteamAchievementsManager.Instance.UnlockAchievement(SteamAchievementsManager.Ach_Train);
    }
}
