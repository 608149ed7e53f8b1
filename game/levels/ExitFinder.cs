namespace Drossen;

/// Goes with the player and points to the exit, to which a line leads from where he was when it opened.
public sealed class ExitFinder : Component
{
    internal Color _color;
    private Transform _player = null!;
    private SceneObject? _exit;

    protected override void OnCreate()
    {
        _player = PlayerMain.Instance.Transform;
        _exit = Scenes.Find("Exit");
    }

    protected override void OnStart()
    {
        if (!IsAlive(_exit) || Templates.Create<PowerLine>("Objects/Props/PowerLine") is not { } line)
            return;
        (line._from, line._color) = (_player.Position, _color);
        line.Transform.Position = _exit.Transform.Position;
    }

    protected override void OnFrame()
    {
        Transform.Position = _player.Position;
        if (IsAlive(_exit))
            Transform.LookAt(_exit.Transform.Position);
    }
}
