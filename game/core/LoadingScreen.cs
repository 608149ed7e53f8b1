/*
 * Reveals the label's text one character at a time while a second routine blinks the cursor. The
 * text is hidden in OnCreate and both routines begin in OnStart; they wait in real time, so a
 * paused game doesn't hold them up.
 */
namespace Drossen;

/// Types a text while something is loaded.
public sealed class LoadingScreen : Component
{
    private const float BLINK_CURSOR_INTERVAL = 0.3f;
    private const int TYPING_SPEED = 10;

    internal Label _text = null!;
    internal AudioSource _audioSource = null!;

    protected override void OnCreate()
    {
        _text.Shown = 0;
        MonitorOverlay.Instance.HideBlackScreen();
    }

    protected override void OnStart()
    {
        Run(TypeCharacters());
        Run(BlinkCursor());
    }

    public void LoadStartScreen() => Scenes.Load("StartScreen");

    private IEnumerator<Wait> TypeCharacters()
    {
        while (_text.Shown < _text.Text.Length)
        {
            _text.Shown++;
            // The divisor is drawn anew from 3 to 5, which makes the clicks irregular: the 12th
            // character sounds for 3 and 4 but not for 5, the 7th never.
            if (_text.Shown % Rng.Range(3, 6) == 0)
                SfxManager.Instance.PlayOneShot(_audioSource, "keyboard-typing");
            yield return Wait.RealSeconds(1f / TYPING_SPEED);
        }
    }

    private IEnumerator<Wait> BlinkCursor()
    {
        while (true)
        {
            _text.Cursor = !_text.Cursor;
            yield return Wait.RealSeconds(BLINK_CURSOR_INTERVAL);
        }
    }
}
