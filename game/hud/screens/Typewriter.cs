namespace Drossen;

/// <summary>Types a text with irregular clicks and a blinking cursor. Lines never move while it grows; all of it runs on real time.</summary>
public sealed class Typewriter(Component owner, Label label, AudioSource voice, float volume = 1, float speed = Typewriter.SPEED)
{
    /// <summary>Characters in a second.</summary>
    public const float SPEED = 75;
    private const float BLINK_CURSOR_INTERVAL = 0.3f;

    private Routine? _typeCharacters, _blinkCursor;

    public bool IsDone => label.Shown >= label.Text.Length;

    public void Type(string text)
    {
        label.Text = text;
        label.Shown = 0;
        Resume();
    }

    /// <summary>Goes on where it was broken off.</summary>
    public void Resume()
    {
        owner.Stop(_typeCharacters);
        _typeCharacters = owner.Run(TypeCharacters());
        owner.Stop(_blinkCursor);
        _blinkCursor = owner.Run(BlinkCursor());
    }

    public void Finish()
    {
        owner.Stop(_typeCharacters);
        label.Shown = label.Text.Length;
    }

    private IEnumerator<Wait> TypeCharacters()
    {
        for (float typed = label.Shown; !IsDone; typed += Time.RealDelta * speed)
        {
            for (int next = Math.Min((int)typed, label.Text.Length); label.Shown < next;)
            {
                if (++label.Shown % Rng.Range(3, 6) == 0)
                    SfxManager.Instance.PlayOneShot(voice, "keyboard-typing", volume);
                if (label.Text[label.Shown - 1] == '[')
                    label.Shown = Math.Max(label.Shown, label.Text.IndexOf(']', label.Shown) + 1);      // a key appears whole
            }
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> BlinkCursor()
    {
        while (true)
        {
            label.Cursor = !label.Cursor;
            yield return Wait.RealSeconds(BLINK_CURSOR_INTERVAL);
        }
    }
}
