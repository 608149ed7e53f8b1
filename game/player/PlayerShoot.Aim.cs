/*
 * Turns the pointer or the stick into a heading, an aiming direction and a place to aim at. The
 * last controller used decides which of AimWithMouse and AimWithStick runs in a frame. DrawLine
 * needs their results, and OnLateFrame puts the blast ring at the end of the line that DrawLine
 * has left.
 */
namespace Drossen;

/// <summary>Where the pointer or the stick points, and the line that shows it.</summary>
public sealed partial class PlayerShoot
{
    private const float SIGHT_SPEED = 3, SIGHT_RADIUS = 2.5f, SIGHT_JOYSTICK_MULTIPLIER = 15, RING_HEIGHT = 0.15f;
    private static readonly Vector3 LINE_RENDERERS_HEIGHT_CORRECTION = new(0, 0.25f, 0);

    private Vector3 _sightPosition, _joystickCoords;

    private static bool UsesGamepad => Input.LastController == Controller.Gamepad;
    private bool StickRests => _joystickCoords == Vector3.Zero;

    /// <summary>The place under the pointer at the height at which shots fly, so that they hit what the pointer covers.</summary>
    private Vector3 AimingPlace => Transform.Position with { Y = GameData.PROJECTILES_HEIGHT_FROM_GROUND };

    private void AimWithMouse()
    {
        var place = AimingPlace;
        // Without a pointed place the last heading, direction and sight stay as they are.
        if (Controls.PointedPlace(place.Y) is not { } pointed)
            return;
        _sightPosition = pointed;
        AimingDirection = Misc.Direction(place, pointed);
        Heading = Angle.Of(AimingDirection);
        LeanTo(Controls.PointerFromMiddle * SIGHT_RADIUS);
    }

    private void AimWithStick()
    {
        var stick = new Vector3(Input.Axis("JoystickLookHorizontal"), 0, Input.Axis("JoystickLookVertical"));
        _joystickCoords = Controls.OnGround(stick);
        Heading = StickRests ? Transform.Yaw : Angle.Of(_joystickCoords);       // what he throws flies where he looks
        _sightPosition = AimingPlace + _joystickCoords * SIGHT_JOYSTICK_MULTIPLIER;
        AimingDirection = Misc.Normalize(_joystickCoords);
        // The lean grows with the stick up to 2.5: a tilt of 0.1 gives 1.5, and from 1/6 on it is
        // full.
        LeanTo(Misc.Normalize(stick) * Math.Min(stick.Length() * SIGHT_JOYSTICK_MULTIPLIER, SIGHT_RADIUS));
    }

    /// <summary>
    /// Closes a part of the gap in each frame, 5% at 60 frames per second. The clamp prevents
    /// overshooting after a long frame.
    /// </summary>
    private void LeanTo(Vector3 pan) => SightIncrement = Vector3.Lerp(SightIncrement, pan, Math.Clamp(Time.Delta * SIGHT_SPEED, 0, 1));

    private void DrawLine(Gun weapon)
    {
        var from = _weaponContainer.Transform.Position with { Y = GameData.PROJECTILES_HEIGHT_FROM_GROUND };
        var to = _foreseen.End(_playerMain, _sightPosition);
        // Pushed into a wall, the weapon may be beyond it.
        _line.Enabled = !(weapon.HideShootingLine && weapon.TriggerPulled) && Vector3.Dot(to - from, AimingDirection) > 0;
        if (!_line.Enabled)
            return;
        _line.Points.Clear();
        _line.Points.Add(from + LINE_RENDERERS_HEIGHT_CORRECTION);
        // The end has to be the last point, since OnLateFrame reads it from there.
        _line.Points.Add(to + LINE_RENDERERS_HEIGHT_CORRECTION);
    }

    protected override void OnLateFrame()
    {
        float radius = _line.Enabled && PrimaryWeapon != null ? PrimaryWeapon.BlastRadius : 0;
        // The radius is above 0 only while the line is on, and DrawLine fills the points whenever
        // it turns the line on, so there is a last point to read below.
        if (!(_blastRing.Active = radius > 0))
            return;
        _blastRing.Transform.LocalScale = new(radius);
        _blastRing.Transform.Position = _line.Points[^1] with { Y = RING_HEIGHT };
    }
}
