/*
 * Gives shaders a GpuBuffer's content as a buffer texture, made when `Id` is first read.
 */
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>A buffer that shaders read by row number: four floats a row.</summary>
internal sealed class RowTexture(GpuBuffer buffer) : GpuObject
{
    internal void Bind(int unit)
    {
        uint id = Id;
        Gpu.GL.ActiveTexture(TextureUnit.Texture0 + unit);
        Gpu.GL.BindTexture(TextureTarget.TextureBuffer, id);
    }

    protected override uint Make()
    {
        uint id = Gpu.GL.GenTexture();
        // A generated buffer name becomes a buffer only once it is bound, and TexBuffer refuses
        // one that isn't.
        buffer.Bind();
        Gpu.GL.BindTexture(TextureTarget.TextureBuffer, id);
        Gpu.GL.TexBuffer(TextureTarget.TextureBuffer, SizedInternalFormat.Rgba32f, buffer.Id);
        return id;
    }

    protected override void Delete(uint id) => Gpu.GL.DeleteTexture(id);
}
