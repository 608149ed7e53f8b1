namespace Drossen;

/// Goes with the player and points to the exit.
public sealed class ExitFinder : Component
{
    private Transform _player = null!;
    private SceneObject? _exit;

    protected override void OnCreate()
    {
        _player = PlayerMain.Instance.Transform;
        _exit = Scenes.Find("Exit");
    }

    protected override void OnFrame()
    {
        Transform.Position = _player.Position;
        if (IsAlive(_exit))
            Transform.LookAt(_exit.Transform.Position);
    }
}
