/*
 * Carries an actor by the motion of its clips. The dispatcher stores the step and the turn of a
 * frame and then raises its event, and the handler here adds both to the transform. The
 * subscription lasts from OnStart to OnDestroy, so the dispatcher doesn't go on calling an actor
 * that is gone.
 */
namespace Drossen;

/// <summary>An actor who goes where his clips carry him.</summary>
public class EndingRebootCharacter : Component
{
    internal Animator _animator = null!;
    internal EndingRebootAnimatorDispatcher _animatorDispatcher = null!;
    internal bool _soldierTurnMirrored;
    internal AudioSource _audioSource = null!;
    internal string _stepSfx = "";

    protected override void OnCreate() => _animator.Offer("turnMirrored", _soldierTurnMirrored);
    protected override void OnStart() => _animatorDispatcher.OnCustomAnimatorMove += OnCustomAnimatorMove;
    protected override void OnDestroy() => _animatorDispatcher.OnCustomAnimatorMove -= OnCustomAnimatorMove;

    /// <summary>Told by the clips.</summary>
    internal void Step()
    {
        // The step and the answer of the ground share one audio source.
        SfxManager.Instance.PlayOneShot(_audioSource, _stepSfx);
        Ground.Answer(_audioSource, Transform.Position);
    }

    /// <summary>Moves the actor with his clip while he walks.</summary>
    protected virtual void OnCustomAnimatorMove()
    {
        if (_animatorDispatcher.Moved != default)
            Transform.Position += _animatorDispatcher.Moved;
        if (_animatorDispatcher.Turned != 0)
            Transform.Turn(0, _animatorDispatcher.Turned, 0);
    }
}
