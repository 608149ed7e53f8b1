namespace Drossen;

/// <summary>Its bolt turns before it opens, and after it has shut.</summary>
public sealed class DoorWithCylinder : Door
{
    internal DoorCylinder _cylinder = null!;

    protected override IEnumerator<Wait> Open(bool immediate)
    {
        _cylinder.Open();
        yield return Wait.Seconds(DoorCylinder.OPEN_CLOSE_DURATION);
        yield return Wait.For(base.Open(immediate));
    }

    protected override IEnumerator<Wait> Close()
    {
        yield return Wait.For(base.Close());
        _cylinder.Close();
    }
}
