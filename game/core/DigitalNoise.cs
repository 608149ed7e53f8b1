namespace Drossen;

/// <summary>Breaks a picture up for a moment, as if another channel came in.</summary>
internal static class DigitalNoise
{
    private const float DURATION = 0.35f;

    internal static IEnumerator<Wait> Flash(ScreenEffects effects, Action? then = null)
    {
        effects.DigitalNoise.Enabled = true;
        yield return Wait.RealSeconds(DURATION);
        effects.DigitalNoise.Enabled = false;
        then?.Invoke();
    }
}
