/*
 * Runs a text through TypedPages and calls Leave once its last page is confirmed. OnCreate builds
 * the pages, so subclasses that override it must call the base before OnStart begins the typing.
 * GameData.InBetweenLevels is true from OnCreate until the screen is destroyed.
 */
namespace Drossen;

/// <summary>A terminal that types a long text before the game goes on.</summary>
public abstract class TypedScreen : Component
{
    internal Label _text = null!;
    internal AudioSource _audioSource = null!;
    private TypedPages _pages = null!;
    protected bool _confirmed;

    protected virtual int MaxLinesPerPage => 15;
    protected virtual bool ReadsMouse => true;
    protected virtual GameEvent<int, int> PageShown => EventManager.OnStoryUpdate;
    protected abstract string Content { get; }

    protected override void OnCreate()
    {
        GameData.InBetweenLevels = true;
        SfxManager.Instance.Play(_audioSource, "computer-startup", volume: 0.3f);
        _pages = new(this, _text, MaxLinesPerPage, _audioSource, PageShown);
        MonitorOverlay.Instance.HideBlackScreen();
    }

    protected override void OnStart()
    {
        TellAppearance();
        // Passed as a function, since TypedPages asks for the text again when the player changes
        // the device.
        _pages.Begin(() => Content);
    }

    protected virtual void TellAppearance() => EventManager.OnStoryScreenAppear.Dispatch();

    protected override void OnFrame()
    {
        // After the confirmation no page is read any more, so Leave runs only once.
        if (_confirmed || !_pages.Read(ReadsMouse))
            return;
        _confirmed = true;
        Leave();
    }

    protected abstract void Leave();

    protected override void OnDestroy() => GameData.InBetweenLevels = false;
}
