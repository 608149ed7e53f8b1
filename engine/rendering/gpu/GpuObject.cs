using System.Collections.Concurrent;

namespace Engine;

/// <summary>Made when it is first used, and anew when the graphics context has changed. What nobody can reach any more is deleted by itself.</summary>
internal abstract class GpuObject
{
    private static readonly ConcurrentQueue<GpuObject> _lost = new();

    private int _context;
    private uint _id;
    private long _size;

    /// <summary>Bytes of all that is there now, as far as the game asked for them.</summary>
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

    /// <summary>Made anew at the next use.</summary>
    internal void Free()
    {
        if (_context == Gpu.Context && Gpu.IsReady)
            Delete(_id);
        _context = 0;
        Count(0);
    }

    /// <summary>Only the thread that draws may delete it.</summary>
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
