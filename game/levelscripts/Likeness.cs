namespace Drossen;

/// <summary>A figure that copies the player's movements with a little delay: a mirror image, or a small figure on a model of the room.</summary>
public sealed class Likeness : Component
{
    private const float WALKING_SPEED = 2;

    /// <summary>How far it moves for each unit that the player moves.</summary>
    internal float _share = 1;
    /// <summary>Moves as a mirror image does.</summary>
    internal bool _isMirrored;
    /// <summary>How fast it catches up with the player, and how far it follows him.</summary>
    internal float _haste = 7, _reach = 60;
    private Vector3 _start;

    protected override void OnStart() => _start = Transform.LocalPosition;

    protected override void OnFrame()
    {
        var room = Object.Root.Transform;
        if (PlayerMain.Current is not { } player || room.ToLocal(player.Transform.Position) - _start is var way && way.Length() > _reach)
            return;
        var step = (_start + Turned(way) * _share - Transform.LocalPosition) with { Y = 0 } * MathF.Min(1, Time.Delta * _haste);
        Transform.LocalPosition += step;
        Transform.LocalAngles = new(0, Angle.Of(Turned(room.DirectionToLocal(player.Animator.Transform.Forward))), 0);
        Object.Get<Animator>()?.Set("walking", step.Length() > WALKING_SPEED * Time.Delta);
    }

    private Vector3 Turned(Vector3 way) => _isMirrored ? way with { Z = -way.Z } : way;
}
