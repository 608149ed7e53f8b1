namespace Drossen;

/// <summary>A chunk of flesh, in one of two shapes.</summary>
public sealed class Gib : LooseBit
{
    internal SceneObject _gib0 = null!, _gib1 = null!;

    protected override (float Min, float Max) Force => (80, 105);
    protected override float FixedHeightFromGround => 2;

    protected override void OnEnable()
    {
        base.OnEnable();
        _gib0.Active = Rng.Chance(0.5f);
        _gib1.Active = !_gib0.Active;
    }
}
