namespace Engine;

/// <summary>What an element draws itself with, in its own units. The origin is its pivot.</summary>
public sealed class Brush : IVisitor
{
    /// <summary>From so many pixels on a plain colour is drawn apart from text; smaller ones would only part it.</summary>
    private const float LARGE = 10000;

    private Matrix3x2 _toScreen;
    private Rect _clip;
    private float _opacity;
    private bool _isUpright;

    internal readonly Sheet Sheet = new();

    /// <summary>The element's rectangle.</summary>
    public Rect Area { get; private set; }
    /// <summary>The size of a canvas pixel.</summary>
    public float Pixel { get; internal set; } = 1;

    void IVisitor.Visit(Element element, in Frame frame, Rect clip)
    {
        if (frame.ToScreen.GetDeterminant() == 0)
            return;
        (_toScreen, Area, _clip, _opacity) = (frame.ToScreen, frame.Area, clip, frame.Opacity);
        _isUpright = _toScreen is { M12: 0, M21: 0 };
        element.Paint(this);
    }

    /// <summary>Whether anything from one height to the other may be seen.</summary>
    internal bool Sees(float bottom, float top)
    {
        if (!_isUpright)
            return true;
        float a = bottom * _toScreen.M22 + _toScreen.M32, b = top * _toScreen.M22 + _toScreen.M32;
        return MathF.Max(a, b) > _clip.Min.Y && MathF.Min(a, b) < _clip.Max.Y;
    }

    /// <summary>Edges lie on whole pixels; what has any size is at least one pixel wide.</summary>
    public void Fill(Rect area, Color color)
    {
        var a = ToPixels(area.Min);
        var b = ToPixels(area.Max);
        if (_isUpright)
        {
            if (a.X == b.X && area.Width != 0)
                b.X++;
            if (a.Y == b.Y && area.Height != 0)
                b.Y++;
            Square(null, new(a, b), new(Atlas.Plain, Atlas.Plain), color, MathF.Abs((b.X - a.X) * (b.Y - a.Y)) < LARGE ? InkKind.Text : InkKind.Plain);
        }
        else
            Turned(null, area, new(Atlas.Plain, Atlas.Plain), color);
    }

    /// <summary>Inside the edges of `area`; `width` is in canvas pixels.</summary>
    public void Frame(Rect area, Color color, float width = 1)
    {
        float w = width * Pixel;
        var (min, max) = (area.Min, area.Max);
        Fill(new(new(min.X, max.Y - w), max), color);
        Fill(new(min, new(max.X, min.Y + w)), color);
        Fill(new(new(min.X, min.Y + w), new(min.X + w, max.Y - w)), color);
        Fill(new(new(max.X - w, min.Y + w), new(max.X, max.Y - w)), color);
    }

    /// <summary>`width` is in canvas pixels.</summary>
    public void Line(Vector2 from, Vector2 to, Color color, float width = 1)
    {
        var along = to - from;
        if (along == default)
            return;
        var side = Vector2.Normalize(new(-along.Y, along.X)) * width * Pixel / 2;
        Corners(null, from - side, from + side, to + side, to - side, new(Atlas.Plain, Atlas.Plain), color);
    }

    /// <summary>`window` is the part of the picture that is shown, 0 to 1 from its lower left corner.</summary>
    public void Picture(Picture picture, Rect area, Color tint, Rect window)
    {
        var size = new Vector2(picture.Width, picture.Height);
        var dots = new Rect(window.Min * size, window.Max * size);
        if (_isUpright)
            Square(picture, ToPixels(area), dots, tint, InkKind.Picture);
        else
            Turned(picture, area, dots, tint);
    }

    /// <summary>`at` is the upper left corner of the first letter, `dot` the size of the font's dots. Returns the width.</summary>
    public float Write(ReadOnlySpan<char> line, Vector2 at, Color color, float dot)
    {
        float start = at.X;
        if (_isUpright)
            at = ToUnits(ToPixels(at));
        char before = default;
        foreach (char c in line)
        {
            int advance = Font.Advance(c);
            at.X += Font.Air(before, c) * dot;
            before = c;
            if (c > ' ' && c != '\u00A0')
                Write(Font.Get(c), advance > 0 ? at : at - new Vector2(Font.Get(c).Width * dot, 0), color, dot);
            at.X += advance * dot;
        }
        return at.X - start;
    }

