using System.Collections.Concurrent;

namespace Engine;

/// Made when it is first used, and anew when the graphics context has changed. What nobody can reach any more is deleted by itself.
internal abstract class GpuObject
{
    private static readonly ConcurrentQueue<GpuObject> _lost = new();

    private int _context;
    private uint _id;
    private long _size;

    /// Bytes of all that is there now, as far as the game asked for them.
    internal static long Held { get; private set; }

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

    protected void Count(long bytes)
    {
        Held += bytes - _size;
        _size = bytes;
    }

    /// Made anew at the next use.
    internal void Free()
    {
        if (_context == Gpu.Context && Gpu.IsReady)
            Delete(_id);
        _context = 0;
        Count(0);
    }

    /// Only the thread that draws may delete it.
    ~GpuObject()
    {
        if (_context != 0)
            _lost.Enqueue(this);
    }

    internal static void FreeLost()
    {
        while (_lost.TryDequeue(out var lost))
            lost.Free();
    }
}
