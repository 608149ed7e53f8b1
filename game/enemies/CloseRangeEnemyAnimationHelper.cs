namespace Drossen;

/// The same for a blow: it lands at the climax.
public class CloseRangeEnemyAnimationHelper : Component
{
    /// How much those who stand near feel it.
    internal float _shakeForce;

    public readonly GameEvent OnAttackClimax = new(), OnAttackEnd = new();

    private void AttackClimax()
    {
        OnAttackClimax.Dispatch();
        if (_shakeForce > 0)
            EventManager.On3DShakeRequest.Dispatch(Object, _shakeForce, 1);
    }

    private void AttackEnd() => OnAttackEnd.Dispatch();
    private void MeleeAttackClimax() => AttackClimax();
    private void MeleeAttackEnd() => AttackEnd();
}
