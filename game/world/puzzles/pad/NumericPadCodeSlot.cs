/*
 * Keeps one digit in the text of its label, which is the only place where it is stored.
 * NumericPadView fills, empties and reads it, and focuses one slot at a time to make it blink.
 */
namespace Drossen;

/// <summary>One digit of the code. The one that is next blinks, or the dash below it.</summary>
public sealed class NumericPadCodeSlot : Component
{
    private const float BLINK_DELAY = 0.5f;

    internal Label _label = null!;
    internal Element _dash = null!;
    private Routine? _blink;

    public void Empty() => _label.Text = "";
    public void Fill(string data) => _label.Text = data;
    public string GetData() => _label.Text;

    public void Focus()
    {
        // Ends an earlier blink first; otherwise two routines would toggle the same label against
        // each other.
        Unfocus();
        _blink = Run(Blink());
    }

    public void Unfocus()
    {
        Stop(_blink);
        _label.Enabled = _dash.Enabled = true;
    }

    private IEnumerator<Wait> Blink()
    {
        while (true)
        {
            yield return Wait.RealSeconds(BLINK_DELAY);
            _label.Enabled = !_label.Enabled;
            // With a digit in the slot the dash stays and the digit blinks. In an empty slot the
            // dash blinks along with the label, as there is nothing else to see.
            _dash.Enabled = _label.Enabled || _label.Text != "";
        }
    }
}
