/*
 * Passes a call of SpecialAttackComplete on to the subscribers of its public event.
 */
namespace Drossen;

public sealed class ZuzeAnimatorHelper : CloseRangeEnemyAnimationHelper
{
    public readonly GameEvent OnSpecialAttackComplete = new();

    private void SpecialAttackComplete() => OnSpecialAttackComplete.Dispatch();
}
