namespace Drossen;

/// <summary>Beside an animator: says in each animated frame that its clip has gone on.</summary>
public sealed class EndingRebootAnimatorDispatcher : Component
{
    public event Action? OnCustomAnimatorMove;

    /// <summary>The way that the clip went, in the world, and its turn in degrees.</summary>
    internal Vector3 Moved { get; private set; }
    internal float Turned { get; private set; }

    protected override void OnCreate()
    {
        var animator = Get<Animator>()!;
        animator.OnRootMotion += moved =>
        {
            (Moved, Turned) = (moved, animator.Turned);
            OnCustomAnimatorMove?.Invoke();
        };
    }
}
