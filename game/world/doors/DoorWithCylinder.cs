namespace Drossen;

/// Its bolt turns before it opens, and after it has shut.
public sealed class DoorWithCylinder : Door
{
    internal DoorCylinder _cylinder = null!;

    protected override IEnumerator<Wait> Open(bool immediate)
    {
        _cylinder.Open();
        yield return Wait.Seconds(DoorCylinder.OPEN_CLOSE_DURATION);
        for (var opening = base.Open(immediate); opening.MoveNext();)
            yield return opening.Current;
    }

    protected override IEnumerator<Wait> Close()
    {
        for (var closing = base.Close(); closing.MoveNext();)
            yield return closing.Current;
        _cylinder.Close();
    }
}
