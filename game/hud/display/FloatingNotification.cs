namespace Drossen;

/// A short text that rises beside its owner and vanishes.
public sealed class FloatingNotification : Component
{
    private const float
        MOVE_DURATION = 0.5f, Y_OFFSET = 50, CRITICAL_Y_OFFSET = 100, OBJECTIVE_NOTIFICATION_STAY_DURATION = 3, BIGGER_LABEL_SIZE = 20,
        READING_DURATION = 1.5f,
        SPREAD = 5, RISE = 24, SWAY = 12;       // around the owner, in the world; then on the canvas

    internal Label _label = null!;
    internal Color _color, _criticalColor, _objectiveColor;

    protected override void OnStart()
    {
        if (GameData.IS_STEAM_DECK)
            _label.FontSize = BIGGER_LABEL_SIZE;
    }

    /// A whole sentence, which stays until it is read.
    internal static void Say(string sentence, SceneObject owner) => EventManager.OnCustomDurationFloatingNotificationRequest.Dispatch(sentence, owner, READING_DURATION);

    /// <param name="customDuration">Seconds that it stays after its rise; 0 for the usual time.</param>
    public void Init(string content, SceneObject owner, bool levelObjective, bool critical, float customDuration)
    {
        StopAll();
        _label.Text = content.ToUpperInvariant();
        _label.Color = levelObjective ? _objectiveColor : critical ? _criticalColor : _color;
        _label.Follow(owner.Transform.Position + Rng.InSphere * SPREAD, up: critical ? CRITICAL_Y_OFFSET : Y_OFFSET);
        if (levelObjective)
            SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.generic, "UI/objective-complete", 0.5f);
        Run(Rise(customDuration > 0 ? customDuration : levelObjective ? OBJECTIVE_NOTIFICATION_STAY_DURATION : 0));
    }

    internal bool Says(string content) => _label.Text == content.ToUpperInvariant();

    private IEnumerator<Wait> Rise(float stay)
    {
        var start = _label.Position;
        var end = start + new Vector2(Rng.Range(-SWAY, SWAY), RISE);
        for (float t = 0; t < 1; t += Time.Delta / MOVE_DURATION)
        {
            _label.Position = new(Easing.EaseOutExpo(start.X, end.X, t), Easing.EaseOutExpo(start.Y, end.Y, t));
            yield return Wait.Frame;
        }
        if (stay > 0)
            yield return Wait.Seconds(stay);
        FloatingNotificationsPool.Instance.AddToPool(this);
    }
}
