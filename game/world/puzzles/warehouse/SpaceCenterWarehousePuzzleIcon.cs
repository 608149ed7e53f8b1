namespace Drossen;

/// <summary>A mark on the knob's ring: a place on the canvas, and the thing that stands there.</summary>
public sealed class SpaceCenterWarehousePuzzleIcon : Component
{
    internal Renderer _renderer = null!;
    /// <summary>Units of the machine in a canvas pixel.</summary>
    internal float _scale;

    internal string Sign => _renderer.Model;

    internal void MoveTo(Vector2 place)
    {
        Get<Element>()!.Position = place;
        _renderer.Transform.LocalPosition = new(place * _scale, 0);
    }
}
