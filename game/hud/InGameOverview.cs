namespace Drossen;

/// <summary>Opens and closes a full-screen view: other sounds fall silent, the picture breaks up for a moment, and the display learns of it. All of it runs on real time.</summary>
public abstract class InGameOverview : Component, IInGameOverview
{
    internal ScreenEffects _effects = null!;
    private Routine? _noise;

    public virtual bool PreventClose => false;
    /// <summary>True until the closing effect is over.</summary>
    public bool Shown { get; private set; }

    /// <summary>The opening effect still runs.</summary>
    protected bool IsOpening => _noise is { HasEnded: false };

    /// <summary>The closing effect runs: keys already belong to the game.</summary>
    protected internal bool IsClosing { get; private set; }

    /// <summary>For the line of keys.</summary>
    public virtual KeysHint.HintedAction[] Hints => [];

    protected virtual bool MutesOthers => true;
    protected virtual AudioSource Voice => GlobalAudioSources.Instance.Ui;

    protected override void OnCreate()
    {
        Object.Name = GetType().Name;
        Object.Keep();
        Object.Active = false;
        EventManager.OnLeavingGame.Add(OnLeavingGame);
        EventManager.OnLevelComplete.Add(Close);        // opened in the last frame, it would keep the next scene still and black
    }

    /// <summary>Views that need to be told what to show have a `Show` of their own, which calls `Open`.</summary>
    public virtual void Show() => Open();

    /// <summary>What lies under the pointer, while the mouse is in use.</summary>
    protected T? Pointed<T>() where T : Component => Input.LastController == Controller.Mouse ? Get<Canvas>()!.Topmost(Input.Mouse)?.GetAbove<T>() : null;

    /// <summary>Fill the view before calling this.</summary>
    protected void Open()
    {
        GameData.CurrentOverview = this;
        if (MutesOthers && !Shown)
            MutedSounds.Mute();
        Shown = true;
        IsClosing = false;
        Object.Active = true;
        OnOpen();
        EventManager.OnInGameOverviewShown.Dispatch();
        FlashNoise();
    }

    protected virtual void OnOpen() { }

    /// <summary>Calling it again while it closes restarts the effect.</summary>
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
        if (!Shown)
            return;
        Shown = false;
        OnClose();
        if (MutesOthers)
            MutedSounds.Restore();
        Object.Active = false;
        OnClosed();
        EventManager.OnInGameOverviewHidden.Dispatch();
    }

    /// <summary>Called when it starts to close.</summary>
    protected virtual void OnClose() { }

    /// <summary>Called when it has closed: for events that tell its result.</summary>
    protected virtual void OnClosed() { }

    /// <summary>Destroys a view that ends with the level, and closes it first: otherwise the game would stay paused.</summary>
    protected void End()
    {
        Close();
        Object.Destroy();
    }

    private void OnLeavingGame()
    {
        if (Shown && MutesOthers)
            MutedSounds.Restore();
        Object.Destroy();
    }
}
