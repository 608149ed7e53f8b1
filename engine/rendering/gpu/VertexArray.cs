using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Which numbers of which buffers a vertex program reads. Set up by `fill` at the first use.</summary>
internal sealed class VertexArray(Action? fill = null) : GpuObject
{
    internal void Bind() => Gpu.GL.BindVertexArray(Id);

    protected override uint Make()
    {
        uint id = Gpu.GL.GenVertexArray();
        Gpu.GL.BindVertexArray(id);
        fill?.Invoke();
        return id;
    }

    protected override void Delete(uint id) => Gpu.GL.DeleteVertexArray(id);

    /// <summary>`count` floats from `offset` bytes on in each item of the bound buffer; `perInstance` steps once an instance.</summary>
    internal static void Floats(uint place, int count, int itemSize, int offset, bool perInstance = false)
    {
        Gpu.GL.EnableVertexAttribArray(place);
        if (perInstance)
            Gpu.GL.VertexAttribDivisor(place, 1);
        Move(place, count, itemSize, offset);
    }

    /// <summary>The same numbers are read from elsewhere, in the buffer that is bound now.</summary>
    internal static unsafe void Move(uint place, int count, int itemSize, int offset) =>
        Gpu.GL.VertexAttribPointer(place, count, VertexAttribPointerType.Float, false, (uint)itemSize, (void*)offset);

    /// <summary>Four bytes, read as 0 to 1 or as whole numbers.</summary>
    internal static unsafe void Bytes(uint place, int itemSize, int offset, bool fractions = true)
    {
        Gpu.GL.EnableVertexAttribArray(place);
        Gpu.GL.VertexAttribPointer(place, 4, VertexAttribPointerType.UnsignedByte, fractions, (uint)itemSize, (void*)offset);
    }
}
