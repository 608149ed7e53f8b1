namespace Drossen.Content;

/// <summary>Builds the parts that the screens share. Each hangs from a corner of its parent by the same corner of its own.</summary>
internal static class Terminal
{
    /// <summary>From the edge of the screen to what stands on it, and from its top to the first line.</summary>
    internal const float LEFT = 40, TOP = -52, HEAD = 34;

    /// <summary>The whole rows that have room between a height and the screen's foot.</summary>
    internal static float RowsBelow(float top, float rowHeight) => MathF.Floor((482 + top) / rowHeight) * rowHeight;

    internal static T Add<T>(SceneObject parent, string name, Vector2 corner, float x, float y, float width = 0, float height = 0) where T : Element, new()
    {
        var element = parent.AddChild(name).Add<T>();
        element.Hang(corner, x, y);
        element.Size = new(width, height);
        return element;
    }

    /// <summary>Shows nothing itself.</summary>
    internal static Image Place(SceneObject parent, string name, Vector2 corner, float x, float y, float width = 0, float height = 0)
    {
        var place = Add<Image>(parent, name, corner, x, y, width, height);
        place.Color = Color.Clear;
        return place;
    }

    /// <summary>A corner whose contents grow with the size that the player has chosen.</summary>
    internal static SceneObject Sized(SceneObject root, string name, Vector2 corner, bool isPickUpView = false)
    {
        var sizes = root.Get<UISizeManager>() ?? root.Add<UISizeManager>();
        sizes._itemPickupViewException = isPickUpView;
        var outer = Place(root, name, corner, 0, 0);
        sizes._transforms.Add(outer.Transform);
        var inner = Place(outer.Object, "Usual", Corner.Center, 0, 0).Object;
        float usual = isPickUpView ? 0.85f : 0.75f;
        inner.Transform.LocalScale = new(1 / usual);
        return inner;
    }

    /// <summary>Covers what lies below.</summary>
    internal static Image Cover(SceneObject parent, Color color)
    {
        var cover = Add<Image>(parent, "Cover", Corner.Center, 0, 0);
        (cover.Stretch, cover.Color) = (Vector2.One, color);
        return cover;
    }

    /// <summary>Darkens a picture toward the left, where the rows stand.</summary>
    internal static void Shade(SceneObject parent)
    {
        const int STEPS = 64;
        var dots = new byte[STEPS * 4];
        for (int i = 0; i < STEPS; i++)
            dots[i * 4 + 3] = (byte)(235 * (0.5f + 0.5f * MathF.Cos(MathF.PI * i / STEPS)));
        var shade = Cover(parent, Color.White);
        (shade.Picture, shade.Stretch) = (new(STEPS, 1, dots), new(0.62f, 1));
        shade.Hang(Corner.Left);
    }

    /// <summary>The canvas is seen through the bent glass of an old tube, still sharp enough to read from afar.</summary>
    internal static ScreenEffects Glass(SceneObject canvas)
    {
        var glass = canvas.Add<ScreenEffects>();
        foreach (var (effect, strength) in new[] { (glass.Bloom, 1f), (glass.LensCurve, 0.008f), (glass.ColourFringe, 0.16f), (glass.ScanLines, 0.2f), (glass.Vignette, 0.2f) })
            (effect.Enabled, effect.Strength) = (true, strength);
        canvas.Add<ScreenSettings>();
        return glass;
    }

    /// <summary>A full-screen view over play.</summary>
    internal static T Overview<T>(SceneObject o, Func<string> title, float referenceWidth = 0) where T : InGameOverview, new()
    {
        var canvas = o.Add<Canvas>();
        (canvas.Order, canvas.ReferenceWidth) = (100, referenceWidth);
        var view = o.Add<T>();
        view._effects = Glass(o);
        Cover(o, Hue.Night with { A = 0.94f });
        Desk(o, title);
        KeyLine(o);
        return view;
    }

    /// <summary>A scene that is one screen; the coming level may lie behind its words, `level` tells how clearly.</summary>
    internal static SceneObject Screen(string name, Func<string>? title = null, float referenceWidth = 0, float level = 0, Action<SceneObject>? addBehind = null)
    {
        var o = new SceneObject(name);
        o.Add<Canvas>().ReferenceWidth = referenceWidth;
        Glass(o);
        Cover(o, Hue.Night);
        if (level > 0)
            Scenery.AddBehind(o, level);
        addBehind?.Invoke(o);
        Desk(o, title);
        return o;
    }

    /// <summary>Frames the whole screen, with a foot for the line of its keys.</summary>
    internal static void Desk(SceneObject o, Func<string>? title = null)
    {
        var desk = Add<Desk>(o, "Desk", Corner.Center, 0, 0);
        (desk.Stretch, desk._titleOf) = (Vector2.One, title);
    }

    internal static Panel Panel(SceneObject parent, Func<string>? title, Vector2 corner, float x, float y, float width, float height)
    {
        var panel = Add<Panel>(parent, "Panel", corner, x, y, width, height);
        panel._titleOf = title;
        return panel;
    }

