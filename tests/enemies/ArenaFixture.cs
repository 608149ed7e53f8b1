using Drossen.Content;
using Drossen.Workbench;

namespace Drossen.Tests;

/// <summary>A volunteer in a room of his own, for those who hunt him.</summary>
public abstract class ArenaFixture : GameFixture
{
    private protected readonly Arena _arena;
    private protected readonly List<SceneObject> _killed = [];

    protected ArenaFixture()
    {
        Contents.Register();
        _arena = new("OldRevolver");
        EventManager.OnEnemyKilled.Add(_killed.Add);
        Run(0.5f);
        Rng.Seed(1);        // however much the level's data has drawn
        GameData.DamageDealtMultiplier = 1;
    }

    private protected static void Run(float seconds)
    {
        for (; seconds > 0.001f; seconds -= 1 / 60f)
            Loop.Frame(1 / 60f);
    }

    /// <summary>Beside the volunteer, awake and seen.</summary>
    private protected AbstractEnemy Add(string kind, float distance = 12)
    {
        _arena.Add(kind, 1, isNear: true, isAwake: true);
        var enemy = _arena.Enemies[^1];
        enemy.Transform.Position = _arena.Player.Transform.Position - new Vector3(distance, 0, 0);
        Run(0.05f);
        return enemy;
    }

    private protected static void RunUntil(Func<bool> isSo, float longest = 10)
    {
        for (; !isSo(); longest -= 1 / 60f)
        {
            Assert.True(longest > 0, "It never came.");
            Run(1 / 60f);
        }
    }
}
