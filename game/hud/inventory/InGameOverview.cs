namespace Drossen;

/// Opens and closes a full-screen view: other sounds fall silent, the picture breaks up for a moment, and the display learns of it. All of it runs on real time.
public abstract class InGameOverview : Component, IInGameOverview
{
    internal ScreenEffects _effects = null!;
    private Routine? _noise;

    public virtual bool preventClose => false;
    /// Until the noise of the closing is over.
    public bool shown { get; private set; }

    /// While the picture is still breaking up.
    protected bool IsOpening => _noise is { HasEnded: false };

    /// What is pressed now is meant for the game.
    protected bool IsClosing { get; private set; }

    /// For the line of keys.
    public virtual KeysHint.ACTIONS[] Hints => [];

    protected virtual bool MutesOthers => true;
    protected virtual AudioSource Voice => GlobalAudioSources.Instance.ui;

    protected override void OnCreate()
    {
        Object.Name = GetType().Name;
        Object.Keep();
        Object.Active = false;
        EventManager.OnLeavingGame.Add(OnLeavingGame);
        EventManager.OnLevelComplete.Add(Close);        // opened in the last frame, it would keep the next scene still and black
    }

    /// Views that need to be told what to show have a `Show` of their own, which calls `Open`.
    public virtual void Show() => Open();

    /// What lies under the pointer, while the mouse is in use.
    protected T? Pointed<T>() where T : Component => Input.LastController == Controller.Mouse ? Get<Canvas>()!.Topmost(Input.Mouse)?.GetAbove<T>() : null;

    /// The view is filled before anybody hears of it.
    protected void Open()
    {
        GameData.currentOverview = this;
        if (MutesOthers && !shown)
            Misc.MuteExistingAudioClips();
        shown = true;
        IsClosing = false;
        Object.Active = true;
        OnOpen();
        EventManager.OnInGameOverviewShown.Dispatch();
        FlashNoise();
    }

    protected virtual void OnOpen() { }

    /// Once more while it closes: the noise starts anew.
    public virtual void Hide()
    {
        if (!IsClosing)
            Input.Miss();
        IsClosing = true;
        FlashNoise(Close);
    }

    private void FlashNoise(Action? then = null)
    {
        Stop(_noise);
        SfxManager.Instance.PlayOneShot(Voice, "UI/in-game-overview-show", 0.5f);
        _noise = Run(DigitalNoise.Flash(_effects, then));
    }

    private void Close()
    {
        if (!shown)
            return;
        shown = false;
        OnClose();
        if (MutesOthers)
            Misc.UnmuteExistingAudioClips();
        Object.Active = false;
        OnClosed();
        EventManager.OnInGameOverviewHidden.Dispatch();
    }

    /// While it is still there.
    protected virtual void OnClose() { }

    /// For the events that tell the view's result.
    protected virtual void OnClosed() { }

    /// For views that end with the level: one that is open closes first, or the game would stand still.
    protected void End()
    {
        Close();
        Object.Destroy();
    }

    private void OnLeavingGame()
    {
        if (shown && MutesOthers)
            Misc.UnmuteExistingAudioClips();
        Object.Destroy();
    }
}