    /// <summary>One of the views between which a screen changes.</summary>
    internal static T View<T>(SceneObject screen) where T : MenuView, new()
    {
        var o = screen.AddChild(typeof(T).Name);
        o.Active = false;
        var view = o.Add<T>();
        view._canvas = screen.Get<Canvas>()!;
        return view;
    }

    /// <summary>Behind a view's heading and rows, so that they can be read over a picture.</summary>
    internal static void Ground(SceneObject view, float top, float width, float height)
    {
        const float Edge = 12;
        Panel(view, null, Corner.TopLeft, LEFT - Edge, top + Edge, width + 2 * Edge, height + 2 * Edge);
    }

    /// <summary>Over a view's rows, which begin `HEAD` below it.</summary>
    internal static void Heading(SceneObject view, string field, float y)
    {
        var heading = Static(view, field, Corner.TopLeft, LEFT, y, Hue.Paper);
        heading.FontSize = 24;
    }

    /// <summary>Parts what lies above and below it.</summary>
    internal static Image Rule(SceneObject parent, Vector2 corner, float x, float y, float width)
    {
        var rule = Add<Image>(parent, "Rule", corner, x, y, width, 1);
        rule.Color = Hue.Line;
        return rule;
    }

    /// <summary>Runs to the left from a corner at the right.</summary>
    internal static Label Text(SceneObject parent, string name, string text, Vector2 corner, float x, float y, Color? color = null)
    {
        var label = Add<Label>(parent, name, corner, x, y);
        (label.Text, label.Align, label.Color) = (text, corner, color ?? Color.White);
        return label;
    }

    /// <summary>Broken at the width.</summary>
    internal static Label Page(SceneObject parent, string name, Vector2 corner, float x, float y, float width, float height)
    {
        var label = Add<Label>(parent, name, corner, x, y, width, height);
        label.Wrap = true;
        return label;
    }

    /// <summary>A line of a menu or list, which lights up with the focus and catches the pointer.</summary>
    internal static Label Row(SceneObject parent, string name, string text, float x, float y, float width, float height)
    {
        var label = FillRow(parent.AddChild(name), width, height);
        label.Object.Parent!.Get<Element>()!.Position = new(x, y);
        label.Text = text;
        return label;
    }

    internal static Label FillRow(SceneObject row, float width, float height)
    {
        var light = row.Add<RowLight>();
        light.Hang(Corner.TopLeft);
        (light.Size, light.CatchesPointer) = (new(width, height), true);
        var label = Add<Label>(row, "Text", Corner.Right, 0, 0, width - 8, height);
        (label.Align, label.Color) = (Corner.Left, Hue.Faint);
        light._label = label;
        return label;
    }

    /// <summary>Between two arrows at the right end of a row.</summary>
    internal static Label Value(Label row, string text, float width)
    {
        var label = Add<Label>(row.Object, "Value", Corner.Right, -4, 0, width, row.Size.Y);
        (label.Text, label.Align, label.Color) = (text, Corner.Center, Hue.Faint);
        Arrow("BtnLeft", '◄', Corner.Left);
        Arrow("BtnRight", '►', Corner.Right);
        return label;

        void Arrow(string name, char sign, Vector2 corner)
        {
            var arrow = Add<Image>(label.Object, name, corner, 0, 0);
            (arrow.Picture, arrow.Color) = (Font.Picture(sign), Hue.Signal);
            arrow.Fit();
        }
    }

    /// <summary>What stands in square brackets is shown as a key.</summary>
    internal static Label Hints(SceneObject parent, string text, Vector2 corner, float x, float y)
    {
        var hints = Text(parent, "Hints", text, corner, x, y, Hue.Soft);
        hints.ShowsKeys = true;
        return hints;
    }

    /// <summary>What the keys do now, at the lower left.</summary>
    internal static void KeyLine(SceneObject parent)
    {
        bool isScaled = parent.Get<Canvas>() is { ReferenceWidth: > 0 };
        var hints = Hints(parent, "", Corner.BottomLeft, isScaled ? 36 : 28, isScaled ? 24 : 21);
        hints.Object.Add<KeysHint>()._label = hints;
    }

    /// <summary>Shows a field of the texts in the player's language.</summary>
    internal static Label Static(SceneObject parent, string field, Vector2 corner, float x, float y, Color? color = null)
    {
        var label = Text(parent, field, field, corner, x, y, color ?? Hue.Soft);
        label.Object.Add<StaticLabelLocaleUpdater>();
        return label;
    }

    /// <summary>Beside a scrolling list.</summary>
    internal static (Image Track, Image Thumb) Ruler(SceneObject parent, Vector2 corner, float x, float y, float height)
    {
        var track = Add<Image>(parent, "Track", corner, x, y, 6, height);
        track.Color = Hue.Raised;
        var thumb = Add<Image>(parent, "Thumb", corner, x, y, 6, 40);
        thumb.Color = Hue.Signal;
        return (track, thumb);
    }
}
