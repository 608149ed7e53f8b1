/*
 * Shows the credits and the licence texts in one scrollable area. Show writes both labels and fits
 * the scroll bar to the text, then OnFrame moves the bar by wheel or held keys until Back returns
 * to the main menu.
 */
namespace Drossen;

/// <summary>Who made it, and whose work it stands on.</summary>
public sealed class Credits : MenuView
{
    private const float ARROWS_SPEED = 0.6f, WHEEL_STEP = 0.03f;

    internal ScrollArea _scrollable = null!;
    internal Element _scrolltrack = null!, _ruler = null!;
    /// <summary>Who made it; below it what the licences want to be said.</summary>
    internal Label _names = null!, _text = null!;
    private ScrollBar _bar = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        _bar = new(_scrollable, _scrolltrack, _ruler);
        // Set on creation only, so that opening the view again does not reset the offset.
        _bar.ScrollTo(1);
    }

    /// <summary>Opens at the place where it was left.</summary>
    public override void Show()
    {
        Object.Active = true;
        var texts = GameData.Locale;
        _names.Text = $"{texts.creditsCodeGraphicsStoryLabel}: NUVO\n{texts.creditsThanksLabel}";
        _text.Text = string.Join("\n\n", Licenses());
        // Comes after the text is set, since the height is measured from it.
        _bar.Fit(_text.PreferredSize.Y);
    }

    private static IEnumerable<string> Licenses()
    {
        string folder = Path.Combine(Resources.Root, "LICENSES");
        // Sorted by path, as the file system promises no order; a missing folder gives an empty
        // text.
        return Directory.Exists(folder) ? Directory.GetFiles(folder).Order().Select(File.ReadAllText) : [];
    }

    protected override void OnFrame()
    {
        float wheel = Input.Axis("NavigateWithMouseWheel");
        // A turned wheel wins over the keys and moves a fixed 0.03 a frame, however far it turned.
        // Held keys move 0.6 a second, so a frame of 0.05 seconds gives 0.03.
        float step = wheel != 0 ? MathF.Sign(wheel) * WHEEL_STEP : MenuKeys.HeldVertical * ARROWS_SPEED * Time.RealDelta;
        if (step != 0)
            _bar.ScrollTo(_bar.Offset + step);
        if (Input.Pressed("Back"))
            Back();
    }

    public override void Back()
    {
        base.Back();
        StartScreen.Instance.ChangeView(StartScreen.View.MAIN_MENU);
    }
}
