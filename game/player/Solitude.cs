namespace Drossen;

/// How long the volunteer has met nobody, and who may come after him then.
public sealed class Solitude : Component
{
    private const float REACH = 42, LOOK_INTERVAL = 0.5f, QUIET = 8, PACE = 14, PEACE = 90;

    private readonly List<Collider> _near = [];

    private float _alone;
    private Countdown _peace;

    protected override void OnStart() => Run(Change.Every(LOOK_INTERVAL, Look));

    private void Look()
    {
        _alone += LOOK_INTERVAL;
        Physics.OverlapSphere(Transform.Position, REACH, Layers.Mask("Enemies"), _near);
        foreach (var collider in _near)
            if (collider.Object.GetAbove<AbstractEnemy>() is { dead: false })
                _alone = 0;
    }

    /// From so far away, the nearest first. Then he has peace for a while: once is a fright, in every room it is a chore.
    public bool Calls(float distance)
    {
        if (_peace.IsRunning || _alone < QUIET + distance / PACE)
            return false;
        _alone = 0;
        _peace.Start(PEACE);
        return true;
    }
}
