/*
 * Types the closing message of the prologue through TypedScreen, with the keys alone, while the
 * title is hidden. Once the last page is confirmed, Leave loads no scene: it hides the parent of
 * the text, types the title in its place and shows the menu.
 */
namespace Drossen;

/// <summary>The end of the prologue edition: a letter, then the title over three ways out.</summary>
public sealed class EndPrologueScreen : TypedScreen
{
    internal Label _title = null!;
    internal EndPrologueScreenMenu _buttons = null!;

    protected override bool ReadsMouse => false;
    protected override GameEvent<int, int> PageShown => EventManager.OnEndPrologueScreenUpdate;
    protected override string Content => Controls.NameConfirm(GameData.Locale.endPrologueMessage);

    protected override void OnCreate()
    {
        base.OnCreate();
        _title.Enabled = false;
    }

    protected override void TellAppearance() => EventManager.OnEndPrologueScreenAppear.Dispatch();

    protected override void Leave()
    {
        _text.Object.Parent!.Active = false;
        _title.Enabled = true;
        new Typewriter(this, _title, _audioSource).Type(GameData.Locale.title);
        _buttons.Show();
    }
}
