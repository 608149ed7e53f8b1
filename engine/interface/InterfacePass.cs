/*
 * Has the canvases painted into one sheet of corners, uploads it and draws its runs in their
 * order. Neighbouring runs with the same effects gather in the target `_apart`, which is laid over
 * the output before the next group starts; runs without effects go straight to the output. All
 * index arithmetic rests on four corners to a square.
 */
namespace Engine;

/// <summary>Draws the canvases over the finished picture, at its size. One with screen effects is drawn apart and then laid over it.</summary>
internal static class InterfacePass
{
    private static readonly Brush _brush = new();
    /// <summary>
    /// Draw picks a shader by the number of its kind, so the values of InkKind must run from 0
    /// without gaps.
    /// </summary>
    private static readonly Shader[] _shaders = [.. Enum.GetNames<InkKind>().Select(kind => new Shader("interface.vert", "interface.frag", kind.ToUpperInvariant() + "_INK"))];
    private static readonly Texture _atlas = new(Atlas.Width * 2, Atlas.Height, Pixel.Grey, Atlas.Dots);
    private static readonly Target _apart = new(1280, 720, Pixel.Color);
    private static readonly GpuBuffer _corners = new(), _order = GpuBuffer.OfOrder();
    private static readonly VertexArray _squares = new(DescribeSquares);
    private static readonly InkedArea _inked = new();
    private static int _ordered;

    internal static void Draw(Target output)
    {
        Paint();
        var sheet = _brush.Sheet;
        if (sheet.Runs.Count == 0)
            return;
        // Asked only after Paint, which can still change the atlas.
        if (Atlas.IsStale)
            _atlas.Write<byte>(Atlas.Dots);
        Atlas.IsStale = false;
        _corners.Write(sheet.Corners);
        Begin(output);
        Order(sheet.Corners.Length / 4);
        _apart.Resize(output.Width, output.Height);
        ScreenEffects? effects = null;
        int start = 0, first = 0;
        foreach (var run in sheet.Runs)
        {
            if (run.Effects != effects)
            {
                // The group's corners end at `start`, and it must be laid over before `_apart` is
                // cleared for the next one.
                if (effects != null)
                    LayOver(output, effects, sheet.Corners[first..start]);
                (effects, first) = (run.Effects, start);
                if (effects != null)
                    _apart.Clear(Color.Clear);
                Begin(effects == null ? output : _apart);
            }
            Draw(run, start);
            start = run.End;
        }
        // No run follows that would close the last group.
        if (effects != null)
            LayOver(output, effects, sheet.Corners[first..start]);
    }

    /// <summary>What was drawn apart.</summary>
    private static void LayOver(Target output, ScreenEffects effects, ReadOnlySpan<Ink> corners)
    {
        _inked.Find(corners, output.Width, output.Height);
        EffectPass.Show(_apart.Color!, effects, output, _inked.Parts);
    }

    /// <summary>Anew when the atlas was full on the way.</summary>
    private static void Paint()
    {
        int turn;
        // If the atlas changed its turn, corners from earlier in the sheet may name dots that have
        // been replaced, so all is painted again.
        do
        {
            turn = Atlas.Turn;
            _brush.Sheet.Clear();
            Canvas.PaintAll(_brush);
        }
        while (turn != Atlas.Turn);
    }

    private static void Begin(Target target)
    {
        target.Bind();
        Gpu.Depth(test: false, write: false);
        Gpu.Blend(Blending.Layered);
        _squares.Bind();
    }

    private static void Draw(Sheet.Run run, int start)
    {
        var shader = _shaders[(int)run.Kind];
        var ink = run.Picture == null ? _atlas : run.Picture.Texture;
        shader.Use();
        shader.Set("ink", ink, 0);
        shader.Set("inkSize", new Vector2(ink.Width, ink.Height));
        shader.Set("screen", Canvas.Screen);
        // Corners 8 to 20 are three squares: 18 indices, from index 12 on.
        Gpu.DrawTriangles(start / 4 * 6, (run.End - start) / 4 * 6);
    }

    private static void DescribeSquares()
    {
        _corners.Bind();
        VertexArray.Floats(0, 2, Ink.Size, 0);
        VertexArray.Floats(1, 2, Ink.Size, 8);
        VertexArray.Bytes(2, Ink.Size, 16);
        _order.Bind();
        // Makes the next Order fill the index buffer again.
        _ordered = 0;
    }

    /// <summary>Two triangles a square.</summary>
    private static void Order(int squares)
    {
        if (squares <= _ordered)
            return;
        // Room for twice the need, so that a growing interface seldom has to write it again.
        _ordered = Math.Max(1024, squares * 2);
        var order = new int[_ordered * 6];
        // Square 1 gets 4, 5, 6 and 4, 6, 7.
        for (int i = 0; i < order.Length; i++)
            order[i] = i / 6 * 4 + (i % 6) switch { 0 or 3 => 0, 1 => 1, 2 or 4 => 2, _ => 3 };
        _order.Write<int>(order, often: false);
    }
}
