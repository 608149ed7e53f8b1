/*
 * Collects digits and compares them with the code that was given to Show. The mouse, the focus and
 * the keyboard all end in NumericPadKey.Press, whose event leads to OnKeyPress, and this fills a
 * slot, erases or confirms. FocusOnKey and FocusOnCodeSlot alone move the two indices, so that the
 * old key or slot is released first. The right code dispatches OnPuzzleSolved and hides the view;
 * a wrong one empties the slots and lights the lamp.
 */
namespace Drossen;

/// <summary>A pad of twelve keys and the four digits that it asks for. Whoever has found the code is reminded of it.</summary>
public sealed class NumericPadView : InGameOverview
{
    internal const string ERASE = "<<", CONFIRM = "OK";
    private const int COLUMNS = 3;
    private const float REFUSAL = 0.7f;

    private static NumericPadView? _instance;
    internal Label _foundCode = null!;
    /// <summary>Red for a moment after a wrong code.</summary>
    internal Renderer _lamp = null!;
    /// <summary>Row by row.</summary>
    internal List<NumericPadKey> _keys = [];
    internal List<NumericPadCodeSlot> _codeSlots = [];
    private int _keyFocusInd, _codeSlotFocusInd;
    private string _finalCode = "";

    public static NumericPadView Instance => Single.Of(ref _instance, "UI/NumericPadView");

    public override KeysHint.HintedAction[] Hints => [KeysHint.HintedAction.CONFIRM, KeysHint.HintedAction.BACK];

    /// <summary>
    /// Empty slots add nothing, so a code that is not fully typed comes out shorter and fails
    /// against a full one.
    /// </summary>
    internal string Entered => string.Concat(_codeSlots.Select(slot => slot.GetData()));

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var key in _keys)
            key.OnPress.Add(OnKeyPress);
    }

    /// <summary>Does nothing: this view needs the overload with the code.</summary>
    public override void Show() { }

    public void Show(string finalCode)
    {
        // Must be set before Open, since OnOpen looks this code up among those already found.
        _finalCode = finalCode;
        Open();
    }

    protected override void OnOpen()
    {
        _foundCode.Text = GameData.NumericPadCodes.Contains(_finalCode) ? $"({_finalCode})" : "";
        _lamp.Material = null;
        Empty();
        FocusOnKey(0);
    }

    protected override void OnFrame()
    {
        if (Pointed<NumericPadKey>() is { } pointed)
        {
            // Only a change of key moves the focus, or the select sound would play in every frame
            // that the pointer rests on it.
            if (pointed != _keys[_keyFocusInd])
                FocusOnKey(_keys.IndexOf(pointed));
            if (Input.Pressed("MouseConfirm"))
                pointed.Press();
        }
        // The keys lie row by row, so a step up or down is three indices: from 4 up to 1 or down
        // to 7. Sideways steps run on into the next row, from 2 to 3, and a target outside the
        // list is ignored.
        int to = _keyFocusInd + MenuKeys.Horizontal - COLUMNS * MenuKeys.Vertical;
        if (to != _keyFocusInd && to >= 0 && to < _keys.Count)
            FocusOnKey(to);
        Type();
    }

    /// <summary>Whoever has a keyboard types the code, and Enter confirms it.</summary>
    private void Type()
    {
        foreach (var press in Input.Keys)
        {
            // Key is tried first, and Place only if no caption matches it. A press that fits
            // neither is skipped.
            if ((Find(press.Key) ?? Find(press.Place)) is not { } typed)
                continue;
            typed.Press();
            // Moves to OK after each typed key, so that the next Confirm presses OK and not
            // whichever key had the focus before.
            FocusOnKey(_keys.FindIndex(key => key.Caption == CONFIRM));
        }
    }

    private NumericPadKey? Find(Key pressed)
    {
        string caption = pressed == Key.Backspace ? ERASE : ConsoleViewUtils.AcceptedKeyCode(pressed) ? ConsoleViewUtils.GetCharFromKeyCode(pressed) : "";
        return _keys.Find(key => key.Caption == caption);
    }

    private void FocusOnKey(int ind)
    {
        _keys[_keyFocusInd].Unfocus();
        _keyFocusInd = ind;
        _keys[ind].Focus();
        SfxManager.Instance.PlayOneShot(Voice, "Misc/beep-select", ignoreMinTimePassed: true);
    }

    private void FocusOnCodeSlot(int ind)
    {
        _codeSlots[_codeSlotFocusInd].Unfocus();
        _codeSlotFocusInd = ind;
        _codeSlots[ind].Focus();
    }

    private void OnKeyPress(string data)
    {
        SfxManager.Instance.PlayOneShot(Voice, "Misc/beep-confirm", 0.25f, ignoreMinTimePassed: true);
        if (data == CONFIRM)
            ConfirmCode();
        else if (data == ERASE)
            Erase();
        else
        {
            _codeSlots[_codeSlotFocusInd].Fill(data);
            // The focus stops at the last slot. With four slots, a fifth digit therefore replaces
            // the fourth.
            FocusOnCodeSlot(Math.Min(_codeSlotFocusInd + 1, _codeSlots.Count - 1));
        }
    }

    /// <summary>The digit that blinks, or the one before it.</summary>
    private void Erase()
    {
        // After two digits the third slot blinks empty, so the second digit goes. After four, the
        // last slot is focused and filled, so its own digit goes. At an empty first slot the index
        // stays 0.
        int ind = _codeSlots[_codeSlotFocusInd].GetData() == "" ? Math.Max(0, _codeSlotFocusInd - 1) : _codeSlotFocusInd;
        _codeSlots[ind].Empty();
        FocusOnCodeSlot(ind);
    }

    private void ConfirmCode()
    {
        if (Entered == _finalCode)
        {
            EventManager.OnPuzzleSolved.Dispatch(this);
            Hide();
            return;
        }
        SfxManager.Instance.PlayOneShot(Voice, "Misc/beep-error", 0.5f);
        // The next attempt can be typed at once, while Refuse keeps the lamp lit for 0.7 seconds
        // on its own.
        Empty();
        Run(Refuse());
    }

    private IEnumerator<Wait> Refuse()
    {
        _lamp.Material = SharedMaterials.LampLockedMaterial;
        yield return Wait.RealSeconds(REFUSAL);
        _lamp.Material = null;
    }

    private void Empty()
    {
        foreach (var slot in _codeSlots)
            slot.Empty();
        // Needed as well as the emptying, since the next digit goes wherever the focus is.
        FocusOnCodeSlot(0);
    }
}
