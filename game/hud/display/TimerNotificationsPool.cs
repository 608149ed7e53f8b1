/*
 * Keeps countdowns for reuse, all made from the one template named here.
 */
namespace Drossen;

public sealed class TimerNotificationsPool : SingleKindPool<TimerNotification>
{
    private static TimerNotificationsPool? _instance;

    public static TimerNotificationsPool Instance => Single.Of(ref _instance);

    protected override string Template => "UI/TimerNotification";
}
