using Silk.NET.OpenGL;

namespace Engine;

internal enum Pixel { Color, Grey, Light, Depth, Shadow, Bits, Exact }

/// <summary>`Light` is written in halves of floats, and kept in whole ones: a processor that draws would turn each into one again and again; `Shadow` is depth that a sampler compares with; `Bits` are 32 in a whole number; `Exact` are four floats.</summary>
internal sealed unsafe class Texture(int width, int height, Pixel kind, Array? pixels = null, bool sharp = false, bool repeat = false, bool small = false) : GpuObject
{
    internal int Width { get; private set; } = width;
    internal int Height { get; private set; } = height;

    /// <summary>Nothing happens when it has this size.</summary>
    internal void Resize(int width, int height)
    {
        if (width == Width && height == Height)
            return;
        (Width, Height) = (width, height);
        Free();
    }

    internal void Bind(int unit)
    {
        Gpu.GL.ActiveTexture(TextureUnit.Texture0 + unit);
        Gpu.GL.BindTexture(TextureTarget.Texture2D, Id);        // made here at first use: on this unit, not on another's
    }

    /// <summary>New content for all of it.</summary>
    internal void Write<T>(ReadOnlySpan<T> data) where T : unmanaged
    {
        Bind(0);
        fixed (T* p = data)
            Fill(p);
    }

    protected override uint Make()
    {
        uint id = Gpu.GL.GenTexture();
        Gpu.GL.BindTexture(TextureTarget.Texture2D, id);
        if (pixels == null)
            Fill(null);
        else
        {
            var handle = System.Runtime.InteropServices.GCHandle.Alloc(pixels, System.Runtime.InteropServices.GCHandleType.Pinned);
            Fill((void*)handle.AddrOfPinnedObject());
            handle.Free();
        }
        var near = sharp ? TextureMinFilter.Nearest : TextureMinFilter.Linear;
        Set(TextureParameterName.TextureMinFilter, (int)(small ? TextureMinFilter.LinearMipmapNearest : near));
        Set(TextureParameterName.TextureMagFilter, (int)near);
        int wrap = (int)(repeat ? TextureWrapMode.Repeat : TextureWrapMode.ClampToEdge);
        Set(TextureParameterName.TextureWrapS, wrap);
        Set(TextureParameterName.TextureWrapT, wrap);
        if (kind == Pixel.Shadow)
            Set(TextureParameterName.TextureCompareMode, (int)GLEnum.CompareRefToTexture);
        return id;
    }

    protected override void Delete(uint id) => Gpu.GL.DeleteTexture(id);

    private void Fill(void* data)
    {
        var (inner, format, type) = kind switch
        {
            Pixel.Color => (InternalFormat.Rgba8, PixelFormat.Rgba, PixelType.UnsignedByte),
            Pixel.Grey => (InternalFormat.R8, PixelFormat.Red, PixelType.UnsignedByte),
            Pixel.Bits => (InternalFormat.R32ui, PixelFormat.RedInteger, PixelType.UnsignedInt),
            Pixel.Exact => (InternalFormat.Rgba32f, PixelFormat.Rgba, PixelType.Float),
            Pixel.Light => (InternalFormat.Rgba32f, PixelFormat.Rgba, PixelType.HalfFloat),
            _ => (InternalFormat.DepthComponent24, PixelFormat.DepthComponent, PixelType.UnsignedInt),
        };
        Gpu.GL.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        Gpu.GL.TexImage2D(TextureTarget.Texture2D, 0, inner, (uint)Width, (uint)Height, 0, format, type, data);
        if (small)
            Gpu.GL.GenerateMipmap(TextureTarget.Texture2D);
        Count((long)Width * Height * (kind switch { Pixel.Grey => 1, Pixel.Light or Pixel.Exact => 16, _ => 4 }));
    }

    private static void Set(TextureParameterName name, int value) => Gpu.GL.TexParameter(TextureTarget.Texture2D, name, value);
}
