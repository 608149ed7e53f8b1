/*
 * Holds the camera at a fixed height above the volunteer and lets it sway a little around him.
 * Widen lists three changes of the field of view, which ChangeFov carries out independently of the
 * sway.
 */
namespace Drossen;

/// <summary>Above the volunteer to the end, as in all that went before.</summary>
public sealed partial class EndingReboot
{
    private const float
        CAMERA_HEIGHT = 50, SIN_COS_OFFSET_RADIUS_X = 0.4f, SIN_COS_OFFSET_RADIUS_Y = 0.6f, SIN_COS_OFFSET_SPEED = 0.7f, MOST_HASTE = 0.25f;

    internal SceneObject _cameraObject = null!;
    internal Camera _camera = null!;
    private float _sinCosOffsetAngleX, _sinCosOffsetAngleY;
    private Vector3 _sinCosOffset;

    protected override void OnLateFrame()
    {
        // Uses the sway reckoned in the frame before, so the very first frame is exactly above
        // him.
        _cameraObject.Transform.Position = _playerObject.Transform.Position with { Y = CAMERA_HEIGHT } + _sinCosOffset;
        _sinCosOffset = new(MathF.Cos(_sinCosOffsetAngleX) * SIN_COS_OFFSET_RADIUS_X, 0, MathF.Sin(_sinCosOffsetAngleY) * SIN_COS_OFFSET_RADIUS_Y);
        // Each angle draws its own speed between 0.7 and 0.95, so the two fall out of step and the
        // path does not repeat.
        _sinCosOffsetAngleX += (SIN_COS_OFFSET_SPEED + Rng.Range(0, MOST_HASTE)) * Time.Delta;
        _sinCosOffsetAngleY += (SIN_COS_OFFSET_SPEED + Rng.Range(0, MOST_HASTE)) * Time.Delta;
    }

    /// <summary>It opens on the way up, and closes in on what is left.</summary>
    private void Widen()
    {
        At(0, () => ChangeFov(75, 19));
        At(20, () => ChangeFov(65, 8));
        At(40.1f, () => ChangeFov(50, 14));
    }

    private void ChangeFov(float target, float duration)
    {
        // Each change goes on from the present angle. Two at once would both write the field of
        // view, so one must end before the next begins.
        float start = _camera.FieldOfView;
        Run(Change.Over(duration, t => _camera.FieldOfView = Easing.EaseInOutSine(start, target, t)));
    }
}
