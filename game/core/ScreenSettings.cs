namespace Drossen;

/// Applies the player's settings to the effects of the camera or canvas on the same object.
public sealed class ScreenSettings : Component
{
    /// Texts and the map stay sharp.
    internal bool _pixelates;
    private ScreenEffects _effects = null!;

    protected override void OnCreate()
    {
        _effects = Get<ScreenEffects>()!;
        EventManager.OnPixelationAmountOptionChange.Add(Pixelate);
        EventManager.OnScanlinesOptionChange.Add(ShowScanlines);
        EventManager.OnUIEffectsOptionChange.Add(ShowLens);
        Pixelate();
        ShowScanlines();
        ShowLens();
    }

    /// 0 is off, and keeps the last number of blocks.
    private void Pixelate()
    {
        _effects.Pixelation.Enabled = _pixelates && GameData.pixelationAmount != 0;
        if (GameData.pixelationAmount != 0)
            _effects.Pixelation.Strength = GameData.pixelationAmount;
    }

    private void ShowScanlines() => _effects.ScanLines.Enabled = GameData.scanlines == 1;

    private void ShowLens()
    {
        bool on = GameData.uiEffects == 1;
        _effects.LensCurve.Enabled = _effects.ColourFringe.Enabled = _effects.Bloom.Enabled = on;
        _effects.OldTape.Strength = on ? 1 : 0;
    }
}
