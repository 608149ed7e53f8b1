namespace Engine;

/// <summary>Finds what lies under a point of the screen.</summary>
internal sealed class Pointer : IVisitor
{
    internal Vector2 Pixel;
    internal List<Element> Found = null!;

    public void Visit(Element element, in Frame frame, Rect clip)
    {
        if (element.CatchesPointer && clip.Contains(Pixel) && Matrix3x2.Invert(frame.ToScreen, out var toElement)
            && frame.Area.Contains(Vector2.Transform(Pixel, toElement)))
            Found.Add(element);
    }
}
