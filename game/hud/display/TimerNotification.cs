namespace Drossen;

/// <summary>A countdown above its owner. Whoever took it from the pool gives it back.</summary>
public sealed class TimerNotification : Component
{
    private const float Y_OFFSET = 80, BIGGER_LABEL_SIZE = 20, STEP = 0.1f;

    internal Label _label = null!;
    private SceneObject? _owner;

    public GameEvent OnTimerComplete { get; } = new();

    protected override void OnCreate() => _label.Enabled = false;

    public void Init(float duration, SceneObject owner)
    {
        StopAll();
        _owner = owner;
        _label.Enabled = true;
        if (GameData.IsSteamDeck)
            _label.FontSize = BIGGER_LABEL_SIZE;
        Follow();
        Run(CountDown((int)MathF.Round(duration / STEP)));
    }

    /// <summary>In whole tenths: sums of 0.1 never meet 0.</summary>
    private IEnumerator<Wait> CountDown(int tenths)
    {
        do
        {
            _label.Text = $"{tenths / 10:00}.{tenths % 10}0";
            yield return Wait.Seconds(STEP);
        }
        while (--tenths > 0);
        OnTimerComplete.Dispatch();
    }

    protected override void OnLateFrame() => Follow();

    private void Follow()
    {
        if (IsAlive(_owner))
            _label.Follow(_owner!.Transform, up: Y_OFFSET);
    }

    /// <summary>Clears the event: the countdown comes from a pool and gets another owner.</summary>
    protected override void OnDisable()
    {
        _label.Enabled = false;
        OnTimerComplete.Clear();
    }
}
