/*
 * Passes the call of ChargingStopComplete on to whoever listens to OnChargingStopComplete.
 */
namespace Drossen;

public sealed class ZombieBigDrossenAnimatorHelper : CloseRangeEnemyAnimationHelper
{
    public readonly GameEvent OnChargingStopComplete = new();

    private void ChargingStopComplete() => OnChargingStopComplete.Dispatch();
}
