namespace Drossen;

/// <summary>Lets the player's settings switch the effects that the camera or canvas on the same object has.</summary>
public sealed class ScreenSettings : Component
{
    private ScreenEffects _effects = null!;
    private ScreenEffect[] _own = [];

    protected override void OnCreate()
    {
        _effects = Get<ScreenEffects>()!;
        _own = [.. new[] { _effects.Pixelation, _effects.ScanLines, _effects.LensCurve, _effects.ColourFringe, _effects.Bloom }.Where(effect => effect.Enabled)];
        GameData.PixelationAmount.Changed.Add(Pixelate);
        GameData.Scanlines.Changed.Add(ShowScanlines);
        GameData.UiEffects.Changed.Add(ShowLens);
        Pixelate();
        ShowScanlines();
        ShowLens();
    }

    /// <summary>0 is off, and keeps the last number of blocks.</summary>
    private void Pixelate()
    {
        Switch(_effects.Pixelation, GameData.PixelationAmount != 0);
        if (GameData.PixelationAmount != 0)
            _effects.Pixelation.Strength = GameData.PixelationAmount;
    }

    private void ShowScanlines() => Switch(_effects.ScanLines, GameData.Scanlines == 1);

    private void ShowLens()
    {
        bool on = GameData.UiEffects == 1;
        Switch(_effects.LensCurve, on);
        Switch(_effects.ColourFringe, on);
        Switch(_effects.Bloom, on);
        _effects.OldTape.Strength = on ? 1 : 0;
    }

    private void Switch(ScreenEffect effect, bool on) => effect.Enabled = on && _own.Contains(effect);
}
