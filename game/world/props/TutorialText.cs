using System.Text.RegularExpressions;

namespace Drossen;

/// <summary>Letters in the world that name the player's own keys: `{Run}: [Run]` is the word for running in his language, and the key that runs.</summary>
public sealed partial class TutorialText : Component
{
    private const float CHECK_LAST_ACTIVE_CONTROLLER_INTERVAL = 0.5f, READING_DISTANCE = 9, READING_DURATION = 5;
    private const string WILD_CARD = "[BUTTON]";

    /// <summary>Said by the display too, since the game was started.</summary>
    private static readonly HashSet<string> _taught = [];

    internal WorldText _label = null!;
    internal string _joystickButton = "", _keyboardButton = "";
    /// <summary>Where the display says more than the floor has room for.</summary>
    internal string _keyboardLesson = "";
    private string _message = "", _lesson = "";
    private bool? _isForGamepad;

    protected override void OnCreate()
    {
        _message = _label.Text;
        EventManager.OnInGameOverviewHidden.Add(UpdateMessage);     // the keys may be others now
        Run(CheckController());
        Run(Teach());
    }

    /// <summary>Also shows the text at the lower edge of the screen, once, for players who don't see it on the floor.</summary>
    private IEnumerator<Wait> Teach()
    {
        int player = Layers.Mask("Player");
        do
            yield return Wait.Seconds(CHECK_LAST_ACTIVE_CONTROLLER_INTERVAL);
        while (Physics.OverlapSphere(Transform.Position, READING_DISTANCE, player) == null || Input.LastController == Controller.None || GameUI.Instance._message.Active);
        if (!_lesson.Contains('[') || !_taught.Add(_message))
            yield break;
        GameUI.Instance._message.Text = _lesson;
        GameUI.Instance._message.Show();
        GameUI.Instance._message.Hide(READING_DURATION);
    }

    private IEnumerator<Wait> CheckController()
    {
        while (true)
        {
            if (_isForGamepad != Controls.IsByGamepad)
                UpdateMessage();
            yield return Wait.RealSeconds(CHECK_LAST_ACTIVE_CONTROLLER_INTERVAL);
        }
    }

    private void UpdateMessage()
    {
        bool isGamepad = Controls.IsByGamepad;
        _isForGamepad = isGamepad;
        string message = NameActions(_message.Replace(WILD_CARD, isGamepad ? _joystickButton : _keyboardButton));
        string lesson = isGamepad || _keyboardLesson == "" ? message : NameActions(_keyboardLesson);
        _lesson = Controls.NameKeys(lesson).Replace("\n", "   ").ToUpperInvariant();
        _label.Text = message.Contains('[') ? Controls.NameKeys(message).Replace("[", "").Replace("]", "").ToUpperInvariant() : message;
    }

    private static string NameActions(string text) => ActionName().Replace(text, action => GameData.Locale.Text("controls_" + action.Groups[1].Value));

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex ActionName();
}
