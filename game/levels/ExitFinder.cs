namespace Drossen;

/// Goes with the player and points to the exit, along the line that leads there from where he was when it opened.
public sealed class ExitFinder : Component
{
    /// So many pieces of the line he looks ahead: past the next corner, not through the wall.
    private const int AHEAD = 4;

    internal Color _color;
    private Transform _player = null!;
    private SceneObject? _exit, _line;

    protected override void OnCreate()
    {
        _player = PlayerMain.Instance.Transform;
        _exit = Scenes.Find("Exit");
    }

    protected override void OnStart()
    {
        if (!IsAlive(_exit) || Templates.Create<PowerLine>("Objects/Props/PowerLine") is not { } line)
            return;
        _line = line.Object;
        (line._model, line._from, line._color) = ("WayOutLinePiece", _player.Position, _color);
        line.Transform.Position = _exit.Transform.Position;
    }

    protected override void OnFrame()
    {
        Transform.Position = _player.Position;
        if (IsAlive(_exit))
            Transform.LookAt(NextPlace(_exit) with { Y = Transform.Position.Y });
    }

    private Vector3 NextPlace(SceneObject exit)
    {
        int nearest = -1;
        float least = float.MaxValue;
        var pieces = _line?.Children ?? [];
        for (int i = 0; i < pieces.Count; i++)
            if (Vector3.DistanceSquared(pieces[i].Transform.Position, _player.Position) is var distance && distance < least)
                (nearest, least) = (i, distance);
        return nearest >= 0 && nearest + AHEAD < pieces.Count ? pieces[nearest + AHEAD].Transform.Position : exit.Transform.Position;
    }
}
