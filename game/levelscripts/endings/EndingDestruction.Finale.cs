/*
 * Plays the end of the broadcast once the tour of the camera points is over. LoseSignal starts
 * everything at once: shaking, sinking hill, flash, false readings and the change to the epilogue.
 * These routines do not wait for one another, so their durations have to fit together.
 */
namespace Drossen;

/// <summary>The ground shakes, the picture breaks up, there is light, and then nothing is received any more.</summary>
public sealed partial class EndingDestruction
{
    private const float FLASH_DURATION = 0.35f, AFTERGLOW_DURATION = 3.6f, LOAD_EPILOGUE_DELAY = 11, SHAKE_GROWTH = 0.24f, MOST_NOISE = 0.5f;

    internal Image _flash = null!, _blackScreen = null!;
    /// <summary>What is left of the flash when it dies down.</summary>
    internal Color _afterglow;
    internal ScreenEffect _digitalNoise = null!;
    /// <summary>What becomes of it can be seen.</summary>
    internal SinkingHill _hill = null!;

    private void LoseSignal()
    {
        Run(Shake(1, 10));
        SfxManager.Instance.PlayOneShot(_audioSource, "UI/ending-destruction-shake");
        _hill.Sink();
        Run(ShowFlash());
        // Both routines write to labels that Malfunction fills too. If they went on, true and
        // false values would alternate.
        Stop(_data);
        Stop(_recording);
        Run(Change.Every(INTERVAL, Malfunction));
        Run(LoadEpilogue());
    }

    private IEnumerator<Wait> Shake(float force, float duration)
    {
        float size = 0;
        return Change.Over(duration, _ =>
        {
            // Grows by 0.24 a second, so a force of 1 is reached after a little over 4 seconds and
            // held from there.
            size = MathF.Min(size + SHAKE_GROWTH * Time.Delta, force);
            _shakeOffset = new(Side() * size, 0, Side() * size);
        });

        // A draw of 0 gives -1 and a draw of 1 gives 1, so the view jumps between corners and
        // never rests in the middle.
        static int Side() => Rng.Range(0, 2) * 2 - 1;
    }

    /// <summary>
    /// The noise starts at 2 seconds, the explosion sounds at 5 and the flash begins at 7. It is
    /// full at 7.35 and has died down at 10.95, just before the screen goes black at 11.
    /// </summary>
    private IEnumerator<Wait> ShowFlash()
    {
        var start = _flash.Color;
        yield return Wait.Seconds(2);
        _digitalNoise.Enabled = true;
        yield return Wait.For(Change.Over(1, t => _digitalNoise.Strength = MOST_NOISE * t));
        yield return Wait.Seconds(2);
        SfxManager.Instance.PlayOneShot(_audioSource, "UI/ending-destruction-explosion");
        yield return Wait.Seconds(2);
        var full = start with { A = 1 };
        yield return Wait.For(Change.Over(FLASH_DURATION, t => _flash.Color = Easing.ColorEaseOutExpo(start, full, t)));
        Run(Change.Over(AFTERGLOW_DURATION, t => _flash.Color = Color.Lerp(full, _afterglow, t)));      // nobody likes to look into a white screen for long
    }

    private IEnumerator<Wait> LoadEpilogue()
    {
        yield return Wait.Seconds(LOAD_EPILOGUE_DELAY);
        var ui = GlobalAudioSources.Instance.Ui;
        ui.Stop();
        _audioSource.Stop();
        SfxManager.Instance.PlayOneShot(ui, "UI/in-game-overview-show", 0.5f);
        _blackScreen.Enabled = true;
        yield return Wait.Seconds(FLASH_DURATION);
        Scenes.Load("EpilogueScreen");
    }
}
