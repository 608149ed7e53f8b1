namespace Engine;

/// How the picture sets a thing apart from the floor.
public enum ClassMark { Prop, Pickup, Enemy, Player }

/// Shows a model where its object stands.
public sealed class Renderer : Component
{
    private Material[] _materials = [];

    /// Name of a model's recipe.
    public string Model { get; set; } = "";
    public ClassMark Mark { get; set; }
    public Color Tint { get; set; } = Color.White;
    /// Scale x, y and offset x, y of the part of the material's picture that is shown, from the bottom left.
    public Vector4 TextureWindow { get; set; } = new(1, 1, 0, 0);
    /// Throws shadows.
    public bool Cast { get; set; } = true;
    /// A soft dark disc of this radius below it; none at 0.
    public float Shade { get; set; }
    /// Within the view of any camera since the last drawn frame.
    public bool IsVisible { get; internal set; }

    /// One for each slot of the model, read and written whole. The materials are shared, the array is not.
    public Material[] Materials
    {
        get => [.. _materials];
        set => _materials = [.. value];
    }

    /// That of the first slot.
    public Material? Material
    {
        get => _materials.Length > 0 ? _materials[0] : null;
        set
        {
            if (_materials.Length == 0)
                _materials = new Material[1];
            _materials[0] = value!;
        }
    }
}
