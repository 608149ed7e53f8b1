namespace Engine;

/// Made when it is first used, and anew when the graphics context has changed.
internal abstract class GpuObject
{
    private int _context;
    private uint _id;

    internal uint Id
    {
        get
        {
            if (_context != Gpu.Context)
            {
                _context = Gpu.Context;
                _id = Make();
            }
            return _id;
        }
    }

    protected abstract uint Make();
    protected abstract void Delete(uint id);

    /// Made anew at the next use.
    internal void Free()
    {
        if (_context == Gpu.Context && Gpu.IsReady)
            Delete(_id);
        _context = 0;
    }
}
