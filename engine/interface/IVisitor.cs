namespace Engine;

/// <summary>Goes through the elements of a canvas in the order in which they are drawn.</summary>
internal interface IVisitor
{
    /// <summary>`clip` is in screen pixels.</summary>
    void Visit(Element element, in Frame frame, Rect clip);
}
