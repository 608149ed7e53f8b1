namespace Drossen;

/// <summary>Beside the volunteer while a device raises the damage. Each ability has its own.</summary>
public sealed class DeviceActiveIcon : Component
{
    private const float X_OFFSET = 25, Y_OFFSET = 25;

    internal Element _icon = null!;

    protected override void OnCreate()
    {
        EventManager.OnLevelComplete.Add(Hide);
        EventManager.OnGameOver.Add(Hide);
        Hide();
    }

    protected override void OnLateFrame()
    {
        if (PlayerMain.Current is { } player)
            _icon.Follow(player.Transform, X_OFFSET, Y_OFFSET);
    }

    public void Show() => Object.Active = true;
    public void Hide() => Object.Active = false;
}
