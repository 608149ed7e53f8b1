namespace Drossen;

/// <summary>A switch that reacts when the player stands near it for three seconds with a radio playing. Using it equips a radio from his inventory.</summary>
public sealed class RadioMicrophoneSwitch : BaseSwitch
{
    private const float LISTEN_RADIO_INTERVAL = 1;
    private const int OPEN_COUNTDOWN_DURATION = 3;

    private int _openCountdownCounter;

    private static bool IsHeld => PlayerMain.Instance.Gadget is AbstractPortableRadio;

    public override void ShowHint()
    {
        _hint = !IsHeld && Inventory.Instance.Radio != null ? GameData.Locale.takeRadio : GameData.Locale.radioMicrophoneSwitchMessage;
        base.ShowHint();
    }

    protected override void OnStart()
    {
        base.OnStart();
        Run(ListenRadio());
    }

    private IEnumerator<Wait> ListenRadio()
    {
        while (_openCountdownCounter < OPEN_COUNTDOWN_DURATION)
        {
            yield return Wait.RealSeconds(LISTEN_RADIO_INTERVAL);
            bool heard = PlayerClose && IsHeld;
            _openCountdownCounter = heard ? _openCountdownCounter + 1 : 0;
        }
        FloatingNotification.Say(GameData.Locale.radioHeard, Object);
        CustomInteractiveBehaviour();
        Inventory.Instance.TakeNextGadget();        // the radio has done its work
    }

    protected override void InteractingBehaviour(Vector3 interactionPoint)
    {
        if (!IsHeld)
            Inventory.Instance.TakeRadio();
    }

    internal void CustomInteractiveBehaviour() => base.InteractingBehaviour(default);
}
