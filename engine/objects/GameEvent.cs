/*
 * Keeps handlers in an array and calls them in order, for zero to four arguments. Dispatch takes
 * the array and the count before it starts, then calls Begin, which marks the array as in use. Add
 * writes only beyond that count, Remove copies a marked array first and Clear puts a new one in
 * place, so a running call keeps its own list, even when calls are nested. Handlers of destroyed
 * owners are passed over at once, but leave the array only in DropGone, which does nothing while a
 * call runs.
 */
namespace Engine;

/// <summary>Handlers in the order they were added. A call reaches those that were there when it began; one that throws is logged. Those of destroyed components go by themselves.</summary>
public abstract class EventBase<THandler> : IClearable where THandler : Delegate
{
    private protected THandler[] Handlers = new THandler[4];
    /// <summary>
    /// Calls now in progress, one inside another; above 0 the array must not be compacted in place.
    /// </summary>
    private protected int Depth;
    /// <summary>By a call that began since they were copied last.</summary>
    private bool _areRead;
    private bool _isListed;

    public int Count { get; private protected set; }

    public void Add(THandler handler)
    {
        // Room is first sought among the handlers that are gone; the array doubles only if that
        // freed none.
        if (Count == Handlers.Length)
            DropGone();
        if (Count == Handlers.Length)
            Array.Resize(ref Handlers, Count * 2);
        Handlers[Count++] = handler;
        if (_isListed)
            return;
        _isListed = true;
        Listened.Add(this);
    }

    /// <summary>One handler equal to this one; nothing where there is none.</summary>
    public void Remove(THandler handler)
    {
        int index = Array.IndexOf(Handlers, handler, 0, Count);
        if (index < 0)
            return;
        // One copy serves all further removals until another call begins and marks the new array.
        if (Depth > 0 && _areRead)
        {
            Handlers = (THandler[])Handlers.Clone();        // a call in progress goes on with the old list
            _areRead = false;
        }
        Count--;
        // Closes the gap and keeps the order: of 4 handlers, removing index 1 moves 2 down and
        // empties slot 3.
        Array.Copy(Handlers, index + 1, Handlers, index, Count - index);
        Handlers[Count] = null!;
    }

    public void Clear()
    {
        Handlers = new THandler[4];
        Count = 0;
    }

    public bool DropGone()
    {
        if (Depth > 0)
            return true;
        int kept = 0;
        for (int i = 0; i < Count; i++)
            if (!IsGone(Handlers[i]))
                Handlers[kept++] = Handlers[i];
        Array.Clear(Handlers, kept, Count - kept);
        Count = kept;
        // False when nothing is left; the lowered flag makes the next Add enter the event in
        // Listened again.
        return _isListed = kept > 0;
    }

    private protected void Begin()
    {
        Depth++;
        _areRead = true;
    }

    /// <summary>
    /// Looks only at the direct target. Static methods and lambdas that capture local variables
    /// have none of these types there, so they stay until Remove or Clear.
    /// </summary>
    private protected static bool IsGone(THandler handler) => handler.Target is Component { IsDestroyed: true } or SceneObject { IsDestroyed: true };

    private protected static void Report(THandler handler, Exception e) => Log.Error($"{handler.Method.DeclaringType?.Name}.{handler.Method.Name}: {e}");
}

public sealed class GameEvent : EventBase<Action>
{
    public void Dispatch()
    {
        // Both are taken together, before any handler can change them. IsGone is asked anew before
        // each call, so a handler whose owner was destroyed by an earlier one is left out.
        var (handlers, count) = (Handlers, Count);
        Begin();
        for (int i = 0; i < count; i++)
            if (!IsGone(handlers[i]))
                try { handlers[i](); }
                catch (Exception e) { Report(handlers[i], e); }
        Depth--;
    }
}

public sealed class GameEvent<T> : EventBase<Action<T>>
{
    public void Dispatch(T a)
    {
        var (handlers, count) = (Handlers, Count);
        Begin();
        for (int i = 0; i < count; i++)
            if (!IsGone(handlers[i]))
                try { handlers[i](a); }
                catch (Exception e) { Report(handlers[i], e); }
        Depth--;
    }
}

public sealed class GameEvent<T, U> : EventBase<Action<T, U>>
{
    public void Dispatch(T a, U b)
    {
        var (handlers, count) = (Handlers, Count);
        Begin();
        for (int i = 0; i < count; i++)
            if (!IsGone(handlers[i]))
                try { handlers[i](a, b); }
                catch (Exception e) { Report(handlers[i], e); }
        Depth--;
    }
}

public sealed class GameEvent<T, U, V> : EventBase<Action<T, U, V>>
{
    public void Dispatch(T a, U b, V c)
    {
        var (handlers, count) = (Handlers, Count);
        Begin();
        for (int i = 0; i < count; i++)
            if (!IsGone(handlers[i]))
                try { handlers[i](a, b, c); }
                catch (Exception e) { Report(handlers[i], e); }
        Depth--;
    }
}

public sealed class GameEvent<T, U, V, W> : EventBase<Action<T, U, V, W>>
{
    public void Dispatch(T a, U b, V c, W d)
    {
        var (handlers, count) = (Handlers, Count);
        Begin();
        for (int i = 0; i < count; i++)
            if (!IsGone(handlers[i]))
                try { handlers[i](a, b, c, d); }
                catch (Exception e) { Report(handlers[i], e); }
        Depth--;
    }
}
