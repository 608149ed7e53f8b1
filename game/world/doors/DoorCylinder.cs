/*
 * Turns the bolt by 90 degrees and back, each with a sound; DoorWithCylinder waits for the
 * duration given here before its leaves part.
 */
namespace Drossen;

/// <summary>The bolt in the middle of a heavy door.</summary>
public sealed class DoorCylinder : Component
{
    public const float OPEN_CLOSE_DURATION = 0.25f;
    private static readonly Vector3 OPEN_CLOSE_ANGLE = new(0, 90, 0);

    internal AudioSource _audioSource = null!;
    private Routine? _turn;

    public void Open() => Turn(OPEN_CLOSE_ANGLE);
    public void Close() => Turn(Vector3.Zero);

    private void Turn(Vector3 angles)
    {
        SfxManager.Instance.PlayOneShot(_audioSource, "Environment/door-cylinder", 0.75f);
        // Two turns at once would both write the angles.
        Stop(_turn);
        _turn = Run(TurnTo(angles));
    }

    private IEnumerator<Wait> TurnTo(Vector3 end)
    {
        // Starting from the present angle lets a half-finished turn reverse without a jump.
        var start = Transform.LocalAngles;
        yield return Wait.For(Change.Over(OPEN_CLOSE_DURATION, t => Transform.LocalAngles = Easing.VectorEaseOutExpo(start, end, t)));
        Transform.LocalAngles = end;
    }
}
