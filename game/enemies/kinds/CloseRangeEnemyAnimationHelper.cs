namespace Drossen;

/// The same for a blow: it lands at the climax. What clips call must not be private, or heirs are deaf to it.
public class CloseRangeEnemyAnimationHelper : Component
{
    /// How much those who stand near feel it.
    internal float _shakeForce;

    public readonly GameEvent OnAttackClimax = new(), OnAttackEnd = new();

    internal void AttackClimax()
    {
        OnAttackClimax.Dispatch();
        if (_shakeForce > 0)
            EventManager.On3DShakeRequest.Dispatch(Object, _shakeForce, 1);
    }

    internal void AttackEnd() => OnAttackEnd.Dispatch();
    internal void MeleeAttackClimax() => AttackClimax();
    internal void MeleeAttackEnd() => AttackEnd();
}
