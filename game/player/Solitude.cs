namespace Drossen;

/// How long the volunteer has met nobody, and who may come after him then.
public sealed class Solitude : Component
{
    private const float REACH = 42, LOOK_INTERVAL = 0.5f, QUIET = 8, PACE = 14, PEACE = 50, TOGETHER = 2.5f, FARTHEST = 110;

    private readonly List<Collider> _near = [];

    private float _alone;
    private double _peaceUntil, _joinedUntil;

    protected override void OnStart() => Run(Change.Every(LOOK_INTERVAL, Look));

    private void Look()
    {
        _alone += LOOK_INTERVAL;
        Physics.OverlapSphere(Transform.Position, REACH, Layers.Mask("Enemies"), _near);
        foreach (var collider in _near)
            if (collider.Object.GetAbove<AbstractEnemy>() is { dead: false })
                _alone = 0;
    }

    /// From so far away, the nearest first. A second room joins in: one fight is a fright, one straggler after the other is a chore. Then he has peace for a while.
    public bool Calls(float distance)
    {
        if (Time.Now < _joinedUntil && distance < FARTHEST)
        {
            _joinedUntil = 0;
            return true;
        }
        if (Time.Now < _peaceUntil || _alone < QUIET + distance / PACE)
            return false;
        _alone = 0;
        (_peaceUntil, _joinedUntil) = (Time.Now + PEACE, Time.Now + TOGETHER);
        return true;
    }
}
