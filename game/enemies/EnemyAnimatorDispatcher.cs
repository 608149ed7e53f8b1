namespace Drossen;

/// Tells an enemy what its clips do: they call these methods by name.
public sealed class EnemyAnimatorDispatcher : Component
{
    public readonly GameEvent OnStep = new(), OnBossIntroComplete = new();

    private void Step() => OnStep.Dispatch();
    private void BossIntroComplete() => OnBossIntroComplete.Dispatch();
}
