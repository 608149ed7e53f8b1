namespace Drossen;

/// <summary>A menu that a screen shows and hides.</summary>
public abstract class MenuView : AbstractMenu
{
    /// <summary>Set while none is lit yet: the first where it has gone.</summary>
    internal MenuItem? FocusedRow
    {
        get => _items.ElementAtOrDefault(_focusedItemInd);
        set => _focusedItemInd = Math.Max(0, _items.IndexOf(value!));
    }

    public virtual void Show()
    {
        Object.Active = true;
        foreach (var item in _items)
            if (!item.Inactive)
                item.Unfocus();
        _focusedItemInd = 0;
        Run(FocusFirstItem());
    }

    /// <summary>Shows only these rows, one below the other.</summary>
    protected void Arrange(float rowHeight, IEnumerable<(MenuItem Row, bool IsThere)> rows)
    {
        _items = [];
        foreach (var (row, isThere) in rows)
        {
            row.Object.Active = isThere;
            if (!isThere)
                continue;
            var place = row.Get<Element>()!;
            place.Position = new(place.Position.X, -rowHeight * _items.Count);
            _items.Add(row);
        }
    }

    public virtual void Hide() => Object.Active = false;

    /// <summary>Makes no sound.</summary>
    protected IEnumerator<Wait> FocusFirstItem()
    {
        yield return Wait.EndOfFrame;
        if (_focusedItemInd < _items.Count)
            _items[_focusedItemInd].Focus();
    }

    public virtual void Back() => EventManager.OnMenuBack.Dispatch();
}
