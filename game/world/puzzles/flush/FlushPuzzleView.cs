namespace Drossen;

/// <summary>Eight levers, of which some add up to the pressure that flushes the depot. It learns of it when the view closes.</summary>
public sealed class FlushPuzzleView : RowOverview<FlushPuzzleSwitch>
{
    internal const int TARGET_VALUE = 320;
    private const int GROUP = 5, STEP = 5;
    private const float COUNT_SPEED = 45, LONGEST_COUNT = 1.2f, NOISE_VOLUME = 0.25f;
    /// <summary>How far the needle turns for each unit, in degrees. At the target it points up.</summary>
    internal const float DEGREES = 0.45f;
    /// <summary>The first levers always add up to the target, since random amounts are only moved from one of them to another.</summary>
    private static readonly int[] VALUES = [60, 120, 100, 20, 20, 10, 80, -40];

    private static FlushPuzzleView? _instance;
    internal List<FlushPuzzleSwitch> _switches = [];
    internal Label _labelFinalValue = null!, _labelResult = null!, _labelTask = null!, _labelLeave = null!;
    /// <summary>Of the gauge.</summary>
    internal SceneObject _needle = null!, _lamp = null!;
    private int _finalValue, _tmpFinalValue;
    private Routine? _updateValue;

    public static FlushPuzzleView Instance => Single.Of(ref _instance, "UI/FlushPuzzleView");

    public override KeysHint.HintedAction[] Hints => [KeysHint.HintedAction.FLUSH_PUZZLE_MOVE, KeysHint.HintedAction.FLUSH_PUZZLE_TOGGLE, KeysHint.HintedAction.BACK];

    protected override List<FlushPuzzleSwitch> Row => _switches;
    private int Total => _switches.Sum(lever => lever.On ? lever.Value : 0);

    protected override void OnCreate()
    {
        base.OnCreate();
        EventManager.OnGameOver.Add(End);
        int[] values = DrawValues();
        for (int i = 0; i < values.Length; i++)
        {
            _switches[i].Init(values[i]);
            _switches[i].SetStatus(i == 0 || i == 1 && Rng.Chance(0.5f));
            _switches[i].OnStatusChange.Add(OnSwitchStatusChange);
        }
        if (GameData.Knows(Object.Name))
            Slip();
        _finalValue = Total;
        UpdateLabels(_finalValue);
    }

    /// <summary>If an earlier volunteer has solved it, only one lever is wrong.</summary>
    private void Slip()
    {
        for (int choice = 0; Total != TARGET_VALUE; choice++)
            for (int i = 0; i < _switches.Count; i++)
                _switches[i].SetStatus((choice >> i & 1) != 0);
        var slipped = Rng.Pick(_switches);
        slipped.SetStatus(!slipped.On);
    }

    private static int[] DrawValues()
    {
        int[] values;
        do
        {
            values = [.. VALUES];
            for (int i = 0; i < values.Length; i++)
            {
                int other = i < GROUP ? Rng.Range(i, GROUP) : Rng.Range(GROUP, values.Length), given = STEP * Rng.Range(1, 4);
                values[i] += given;
                values[other] -= given;
            }
        }
        while (values.Contains(0));      // no lever is there for nothing
        Misc.Shuffle(values);
        return values;
    }

    protected override void Click(FlushPuzzleSwitch lever) => lever.Flip();

    private void OnSwitchStatusChange()
    {
        int before = _finalValue;
        _finalValue = Total;
        SfxManager.Instance.PlayOneShot(Voice, _finalValue > before ? "Environment/pressure-up" : "Environment/steam-blow", NOISE_VOLUME, ignoreMinTimePassed: true);
        Stop(_updateValue);
        _updateValue = Run(UpdateValue());
    }

    /// <summary>The gauge takes its time, but nobody has to wait for it.</summary>
    private IEnumerator<Wait> UpdateValue()
    {
        float speed = MathF.Max(COUNT_SPEED, Math.Abs(_finalValue - _tmpFinalValue) / LONGEST_COUNT);
        for (float shown = _tmpFinalValue; shown != _finalValue;)
        {
            shown = shown < _finalValue ? MathF.Min(shown + speed * Time.RealDelta, _finalValue) : MathF.Max(shown - speed * Time.RealDelta, _finalValue);
            UpdateLabels((int)MathF.Round(shown));
            yield return Wait.Frame;
        }
        if (_finalValue == TARGET_VALUE)
            SfxManager.Instance.PlayOneShot(Voice, "UI/flush-puzzle-confirmation", ignoreMinTimePassed: true);
    }

    private void UpdateLabels(int value)
    {
        _tmpFinalValue = value;
        _labelFinalValue.Text = string.Join(' ', value.ToString("+000;-000;0000").AsEnumerable());
        bool isRight = value == TARGET_VALUE;
        _labelResult.Text = isRight ? GameData.Locale.flushPuzzleAuthorized : GameData.Locale.flushPuzzleUnauthorized;
        (_labelTask.Enabled, _labelLeave.Enabled) = (!isRight, isRight);
        _lamp.Active = isRight;
        _needle.Transform.LocalAngles = new(0, 0, (value - TARGET_VALUE) * DEGREES);
    }

    /// <summary>Shows the final value at once if the view closes while the number still runs.</summary>
    protected override void OnClose() => UpdateLabels(_finalValue);

    protected override void OnClosed()
    {
        if (_finalValue == TARGET_VALUE)
            EventManager.OnPuzzleSolved.Dispatch(this);
    }
}
