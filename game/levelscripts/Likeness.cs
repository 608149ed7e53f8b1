namespace Drossen;

/// Does what the volunteer does: in small, on a model of the room, or behind a mirror. It is always a little late.
public sealed class Likeness : Component
{
    private const float WALKING_SPEED = 2;

    /// Of each of his steps.
    internal float _share = 1;
    /// Comes toward him from the far side of its place.
    internal bool _isMirrored;
    /// How soon it is where he is; and beyond this reach he has no likeness.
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
        Transform.LocalAngles = new(0, Angle.Of(Turned(room.DirectionToLocal(player.animator.Transform.Forward))), 0);
        Object.Get<Animator>()?.Set("walking", step.Length() > WALKING_SPEED * Time.Delta);
    }

    private Vector3 Turned(Vector3 way) => _isMirrored ? way with { Z = -way.Z } : way;
}
