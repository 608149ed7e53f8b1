/*
 * Collects the place of each mark confirmed on the knob as a string of digits, shows the marks in
 * slots, and judges the string once it is as long as the list of slots. Each opening and each
 * wrong answer starts the entry over. A right answer only hides the view: the event that the
 * puzzle is solved goes out when the view has closed.
 */
namespace Drossen;

/// <summary>A riddle whose six answers are marks on a knob. The right ones close the view, and open the warehouse.</summary>
public sealed class SpaceCenterWarehousePuzzleView : InGameOverview
{
    /// <summary>The places of the marks on the knob: eye, moon, hand, key, flame, door.</summary>
    private const string CORRECT_SEQUENCE = "402153";

    private static SpaceCenterWarehousePuzzleView? _instance;
    internal Label _riddle = null!;
    internal SpaceCenterWarehousePuzzleKnob _knob = null!;
    internal List<SpaceCenterWarehousePuzzleSlot> _slots = [];
    private Typewriter _typewriter = null!;
    private string _sequence = "";

    public static SpaceCenterWarehousePuzzleView Instance => Single.Of(ref _instance, "UI/SpaceCenterWarehousePuzzleView");

    public override KeysHint.HintedAction[] Hints => [KeysHint.HintedAction.WAREHOUSE_PUZZLE_MOVE, KeysHint.HintedAction.CONFIRM, KeysHint.HintedAction.BACK];

    protected override void OnCreate()
    {
        base.OnCreate();
        _typewriter = new(this, _riddle, Voice);
        _knob.OnKnobConfirm.Add(OnKnobConfirm);
    }

    protected override void OnOpen()
    {
        ResetKnobAndSlots();
        if (_riddle.Text == GameData.Locale.warehousePuzzleRiddle)
            _typewriter.Resume();
        else
            _typewriter.Type(GameData.Locale.warehousePuzzleRiddle);
    }

    /// <summary>If an earlier volunteer has solved it, only the last mark is missing.</summary>
    private void ResetKnobAndSlots()
    {
        _knob.Reset();
        foreach (var slot in _slots)
            slot.Empty();
        // A known riddle starts as "40215": slots 0 to 4 are filled, slot 5 gets the focus, and a
        // single confirm completes the answer.
        _sequence = GameData.Knows(Object.Name) ? CORRECT_SEQUENCE[..^1] : "";
        for (int i = 0; i < _sequence.Length; i++)
            _slots[i].Fill(_knob._icons[_sequence[i] - '0'].Sign);
        _slots[_sequence.Length].Focus();
    }

    protected override void OnFrame()
    {
        if (Input.Pressed("MouseConfirm") && Pointed<SpaceCenterWarehousePuzzleIcon>() is { } icon)
            _knob.Click(icon);
    }

    private void OnKnobConfirm(int ind, string sign)
    {
        _slots[_sequence.Length].Fill(sign);
        // Each place must be a single digit, because the length of the string also tells which
        // slot is next.
        _sequence += ind;
        if (_sequence.Length < _slots.Count)
            _slots[_sequence.Length].Focus();
        else if (_sequence == CORRECT_SEQUENCE)
        {
            // The string is now as long as the list of slots, so one more confirm would index past
            // its end. The knob stays off until its next Reset.
            _knob.Disabled = true;
            SfxManager.Instance.PlayOneShot(Voice, "UI/flush-puzzle-confirmation", ignoreMinTimePassed: true);
            Hide();
        }
        else
        {
            SfxManager.Instance.PlayOneShot(Voice, "Misc/beep-error", 0.5f);
            ResetKnobAndSlots();
        }
    }

    protected override void OnClosed()
    {
        if (_sequence == CORRECT_SEQUENCE)
            EventManager.OnPuzzleSolved.Dispatch(this);
    }
}
