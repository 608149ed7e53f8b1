/*
 * Shifts the element beside it by the shared offset, measured from its first position so that the
 * shifts don't add up.
 */
namespace Drossen;

public sealed class FloatingUIElement : Component
{
    private Element _element = null!;
    private Vector2 _startPosition;

    protected override void OnCreate()
    {
        _element = Get<Element>()!;
        _startPosition = _element.Position;
    }

    protected override void OnFrame() => _element.Position = _startPosition + FloatingUIElementsManager.Instance.Offset;
}
