/*
 * Ties the hittable box to the look: setting IsOpen switches the collider and the glow together,
 * and OnFrame eases the width toward the matching size. GoWhite widens and lights it without
 * touching the collider, until OnEnable resets both states.
 */
namespace Drossen;

/// <summary>The giant eye's weak point while the lids are open.</summary>
public sealed class GiantEyePupil : BodyPart
{
    private const float NARROW = 0.55f, WIDE = 2.6f, SPEED = 6;

    private float _width = NARROW;
    private bool _isBlind;

    internal bool IsOpen
    {
        get => _boxCollider.Enabled;
        set
        {
            _boxCollider.Enabled = value;
            Glow(value);
        }
    }

    /// <summary>Black, or glowing while the beam charges.</summary>
    private void Glow(bool isLit) => _meshRenderer.Materials = [SharedMaterials.CharacterMaterial, isLit ? null : SharedMaterials.BlackMaterial];

    protected override void OnEnable()
    {
        base.OnEnable();
        IsOpen = _isBlind = false;
    }

    protected override void OnFrame()
    {
        // At 60 frames a second this closes a tenth of the gap; the cap of 1 stops a long frame
        // from overshooting.
        _width += ((IsOpen || _isBlind ? WIDE : NARROW) - _width) * Math.Min(1, SPEED * Time.Delta);
        _meshRenderer.Transform.LocalScale = new(_width, 1, 1);
    }

    /// <summary>For the dead eye.</summary>
    internal void GoWhite()
    {
        _isBlind = true;
        Glow(true);
    }

    protected override void OnDeath(bool deathByMainEnemy) { }
}
