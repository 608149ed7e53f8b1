/*
 * Shows the tutorial text page by page: Show clears the label and starts Read, which waits for the
 * end of the frame before the pages begin with the text from Write. OnFrame then drives the pages
 * until they are done or the player goes back.
 */
namespace Drossen;

/// <summary>What a volunteer should know, with the player's own keys.</summary>
public sealed class Tutorial : MenuView
{
    private const int MAX_LINES_PER_PAGE = 12;

    internal Label _text = null!;
    private TypedPages _pages = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        _pages = new(this, _text, MAX_LINES_PER_PAGE, GlobalAudioSources.Instance.Ui, EventManager.OnTutorialScreenUpdate);
    }

    public override void Show()
    {
        Object.Active = true;
        // The empty text also tells OnFrame that the pages have not begun.
        _text.Text = "";
        Run(Read());
    }

    /// <summary>The line of keys learns of the view first.</summary>
    private IEnumerator<Wait> Read()
    {
        yield return Wait.EndOfFrame;
        _pages.Begin(Write);
    }

    private static string Write()
    {
        bool isGamepad = Controls.IsByGamepad;
        var texts = GameData.Locale;
        // The inserts go in before NameKeys, so that key names within them are replaced too.
        return Controls.NameKeys(texts.tutorialText
            .Replace("{KEYBOARD_AIM}", isGamepad ? "" : texts.tutorialKeyboardAim)
            .Replace("{KEYBOARD_MELEE}", isGamepad ? "" : texts.tutorialKeyboardMelee)
            .Replace("{JOYSTICK_MELEE}", isGamepad ? texts.tutorialJoystickMelee : ""));
    }

    protected override void OnFrame()
    {
        // The pages are read only once there is text, but Back works from the first frame.
        if (_text.Text != "" && _pages.Read() || Input.Pressed("Back"))
            Back();
    }

    public override void Back()
    {
        base.Back();
        StartScreen.Instance.ChangeView(StartScreen.View.MAIN_MENU);
    }
}
