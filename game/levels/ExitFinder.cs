/*
 * Keeps the arrow at the player's position and turns it towards a place some pieces further along
 * a line laid between player and exit. The line is laid once in OnStart; OnFrame looks for the
 * piece nearest to the player, and without pieces points straight at the exit.
 */
namespace Drossen;

/// <summary>An arrow beside the player that points along the way to the exit.</summary>
public sealed class ExitFinder : Component
{
    /// <summary>It points this many pieces of the way ahead: past the next corner, not through walls.</summary>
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
        // Aiming at the arrow's own height keeps it level.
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
        // This counts on pieces in order from player to exit. Of 20 pieces, nearest 10 gives piece
        // 14; nearest 16 would give 20, past the end, so the exit itself is taken.
        return nearest >= 0 && nearest + AHEAD < pieces.Count ? pieces[nearest + AHEAD].Transform.Position : exit.Transform.Position;
    }
}
