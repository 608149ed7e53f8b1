using Silk.NET.OpenGL;

namespace Engine;

/// <summary>The graphics context, when there is one. Without it the game can run unseen.</summary>
internal static class Gpu
{
    internal static GL GL { get; private set; } = null!;
    internal static bool IsReady { get; private set; }
    /// <summary>Counts the contexts: what was made in an earlier one is made anew.</summary>
    internal static int Context { get; private set; }
    /// <summary>One call can draw many meshes; older cards take one for each.</summary>
    internal static bool DrawsMany { get; private set; }
    internal static int DrawCalls { get; set; }
    internal static int Triangles { get; set; }

    private static readonly VertexArray _nothing = new();

    /// <summary>The context is current on this thread; `find` gives the address of an OpenGL function.</summary>
    internal static void Start(Func<string, nint> find)
    {
        GL = GL.GetApi(find);
        Context++;
        IsReady = true;
        DrawsMany = (GL.GetInteger(GetPName.MajorVersion), GL.GetInteger(GetPName.MinorVersion)).CompareTo((4, 3)) >= 0;
        Log.Info($"Graphics: {GL.GetStringS(StringName.Renderer)}, OpenGL {GL.GetStringS(StringName.Version)}");
    }

    internal static void Stop() => IsReady = false;

    /// <summary>One triangle over the whole target; `screen.vert` needs no buffer.</summary>
    internal static void DrawScreen()
    {
        _nothing.Bind();
        GL.DrawArrays(PrimitiveType.Triangles, 0, 3);
        DrawCalls++;
    }

    /// <summary>Only a part of it, in pixels from the lower left corner.</summary>
    internal static void DrawScreen(int x, int y, int width, int height)
    {
        GL.Enable(EnableCap.ScissorTest);
        GL.Scissor(x, y, (uint)width, (uint)height);
        DrawScreen();
        GL.Disable(EnableCap.ScissorTest);
    }

    /// <summary>Corners by their order in the bound layout.</summary>
    internal static unsafe void DrawTriangles(int from, int count)
    {
        GL.DrawElements(PrimitiveType.Triangles, (uint)count, DrawElementsType.UnsignedInt, (void*)(from * sizeof(uint)));
        DrawCalls++;
    }

    /// <summary>Four corners for each item of the bound layout.</summary>
    internal static void DrawSquares(int count)
    {
        GL.DrawArraysInstanced(PrimitiveType.TriangleStrip, 0, 4, (uint)count);
        DrawCalls++;
    }

    /// <summary>How what follows mixes with what is there. Blended passes leave the target's alpha alone: it marks characters.</summary>
    internal static void Blend(Blending kind)
    {
        if (kind == Blending.None)
        {
            GL.Disable(EnableCap.Blend);
            GL.ColorMask(true, true, true, true);
            return;
        }
        GL.Enable(EnableCap.Blend);
        if (kind == Blending.OnceOverOthers)
        {
            GL.BlendFuncSeparate(BlendingFactor.OneMinusDstAlpha, BlendingFactor.One, BlendingFactor.One, BlendingFactor.Zero);
            GL.ColorMask(true, true, true, true);
            return;
        }
        GL.BlendFunc(kind == Blending.Alpha ? BlendingFactor.SrcAlpha : BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        GL.ColorMask(true, true, true, kind == Blending.Layered);
    }

    internal static void Depth(bool test, bool write)
    {
        if (test)
            GL.Enable(EnableCap.DepthTest);
        else
            GL.Disable(EnableCap.DepthTest);
        GL.DepthMask(write);
    }
}

/// <summary>`Premultiplied` is additive where alpha is 0; `Layered` is the same for pictures that are laid over others later; `OnceOverOthers` adds where no character is seen, and marks one there.</summary>
internal enum Blending { None, Alpha, Premultiplied, Layered, OnceOverOthers }
