/*
 * Writes a number into a label and keeps it in _shown, where the next count starts. Set writes at
 * once, CountTo runs a routine on the owner; both stop the running count first, so that two counts
 * never compete for the label.
 */
namespace Drossen;

/// <summary>A number that counts up or down to its new value.</summary>
public sealed class CountingLabel(Component owner, Label label, float duration)
{
    private int _shown;
    private Routine? _count;

    public string Prefix { get; init; } = "";
    public string Suffix { get; init; } = "";
    public bool InRealTime { get; init; }

    public void Set(int value)
    {
        owner.Stop(_count);
        Write(value);
    }

    public void CountTo(int value)
    {
        owner.Stop(_count);
        _count = owner.Run(Count(value));
    }

    private IEnumerator<Wait> Count(int end)
    {
        int start = _shown;
        // The cast cuts the fraction off: from 10 to 20, t = 0.55 shows 15.
        return Change.Over(duration, t => Show((int)(start + (end - start) * t)), InRealTime);
    }

    /// <summary>Seldom a new one in each frame.</summary>
    private void Show(int value)
    {
        if (value != _shown)
            Write(value);
    }

    private void Write(int value)
    {
        _shown = value;
        label.Text = $"{Prefix}{value}{Suffix}";
    }
}
