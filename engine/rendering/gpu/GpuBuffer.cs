using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Numbers for the graphics card: of a mesh once, of what moves anew each frame.</summary>
internal sealed unsafe class GpuBuffer(BufferTargetARB kind = BufferTargetARB.ArrayBuffer) : GpuObject
{
    /// <summary>Holds the order in which triangles take their corners.</summary>
    internal static GpuBuffer OfOrder() => new(BufferTargetARB.ElementArrayBuffer);

    internal void Bind() => Gpu.GL.BindBuffer(kind, Id);

    internal void Write<T>(ReadOnlySpan<T> items, bool often = true) where T : unmanaged
    {
        Bind();
        fixed (T* p = items)
            Gpu.GL.BufferData(kind, (nuint)(items.Length * sizeof(T)), p, often ? BufferUsageARB.StreamDraw : BufferUsageARB.StaticDraw);
        Count((long)items.Length * sizeof(T));
    }

    /// <summary>Room for so many, with nothing in it.</summary>
    internal void Reserve<T>(int count) where T : unmanaged
    {
        Bind();
        Gpu.GL.BufferData(kind, (nuint)((long)count * sizeof(T)), null, BufferUsageARB.StaticDraw);
        Count((long)count * sizeof(T));
    }

    internal void WriteAt<T>(int first, ReadOnlySpan<T> items) where T : unmanaged
    {
        Bind();
        fixed (T* p = items)
            Gpu.GL.BufferSubData(kind, (nint)first * sizeof(T), (nuint)(items.Length * sizeof(T)), p);
    }

    protected override uint Make() => Gpu.GL.GenBuffer();

    protected override void Delete(uint id) => Gpu.GL.DeleteBuffer(id);
}
