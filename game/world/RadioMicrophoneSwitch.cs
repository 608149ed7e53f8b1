namespace Drossen;

/// No hand can use it. It listens for three seconds to a radio that somebody holds near it, whatever that sings.
public sealed class RadioMicrophoneSwitch : BaseSwitch
{
    private const float LISTEN_RADIO_INTERVAL = 1;
    private const int OPEN_COUNTDOWN_DURATION = 3;

    private int _openCountdownCounter;

    protected override void OnCreate()
    {
        base.OnCreate();
        _hint = GameData.locale.radioMicrophoneSwitchMessage;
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
            bool heard = playerClose && PlayerMain.Instance.gadget is AbstractPortableRadio;
            _openCountdownCounter = heard ? _openCountdownCounter + 1 : 0;
        }
        CustomInteractiveBehaviour();
    }

    protected override void InteractingBehaviour(Vector3 interactionPoint) { }

    internal void CustomInteractiveBehaviour() => base.InteractingBehaviour(default);
}
