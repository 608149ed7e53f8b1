namespace Drossen;

/// <summary>Is there in some runs only.</summary>
public sealed class RandomlyEnabled : Component
{
    internal float _enabledRatio = 0.5f;

    protected override void OnStart() => Object.Active = Rng.Value <= _enabledRatio;
}
