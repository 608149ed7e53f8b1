using System.Text.RegularExpressions;

namespace Drossen;

/// Letters in the world that name the player's own keys: `{Run}: [Run]` is the word for running in his language, and the key that runs.
public sealed partial class TutorialText : Component
{
    private const float CHECK_LAST_ACTIVE_CONTROLLER_FREQUENCE = 0.5f;
    private const string WILD_CARD = "[BUTTON]";

    internal WorldText _label = null!;
    internal string _joystickButton = "", _keyboardButton = "";
    private string _message = "";
    private Controller? _named;

    protected override void OnCreate()
    {
        _message = _label.Text;
        EventManager.OnInGameOverviewHidden.Add(UpdateMessage);     // the keys may be others now
        Run(CheckController());
    }

    private IEnumerator<Wait> CheckController()
    {
        while (true)
        {
            if (_named != Input.LastController)
                UpdateMessage();
            yield return Wait.RealSeconds(CHECK_LAST_ACTIVE_CONTROLLER_FREQUENCE);
        }
    }

    private void UpdateMessage()
    {
        _named = Input.LastController;
        string message = _message.Replace(WILD_CARD, Input.LastController == Controller.Gamepad ? _joystickButton : _keyboardButton);
        message = ActionName().Replace(message, action => GameData.locale.Text("controls_" + action.Groups[1].Value));
        _label.Text = message.Contains('[') ? Controls.NameKeys(message).Replace("[", "").Replace("]", "").ToUpperInvariant() : message;
    }

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex ActionName();
}
