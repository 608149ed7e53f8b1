namespace Drossen;

/// <summary>Measures how long the player has met no enemy, and allows a surprise attack (`when quiet` in the maps) after a while.</summary>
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
            if (collider.Object.GetAbove<AbstractEnemy>() is { Dead: false })
                _alone = 0;
    }

    /// <summary>Whether enemies at this distance may come now; nearer ones may come earlier. After that no others may for `PEACE` seconds.</summary>
    public bool Calls(float distance)
    {
        if (_peace.IsRunning || _alone < QUIET + distance / PACE)
            return false;
        _alone = 0;
        _peace.Start(PEACE);
        return true;
    }
}
