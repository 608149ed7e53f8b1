namespace Drossen;

/// <summary>Lights the whole scene for a moment, now and then.</summary>
public sealed class Thunderstorm : Component
{
    internal Atmosphere _air = null!;
    internal float _minPause = 5, _maxPause = 14;
    private Color? _dark;

    /// <summary>The air belongs to the style of the level, which others may begin with.</summary>
    protected override void OnDisable() => _air.KeyColor = _dark ?? _air.KeyColor;

    protected override void OnStart()
    {
        _dark = _air.KeyColor;
        Run(Strike(_air.KeyColor));
    }

    private IEnumerator<Wait> Strike(Color dark)
    {
        while (true)
        {
            yield return Wait.Seconds(Rng.Range(_minPause, _maxPause));
            for (int flash = Rng.Range(2, 4); flash > 0; flash--)
            {
                for (float t = 1; t > 0; t -= Time.Delta / 0.22f)
                {
                    _air.KeyColor = Color.Lerp(dark, new(0.85f, 0.95f, 1.1f), t * t);
                    yield return Wait.Frame;
                }
                _air.KeyColor = dark;
                yield return Wait.Seconds(Rng.Range(0.03f, 0.12f));
            }
        }
    }
}
