namespace Drossen;

/// <summary>A line of a storefront's board.</summary>
public abstract class BoardRow : Component
{
    public const int HEIGHT = 18;
    private const int MAX_NAME_CHARS = 18;
    private const float BAND_ALPHA = 0.1f;
    private static readonly Color HIGHLIGHTED_TEXT_COLOR = new(0.06f, 0.06f, 0.06f);

    internal Image _highlightBackground = null!;
    /// <summary>From the left.</summary>
    internal Label[] _labels = [];

    /// <param name="highlight">It is the player's own.</param>
    /// <param name="clearBackground">Every other row lies on a faint band.</param>
    protected void Show(IReadOnlyList<string> texts, bool highlight, bool clearBackground)
    {
        for (int i = 0; i < _labels.Length; i++)
        {
            _labels[i].Text = texts[i];
            if (highlight)
                _labels[i].Color = HIGHLIGHTED_TEXT_COLOR;
        }
        if (highlight)
            _highlightBackground.Color = Color.White;
        else if (!clearBackground)
            _highlightBackground.Color = _highlightBackground.Color with { A = BAND_ALPHA };
    }

    protected static string Trim(string content, int maxChars = MAX_NAME_CHARS) => content.Length > maxChars ? content[..(maxChars - 3)] + "..." : content;
}
