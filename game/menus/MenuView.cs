namespace Drossen;

/// A menu that a screen shows and hides.
public abstract class MenuView : AbstractMenu
{
    public virtual void Show()
    {
        Object.Active = true;
        foreach (var item in _items)
            if (!item.inactive)
                item.Unfocus();
        _focusedItemInd = 0;
        Run(FocusFirstItem());
    }

    public virtual void Hide() => Object.Active = false;

    /// Makes no sound.
    protected IEnumerator<Wait> FocusFirstItem()
    {
        yield return Wait.EndOfFrame;
        if (_focusedItemInd < _items.Count)
            _items[_focusedItemInd].Focus();
    }

    public virtual void Back() => EventManager.OnMenuBack.Dispatch();
}
