/*
 * Pairs a framebuffer with the colour and depth textures it draws into. The framebuffer is made
 * when `Id` is first read and dropped on a change of size, while `Window` stands for the default
 * framebuffer 0. Bind directs drawing here and sets the viewport to match; Clear and Read bind by
 * themselves.
 */
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Textures that are drawn into; `Window` is what the player sees.</summary>
internal sealed unsafe class Target : GpuObject
{
    /// <summary>
    /// Having no textures, it gets 0 from Make. The size holds until Resize is told another.
    /// </summary>
    internal static readonly Target Window = new(null, null) { Width = 1280, Height = 720 };

    internal Texture? Color { get; }
    internal Texture? Depth { get; }
    internal int Width { get; private set; }
    internal int Height { get; private set; }

    private Target(Texture? color, Texture? depth)
    {
        (Color, Depth) = (color, depth);
        Width = (color ?? depth)?.Width ?? 0;
        Height = (color ?? depth)?.Height ?? 0;
    }

    internal Target(int width, int height, Pixel color, bool depth = false, bool sharp = false)
        : this(new Texture(width, height, color, sharp: sharp), depth ? new Texture(width, height, Pixel.Depth, sharp: true) : null) { }

    internal static Target ForShadows(int size) => new(null, new Texture(size, size, Pixel.Shadow));

    internal void Resize(int width, int height)
    {
        if (width == Width && height == Height)
            return;
        (Width, Height) = (width, height);
        Color?.Resize(width, height);
        Depth?.Resize(width, height);
        // The resized textures are freed and come back under new ids, so the framebuffer that held
        // the old ones must be made anew. The window has none of its own.
        if (this != Window)
            Free();
    }

    internal void Bind()
    {
        Gpu.GL.BindFramebuffer(FramebufferTarget.Framebuffer, Id);
        Gpu.GL.Viewport(0, 0, (uint)Width, (uint)Height);
    }

    internal void Clear(Color color)
    {
        Bind();
        Gpu.Blend(Blending.None);
        // GL clears depth only while writing it is allowed, and an earlier pass may have turned
        // that off.
        Gpu.GL.DepthMask(true);
        Gpu.GL.ClearColor(color.R, color.G, color.B, color.A);
        Gpu.GL.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
    }

    /// <summary>Onto one of the same size.</summary>
    internal void CopyTo(Target other)
    {
        Gpu.GL.BindFramebuffer(FramebufferTarget.ReadFramebuffer, Id);
        Gpu.GL.BindFramebuffer(FramebufferTarget.DrawFramebuffer, other.Id);
        // Colour only; depth stays behind. Reading and drawing remain bound to different targets
        // until the next Bind sets both.
        Gpu.GL.BlitFramebuffer(0, 0, Width, Height, 0, 0, Width, Height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
    }

    /// <summary>Four bytes a pixel, from the bottom row up.</summary>
    internal byte[] Read()
    {
        // 1280 x 720 gives 3,686,400 bytes. Rows of four-byte pixels need no padding at GL's
        // default alignment of 4.
        var pixels = new byte[Width * Height * 4];
        Bind();
        fixed (byte* p = pixels)
            Gpu.GL.ReadPixels(0, 0, (uint)Width, (uint)Height, PixelFormat.Rgba, PixelType.UnsignedByte, p);
        return pixels;
    }

    protected override uint Make()
    {
        if (Color == null && Depth == null)
            return 0;
        var gl = Gpu.GL;
        // Reading the ids makes the textures if need be, with the storage that a complete
        // framebuffer requires.
        uint color = Color?.Id ?? 0, depth = Depth?.Id ?? 0;
        uint id = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, id);
        if (Color != null)
            gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, color, 0);
        else
        {
            // With no colour texture, GL 3.3 calls the framebuffer incomplete unless drawing and
            // reading of colour are switched off.
            gl.DrawBuffer(DrawBufferMode.None);
            gl.ReadBuffer(ReadBufferMode.None);
        }
        if (Depth != null)
            gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, depth, 0);
        if (gl.CheckFramebufferStatus(FramebufferTarget.Framebuffer) != GLEnum.FramebufferComplete)
            throw new InvalidOperationException($"This graphics driver can't draw into a picture of {Width} x {Height}.");
        return id;
    }

    protected override void Delete(uint id) => Gpu.GL.DeleteFramebuffer(id);
}
