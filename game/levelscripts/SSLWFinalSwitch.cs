namespace Drossen;

/// <summary>The last switch of the game. Holding it for ten seconds ends the run, once the system has power.</summary>
public sealed class SSLWFinalSwitch : BaseSwitch
{
    public const int TOT_COUNTDOWN_SECONDS = 10;

    private float _floatCounter;
    private int _intCounter;

    /// <summary>Called with the seconds that are left.</summary>
    public readonly GameEvent<int> OnCounter = new();
    /// <summary>The player has let go too early.</summary>
    public readonly GameEvent OnCounterReset = new();

    private static bool IsPowered => Level9.SslwPower >= Level9.ENOUGH_POWER;

    protected override void OnCreate()
    {
        base.OnCreate();
        _hint = GameData.Locale.useSSLWFinalSwitchMessage;
        EventManager.OnInGameOverviewHidden.Add(StopInteracting);       // the key may have been released meanwhile
    }

    protected override void InteractingBehaviour(Vector3 interactionPoint)
    {
        if (!IsPowered)
        {
            SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "Misc/beep-error");
            FloatingNotification.Say(GameData.Locale.sslwNotPoweredMessage, PlayerMain.Instance.Object);
        }
        StayLit();
    }

    protected override void OnFrame()
    {
        if (Interacting && IsPowered)
            Count();
    }

    private void Count()
    {
        _floatCounter += Time.Delta;
        int count = TOT_COUNTDOWN_SECONDS - (int)_floatCounter;
        if (count == _intCounter)
            return;
        _intCounter = count;
        OnCounter.Dispatch(count);
        if (count > 0)
            return;
        Interacting = false;
        Disabled = true;
        EventManager.OnSSLWCountdownEnd.Dispatch();
    }

    protected override void StopInteractingBehaviour()
    {
        (_floatCounter, _intCounter) = (0, 0);
        if (IsPowered)
            OnCounterReset.Dispatch();
        if (!Disabled)
            SetAsUnused();
    }
}
