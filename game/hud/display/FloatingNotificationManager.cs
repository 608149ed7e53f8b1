/*
 * Turns requests sent through EventManager into floating texts, so that those who ask need to know
 * neither the pool nor the texts. Each handler gets a text, usually a free one from
 * FloatingNotificationsPool, and starts it with Init; the text gives itself back when its time is
 * over. Withdraw ends a text early, found by its words.
 */
namespace Drossen;

/// <summary>Shows the floating texts that others ask for.</summary>
public sealed class FloatingNotificationManager : Component
{
    private static FloatingNotificationManager? _instance;

    public static FloatingNotificationManager Instance => Single.Of(ref _instance);

    protected override void OnCreate()
    {
        Object.Keep();
        EventManager.OnFloatingNotificationRequest.Add(OnFloatingNotificationRequest);
        EventManager.OnCustomDurationFloatingNotificationRequest.Add(OnCustomDurationFloatingNotificationRequest);
        EventManager.OnCriticalFloatingNotificationRequest.Add(OnCriticalFloatingNotificationRequest);
        EventManager.OnLeavingGame.Add(Object.Destroy);
    }

    private void OnFloatingNotificationRequest(string content, SceneObject owner, bool levelObjective) => Show(content, owner, levelObjective: levelObjective);

    /// <summary>Said again, it takes its own place: four of them over one another can't be read.</summary>
    private void OnCustomDurationFloatingNotificationRequest(string content, SceneObject owner, float customDuration) =>
        (FloatingNotification.Find(content) ?? FloatingNotificationsPool.Instance.GetFromPool()).Init(content, owner, levelObjective: false, critical: false, customDuration);

    /// <summary>What was advised is done, or too late.</summary>
    internal static void Withdraw(string content) => FloatingNotification.Find(content)?.Vanish();

    /// <summary>
    /// DamageNumber asks for this once per number, at its first critical hit.
    /// </summary>
    private void OnCriticalFloatingNotificationRequest(SceneObject owner) => Show(GameData.Locale.critical, owner, critical: true);

    /// <summary>
    /// A duration of 0 leaves the time to Init: an objective stays 3 seconds after its rise, other
    /// texts vanish as soon as they have risen.
    /// </summary>
    private static void Show(string content, SceneObject owner, bool levelObjective = false, bool critical = false) =>
        FloatingNotificationsPool.Instance.GetFromPool().Init(content, owner, levelObjective, critical, customDuration: 0);
}
