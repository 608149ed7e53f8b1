using Silk.NET.OpenGL;

namespace Engine;

/// Draws the canvases over the finished picture, at its size.
internal static class InterfacePass
{
    private static readonly Brush _brush = new();
    private static readonly Shader _text = new("interface.vert", "interface.frag"), _picture = new("interface.vert", "interface.frag", "PICTURE");
    private static readonly Texture _atlas = new(Atlas.Width * 2, Atlas.Height, Pixel.Grey);
    private static readonly GpuBuffer _corners = new(), _order = new(BufferTargetARB.ElementArrayBuffer);
    private static readonly VertexArray _squares = new(DescribeSquares);
    private static int _ordered;

    internal static void Draw(Target output)
    {
        Paint();
        if (_brush.Sheet.Runs.Count == 0)
            return;
        if (Atlas.IsStale)
            _atlas.Write<byte>(Atlas.Dots);
        Atlas.IsStale = false;
        output.Bind();
        Gpu.Blend(Blending.Premultiplied);
        Gpu.Depth(test: false, write: false);
        _squares.Bind();
        _corners.Write(_brush.Sheet.Corners);
        Order(_brush.Sheet.Corners.Length / 4);
        int start = 0;
        foreach (var run in _brush.Sheet.Runs)
        {
            if (run.Model == null)
                Draw(run.Picture, start, run.End, output);
            start = run.End;
        }
    }

    /// Anew when the atlas was full on the way.
    private static void Paint()
    {
        int turn;
        do
        {
            turn = Atlas.Turn;
            _brush.Sheet.Clear();
            Canvas.PaintAll(_brush);
        }
        while (turn != Atlas.Turn);
    }

    private static unsafe void Draw(Picture? picture, int start, int end, Target output)
    {
        var shader = picture == null ? _text : _picture;
        var ink = picture == null ? _atlas : picture.Texture;
        shader.Use();
        shader.Set("ink", ink, 0);
        shader.Set("inkSize", new Vector2(ink.Width, ink.Height));
        shader.Set("screen", new Vector2(output.Width, output.Height));
        Gpu.GL.DrawElements(PrimitiveType.Triangles, (uint)(end - start) / 4 * 6, DrawElementsType.UnsignedInt, (void*)(start / 4 * 6 * sizeof(int)));
        Gpu.DrawCalls++;
    }

    private static void DescribeSquares()
    {
        _corners.Bind();
        VertexArray.Floats(0, 2, Ink.Size, 0);
        VertexArray.Floats(1, 2, Ink.Size, 8);
        VertexArray.Bytes(2, Ink.Size, 16);
        _order.Bind();
        _ordered = 0;
    }

    /// Two triangles a square.
    private static void Order(int squares)
    {
        if (squares <= _ordered)
            return;
        _ordered = Math.Max(1024, squares * 2);
        var order = new int[_ordered * 6];
        for (int i = 0; i < order.Length; i++)
            order[i] = i / 6 * 4 + (i % 6) switch { 0 or 3 => 0, 1 => 1, 2 or 4 => 2, _ => 3 };
        _order.Write<int>(order, often: false);
    }
}
