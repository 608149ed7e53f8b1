/*
 * Lends out floating texts, which return here by themselves when they vanish, and creates more
 * when needed.
 */
namespace Drossen;

public sealed class FloatingNotificationsPool : SingleKindPool<FloatingNotification>
{
    private static FloatingNotificationsPool? _instance;

    public static FloatingNotificationsPool Instance => Single.Of(ref _instance);

    protected override string Template => "UI/FloatingNotification";
}