    /// <summary>The same, but what stands in square brackets looks like keys, with "/" between them. Nothing moves by it but a sign that ends a sentence: it comes closer.</summary>
    public float WriteKeys(ReadOnlySpan<char> line, Vector2 at, Color color, float dot)
    {
        float start = at.X;
        while (!line.IsEmpty)
        {
            int open = line.IndexOf('['), close = open < 0 ? -1 : line[open..].IndexOf(']') + open;
            if (close <= open)
            {
                at.X += Write(line, at, color, dot);
                break;
            }
            at.X += Write(line[..open], at, color, dot);
            at.X += 8 * dot;
            for (var keys = line[(open + 1)..close]; !keys.IsEmpty;)
            {
                int end = keys[1..].IndexOf('/') + 1;
                var key = end > 0 ? keys[..end] : keys;
                WriteKey(key, at, color, dot);
                at.X += (Font.Width(key) + 8) * dot;
                keys = end > 0 ? keys[(end + 1)..] : default;
            }
            line = line[(close + 1)..];
            if (line is ['.' or ',' or ':' or ';' or ')', ..])
                at.X -= 4 * dot;
        }
        return at.X - start;
    }

    private void WriteKey(ReadOnlySpan<char> key, Vector2 at, Color color, float dot)
    {
        const int Rim = 3;
        Fill(Rect.Of(at.X - Rim * dot, at.Y - 15 * dot, (Font.Width(key) + 2 * Rim - 1) * dot, 15 * dot), color);
        Write(key, at, new(0.02f, 0.04f, 0.035f), dot);
    }

    private void Write(Glyph glyph, Vector2 at, Color color, float dot)
    {
        if (glyph.Turn != Atlas.Turn)
            Atlas.Place(glyph);
        const int Reach = Atlas.Reach;
        int left = -Reach, right = glyph.Width + Reach, top = glyph.Top - Reach, bottom = glyph.End + Reach;
        var area = new Rect(at + new Vector2(left, -bottom) * dot, at + new Vector2(right, -top) * dot);
        var dots = new Rect(new(glyph.X + left, glyph.Y + bottom), new(glyph.X + right, glyph.Y + top));
        if (_isUpright)
            Square(null, new(Vector2.Transform(area.Min, _toScreen), Vector2.Transform(area.Max, _toScreen)), dots, color);
        else
            Turned(null, area, dots, color);
    }

    /// <summary>What a camera has drawn.</summary>
    internal void Scene(Picture picture, Rect area, Color color) =>
        Square(picture, ToPixels(area), new(default, new(picture.Width, picture.Height)), color, InkKind.Scene);

    /// <summary>Edges on whole pixels.</summary>
    private Rect ToPixels(Rect area) => new(ToPixels(area.Min), ToPixels(area.Max));

    private Vector2 ToPixels(Vector2 point)
    {
        point = Vector2.Transform(point, _toScreen);
        return _isUpright ? new(MathF.Round(point.X), MathF.Round(point.Y)) : point;
    }

    private Vector2 ToUnits(Vector2 pixel) => new((pixel.X - _toScreen.M31) / _toScreen.M11, (pixel.Y - _toScreen.M32) / _toScreen.M22);

    private uint ToBytes(Color color) => (color with { A = color.A * _opacity }).ToBytes();

    /// <summary>In screen pixels, cut to what may be seen.</summary>
    private void Square(Picture? picture, Rect at, Rect dots, Color color, InkKind kind = InkKind.Text)
    {
        var seen = at.Within(_clip);
        uint bytes = ToBytes(color);
        if (seen.IsEmpty || bytes >> 24 == 0)
            return;
        if (seen != at)
        {
            var scale = dots.Size / at.Size;
            dots = new(dots.Min + (seen.Min - at.Min) * scale, dots.Max + (seen.Max - at.Max) * scale);
        }
        var ink = Sheet.Add(picture, kind);
        ink[0] = new(seen.Min, dots.Min, bytes);
        ink[1] = new(new(seen.Min.X, seen.Max.Y), new(dots.Min.X, dots.Max.Y), bytes);
        ink[2] = new(seen.Max, dots.Max, bytes);
        ink[3] = new(new(seen.Max.X, seen.Min.Y), new(dots.Max.X, dots.Min.Y), bytes);
    }

    /// <summary>Not cut: what is turned is small.</summary>
    private void Turned(Picture? picture, Rect area, Rect dots, Color color) =>
        Corners(picture, area.Min, new(area.Min.X, area.Max.Y), area.Max, new(area.Max.X, area.Min.Y), dots, color);

    private void Corners(Picture? picture, Vector2 a, Vector2 b, Vector2 c, Vector2 d, Rect dots, Color color)
    {
        uint bytes = ToBytes(color);
        var ink = Sheet.Add(picture, picture == null ? InkKind.Text : InkKind.Picture);
        ink[0] = new(Vector2.Transform(a, _toScreen), dots.Min, bytes);
        ink[1] = new(Vector2.Transform(b, _toScreen), new(dots.Min.X, dots.Max.Y), bytes);
        ink[2] = new(Vector2.Transform(c, _toScreen), dots.Max, bytes);
        ink[3] = new(Vector2.Transform(d, _toScreen), new(dots.Max.X, dots.Min.Y), bytes);
    }
}
