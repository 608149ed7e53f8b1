namespace Drossen;

/// <summary>How drones hover round the volunteer.</summary>
internal static class DroneFlight
{
    private const float ROTATION_RADIUS = 3, FLOATING_RADIUS = 1, HEIGHT_FROM_GROUND = 3;

    /// <param name="yaw">Of the way from the volunteer to the drone.</param>
    internal static void Hover(Transform drone, Transform volunteer, float yaw) =>
        drone.Position = volunteer.Position + Angle.Direction(yaw) * ROTATION_RADIUS + Vector3.UnitY * (HEIGHT_FROM_GROUND + MathF.Sin((float)(Time.Now % MathF.Tau)) * FLOATING_RADIUS);

    /// <summary>How far a drone circles in this frame, in degrees: once round the player takes about six seconds.</summary>
    internal static float Turn => Time.Delta * 180 / MathF.PI;
}
