namespace Drossen;

/// Beside the volunteer while a device raises the damage. Each ability has its own.
public sealed class DeviceActiveIcon : Component
{
    protected override void OnCreate()
    {
        EventManager.OnLevelComplete.Add(Hide);
        EventManager.OnGameOver.Add(Hide);
        Hide();
    }

    public void Show() => Object.Active = true;
    public void Hide() => Object.Active = false;
}
