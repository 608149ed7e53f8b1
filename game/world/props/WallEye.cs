/*
 * Turns an eyeball toward the player while its trigger counts as visible and the player stands
 * within 35 degrees of straight ahead.
 */
namespace Drossen;

/// <summary>Follows the player as far as it can turn.</summary>
public sealed class WallEye : Component
{
    private const float MAX_LOOK_ROTATION_ANGLE = 35;

    internal SceneObject _eyeballContainer = null!;
    internal VisibleInvisibleTrigger _visibleInvisibleTrigger = null!;
    private bool _canLookAtPlayer;

    protected override void OnStart()
    {
        _visibleInvisibleTrigger.OnCustomBecameVisible.Add(() => _canLookAtPlayer = true);
        _visibleInvisibleTrigger.OnCustomBecameInvisible.Add(() => _canLookAtPlayer = false);
    }

    protected override void OnFrame()
    {
        if (!_canLookAtPlayer || PlayerMain.Current is not { } player)
            return;
        var direction = Misc.Direction(Transform.Position, player.Transform.Position);
        // A cosine grows as the angle shrinks, so the dot product must reach cos 35°, about 0.82.
        // Beyond that the eyeball keeps its last rotation.
        if (Vector3.Dot(direction, Transform.Forward) >= MathF.Cos(MAX_LOOK_ROTATION_ANGLE * MathF.PI / 180))
            _eyeballContainer.Transform.Rotation = Angle.Look(direction);
    }
}
