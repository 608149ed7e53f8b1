namespace Drossen;

/// <summary>Blood that goes on running, slower and slower.</summary>
public sealed class SpreadingPool : Component
{
    private const float SMALLEST = 3, LARGEST = 14, DURATION = 12;

    internal Decal _pool = null!;

    protected override void OnEnable() => Run(Change.Over(DURATION, t => _pool.Size = new(Easing.EaseOutSine(SMALLEST, LARGEST, t))));
}
