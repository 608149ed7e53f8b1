namespace Drossen;

/// <summary>Shows the text of the field that the label beside it names, in the player's language.</summary>
public sealed class StaticLabelLocaleUpdater : Component
{
    private Label _text = null!;
    private string _localePropertyId = "";

    protected override void OnCreate()
    {
        _text = Get<Label>()!;
        _localePropertyId = _text.Text;
        EventManager.OnLanguageChange.Add(UpdateText);
    }

    protected override void OnEnable() => UpdateText();

    /// <summary>In French a text that code puts before a colon ends in the blank between them.</summary>
    private void UpdateText() => _text.Text = GameData.Locale.Text(_localePropertyId).TrimEnd();
}
