namespace Drossen;

/// Shows the floating texts that others ask for.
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

    private void OnCustomDurationFloatingNotificationRequest(string content, SceneObject owner, float customDuration) => Show(content, owner, customDuration: customDuration);

    private void OnCriticalFloatingNotificationRequest(SceneObject owner) => Show(GameData.locale.critical, owner, critical: true);

    private static void Show(string content, SceneObject owner, bool levelObjective = false, bool critical = false, float customDuration = 0) =>
        FloatingNotificationsPool.Instance.GetFromPool().Init(content, owner, levelObjective, critical, customDuration);
}
