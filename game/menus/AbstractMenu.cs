/*
 * Keeps one focused row in a list and moves the focus. Each frame OnFrame looks at the pointer
 * first, then at the vertical keys and last at the confirm key, and all moves end in
 * NavigateToItem, which derived menus can override. The list must not be empty when a key moves
 * the focus or confirms.
 */
namespace Drossen;

/// <summary>Rows of which one has the focus; moved by keys, stick or pointer.</summary>
public abstract class AbstractMenu : Component
{
    internal Canvas _canvas = null!;
    internal List<MenuItem> _items = [];
    protected int _focusedItemInd;
    private const float PAUSE = 0.4f;
    private double _lastHaste;

    /// <summary>
    /// Asking has an effect: a press that comes too early restarts the pause in IsMeant. Without a
    /// press, IsMeant isn't called.
    /// </summary>
    protected bool IsClicked => Input.Pressed("MouseConfirm") && IsMeant();
    protected bool IsConfirmed => Input.Pressed("Confirm") && IsMeant();

    /// <summary>Ignores clicks right after the view has opened, which were meant for the last one, and all that follow them without a pause.</summary>
    private bool IsMeant()
    {
        // Opened at 10.0, the view ignores a click at 10.3 and, as the pause then starts anew, one
        // at 10.6; a click at 11.1 counts.
        bool isMeant = Time.RealNow - _lastHaste > PAUSE;
        if (!isMeant)
            _lastHaste = Time.RealNow;
        return isMeant;
    }

    protected override void OnEnable() => _lastHaste = Time.RealNow;

    protected override void OnCreate() => SetupActions();

    protected virtual void SetupActions() => _focusedItemInd = 0;

    protected override void OnFrame()
    {
        // While another device is in use, a mouse at rest must not pull the focus back under the
        // pointer, so it has to move first.
        if (Input.LastController == Controller.Mouse || Input.LastController != Controller.None && Input.MouseMoved != Vector2.Zero)
            CheckMouseNavigation();
        int step = MenuKeys.Vertical;
        if (step > 0)
            NavigateUp();
        else if (step < 0)
            NavigateDown();
        if (IsConfirmed)
            Confirm();
    }

    protected virtual void CheckMouseNavigation()
    {
        if (Under()?.GetAbove<MenuItem>() is not { Inactive: false } item || GetItemInd(item) is var index && index < 0)
            return;
        // Without this test, a pointer at rest on a row would focus it again and send the
        // navigation event in each frame.
        if (index != _focusedItemInd)
            NavigateToItem(index);
        if (IsClicked)
            Confirm();
    }

    /// <summary>The topmost thing under the pointer.</summary>
    protected Element? Under() => _canvas.Topmost(Input.Mouse);

    public int GetItemInd(MenuItem item) => _items.IndexOf(item);

    protected virtual void NavigateToItem(int itemInd)
    {
        _items[_focusedItemInd].Unfocus();
        _focusedItemInd = itemInd;
        _items[itemInd].Focus();
        EventManager.OnMenuNavigate.Dispatch();
    }

    /// <summary>
    /// Wraps around: with 3 rows, up from 0 leads to 2, and down from 2 to 0.
    /// </summary>
    protected virtual void NavigateUp() => NavigateToItem(_focusedItemInd <= 0 ? _items.Count - 1 : _focusedItemInd - 1);
    protected virtual void NavigateDown() => NavigateToItem(_focusedItemInd < _items.Count - 1 ? _focusedItemInd + 1 : 0);
    protected virtual void Confirm() => _items[_focusedItemInd].Confirm();
}
