namespace Drossen;

/// How long the volunteer has met nobody.
public sealed class Solitude : Component
{
    private const float REACH = 42, LOOK_INTERVAL = 0.5f;

    private readonly List<Collider> _near = [];

    public float Seconds { get; private set; }

    protected override void OnStart() => Run(Change.Every(LOOK_INTERVAL, Look));

    private void Look()
    {
        Seconds += LOOK_INTERVAL;
        Physics.OverlapSphere(Transform.Position, REACH, Layers.Mask("Enemies"), _near);
        foreach (var collider in _near)
            if (collider.Object.GetAbove<AbstractEnemy>() is { dead: false })
                Seconds = 0;
    }

    /// Somebody is on his way.
    public void End() => Seconds = 0;
}
