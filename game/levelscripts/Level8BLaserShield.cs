/*
 * Moves the shield along a straight line between its first position and _end, with _percent as its
 * place from 0 to 1. A switch's call replaces the running routine with a fast move to that
 * switch's end. After each move the routine rests, frees both switches and starts a slow drift to
 * the opposite end, which repeats until the next call. Nothing moves before the first call.
 */
namespace Drossen;

/// <summary>A shield on a rail that stops the beam for a player who walks behind it. It moves to and fro slowly, and fast when a switch calls it.</summary>
public sealed class Level8BLaserShield : Component
{
    private const float BASE_CALL_DURATION = 8, DRIFT_DURATION = BASE_CALL_DURATION * 4, SLOWER = 1.75f, REST = 1;
    private static readonly (float From, float To)[] SLOWER_RANGES = [(0.25f, 0.3f), (0.6f, 0.65f)];

    internal Level8BLaserShieldSwitch _switch0 = null!, _switch1 = null!;
    internal SceneObject _shield = null!, _end = null!;
    internal AudioSource _audioSource = null!;
    private ParticleSystem _sparksFront = null!, _sparksBack = null!;
    private Vector3 _start;
    private float _percent;
    private Routine? _updateSplineFollowerRoutine;

    protected override void OnCreate()
    {
        _start = _shield.Transform.LocalPosition;
        _sparksFront = _shield.Child("SparksFront")!.Get<ParticleSystem>()!;
        _sparksBack = _shield.Child("SparksBack")!.Get<ParticleSystem>()!;
        _switch0.OnSwitchActivated.Add(Call);
        _switch1.OnSwitchActivated.Add(Call);
    }

    private void Call(float splinePerc)
    {
        _switch0.Pause();
        _switch1.Pause();
        // The time depends on the distance left: from 0.25 to 1 it is 8 * 0.75 = 6 seconds, before
        // any slowing.
        Move(splinePerc, BASE_CALL_DURATION * MathF.Abs(splinePerc - _percent));
    }

    private void Move(float percent, float duration)
    {
        // Two routines would both set the shield's position, so the old one has to end first.
        Stop(_updateSplineFollowerRoutine);
        _updateSplineFollowerRoutine = Run(UpdateSplineFollower(percent, duration));
    }

    private IEnumerator<Wait> UpdateSplineFollower(float percent, float duration)
    {
        SfxManager.Instance.Play(_audioSource, "Environment/laser-shield-moving", loop: true);
        _sparksFront.Play();
        _sparksBack.Play();
        // Place changes _percent in every frame, so the starting point is kept apart for the
        // interpolation.
        float start = _percent;
        // A call to the end where the shield already stands has duration 0. The loop is then
        // skipped, which also avoids a division by zero below.
        for (float t = duration > 0 ? 0 : 1; t < 1;)
        {
            bool isSlow = SLOWER_RANGES.Any(range => range.From <= _percent && _percent < range.To);
            Place(start + t * (percent - start));
            // In the slow ranges t grows 1.75 times slower. They cover a tenth of the rail, so a
            // full call takes about 8.6 seconds instead of 8.
            t += Time.Delta / (isSlow ? duration * SLOWER : duration);
            yield return Wait.Frame;
        }
        _sparksFront.Stop();
        _sparksBack.Stop();
        SfxManager.Instance.Stop(_audioSource);
        // The last step can carry t past 1 without being placed, so the exact end is set here.
        Place(percent);
        SfxManager.Instance.PlayOneShot(_audioSource, "Environment/laser-shield-stop");
        yield return Wait.Seconds(REST);
        _switch0.Unpause();
        _switch1.Unpause();
        // The field has to hold the new routine, or a later call couldn't stop the drift.
        _updateSplineFollowerRoutine = Run(UpdateSplineFollower(percent > 0 ? 0 : 1, DRIFT_DURATION));
    }

    private void Place(float percent)
    {
        _percent = percent;
        _shield.Transform.LocalPosition = Vector3.Lerp(_start, _end.Transform.LocalPosition, percent);
    }
}
