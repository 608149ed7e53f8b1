namespace Engine;

/// Goes through the elements of a canvas in the order in which they are drawn.
internal interface IVisitor
{
    /// `clip` is in screen pixels.
    void Visit(Element element, in Frame frame, Rect clip);
}
