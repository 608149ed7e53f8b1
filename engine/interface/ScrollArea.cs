namespace Engine;

/// <summary>A window on a column that may be higher than itself. What hangs below it hangs in the column.</summary>
public sealed class ScrollArea : Element
{
    public ScrollArea() => Clips = true;

    /// <summary>1 shows the column's top, 0 its end.</summary>
    public float Offset { get; set; } = 1;
    public float ContentHeight { get; set; }
    /// <summary>Moves by so much at a time, so that no row is cut; 0 for any distance.</summary>
    public float Step { get; set; }

    internal override Frame Inside(in Frame own)
    {
        float beyond = MathF.Max(0, ContentHeight - own.Area.Height);
        float up = (1 - Offset) * beyond;
        if (Step > 0)
            up = MathF.Round(up / Step) * Step;
        return own with { Area = new(own.Area.Min + new Vector2(0, up - beyond), own.Area.Max + new Vector2(0, up)) };
    }

    protected override void Draw(Brush brush) { }
}
