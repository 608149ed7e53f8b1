/*
 * Moves a machine along a straight line and hurts whoever its head overlaps on the way. StartMove
 * launches the Move routine, which lets Drill run beside the motion and stops it on arrival.
 * Threatens answers from the same pose and from _isMoving, so a machine that stands still
 * threatens no place.
 */
namespace Drossen;

/// <summary>Drives straight ahead, through whatever stands there, and drills whoever does, friend or foe.</summary>
public sealed class MovingDrillingMachine : Component, IHazard
{
    private const float MOVE_DURATION = 5.5f, SHAKE = 0.5f, BITE_INTERVAL = 0.25f, AHEAD = 14;
    private const int DAMAGE = 60;
    /// <summary>The head, as far as it reaches before the machine.</summary>
    private static readonly Vector3 HEAD = new(0, 3, 7.2f), HALF_HEAD = new(2.8f, 3, 1.6f);

    internal float _range = 40;
    private bool _isMoving;

    public void StartMove() => Run(Move());

    private IEnumerator<Wait> Move()
    {
        // The end is fixed here from the facing at the start: turning the machine later does not
        // bend its way.
        Vector3 start = Transform.Position, end = start + Transform.Forward * _range;
        // The shaking outlasts the drive: 5.5 * 1.25 = 6.875 seconds.
        EventManager.OnShakeRequest.Dispatch(SHAKE, MOVE_DURATION * 1.25f);
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "Environment/drilling-machine-moving", 2);
        _isMoving = true;
        var drilling = Run(Change.Every(BITE_INTERVAL, Drill));
        yield return Wait.For(Change.Over(MOVE_DURATION, t => Transform.Position = Vector3.Lerp(start, end, t)));
        // The bites repeat without an end of their own, so they would go on round the parked
        // machine.
        Stop(drilling);
        _isMoving = false;
        yield return Wait.Physics;
        Navigation.Settle(Object);
    }

    private void Drill()
    {
        // The box turns with the machine and reaches from 5.6 to 8.8 units ahead (7.2 ± 1.6).
        // Whoever stays in it takes 60 again at each bite.
        foreach (var victim in Victims.In(Transform.ToWorld(HEAD), HALF_HEAD, Transform.Rotation))
        {
            victim.Take(new(DAMAGE, Transform.Position, IsForced: true, CountsForAccuracy: true, Cause: GameData.Locale.deathByMachine));
            SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "Environment/saw-cuts");
        }
    }

    public bool Threatens(Vector3 place)
    {
        // The conjugate undoes the machine's rotation, so Z is the distance ahead and X the
        // distance to the side. A place counts up to 4.3 to either side (2.8 + 1.5) and less than
        // 14 ahead; its height plays no part.
        var way = Vector3.Transform(place - Transform.Position, Quaternion.Conjugate(Transform.Rotation));
        return _isMoving && Math.Abs(way.X) < HALF_HEAD.X + 1.5f && way.Z > 0 && way.Z < AHEAD;
    }
}
