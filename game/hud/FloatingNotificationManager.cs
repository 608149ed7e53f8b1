/*
 * Hands out the shared notification manager through Single.Of and a static field.
 */
namespace Drossen;

public sealed partial class FloatingNotificationManager : Component
{
    private static FloatingNotificationManager? _instance;

    public static FloatingNotificationManager Instance => Single.Of(ref _instance);
}
