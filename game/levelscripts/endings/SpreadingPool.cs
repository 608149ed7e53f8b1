namespace Drossen;

/// Blood that goes on running, slower and slower.
public sealed class SpreadingPool : Component
{
    private const float SMALLEST = 3, LARGEST = 14, DURATION = 12;

    internal Decal _pool = null!;

    protected override void OnEnable() => Run(Change.Over(DURATION, t => _pool.Size = new(Easing.EaseOutSine(SMALLEST, LARGEST, t))));
}
