namespace Engine;

/// <summary>How the picture sets a thing apart from the floor: by outline, rim and fill light.</summary>
public enum ClassMark { Prop, Pickup, Enemy, Player }

/// <summary>Shows a model where its object stands.</summary>
public sealed class Renderer : Component
{
    internal static readonly List<Renderer> All = [];

    private Material?[] _materials = [];
    private int _place;

    /// <summary>Name of a model's recipe.</summary>
    public string Model
    {
        get;
        set
        {
            field = value;
            Shape = value == "" ? null : Models.Get(value);
            if (Shape != null)
                Drawing.Expect(Shape.Patterns, Traits.None);
        }
    } = "";

    /// <summary>Triangles to show in place of a model.</summary>
    public Mesh? Mesh
    {
        get;
        set
        {
            field = value;
            if (value != null)
                Drawing.Expect(value);
        }
    }
    public ClassMark Mark { get; set; }
    public Color Tint { get; set; } = Color.White;
    /// <summary>Scale x, y and offset x, y of the part of the material's picture that is shown, from the bottom left.</summary>
    public Vector4 TextureWindow { get; set; } = new(1, 1, 0, 0);
    /// <summary>Throws shadows.</summary>
    public bool Cast { get; set; } = true;
    /// <summary>Nothing but its shadow is seen: things above the camera.</summary>
    public bool IsUnseen { get; set; }
    /// <summary>Radius of a soft dark disc on the floor below it; none at 0.</summary>
    public float Shade { get; set; }
    /// <summary>Pushes its top over, in units along its own axes: grass that gives way.</summary>
    public Vector2 Bend { get; set; }
    /// <summary>Within the view of any camera. What is switched off and on again is reported anew.</summary>
    public bool IsVisible { get; private set; }

    /// <summary>One for each slot of the model, read and written whole; none shows the model's own colours. The materials are shared, the array is not.</summary>
    public Material?[] Materials
    {
        get
        {
            var worn = new Material?[Math.Max(_materials.Length, Shape?.Slots ?? 0)];
            for (int slot = 0; slot < worn.Length; slot++)
                worn[slot] = MaterialOf(slot);
            return worn;
        }
        set => _materials = [.. value];
    }

    /// <summary>That of the first slot.</summary>
    public Material? Material
    {
        get => MaterialOf(0);
        set
        {
            if (_materials.Length == 0)
                _materials = new Material?[1];
            _materials[0] = value;
        }
    }

    internal Model? Shape { get; private set; }
    /// <summary>A ball round what is shown, in the world.</summary>
    internal Vector3 Middle { get; private set; }
    internal float Radius { get; private set; }

    internal int MaterialCount => _materials.Length;

    /// <summary>Slots without one of their own wear the last one.</summary>
    internal Material? MaterialOf(int slot) => _materials.Length == 0 ? null : _materials[Math.Min(slot, _materials.Length - 1)];

    internal void Measure()
    {
        var bounds = Mesh?.Bounds ?? Shape?.Bounds ?? default;
        var scale = Vector3.Abs(Transform.Scale);
        Middle = Transform.ToWorld(bounds.Center);
        Radius = bounds.Size.Length() / 2 * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z));
    }

    internal void SetVisible(bool visible)
    {
        if (IsVisible == visible)
            return;
        IsVisible = visible;
        var hook = visible ? Hook.Visible : Hook.Invisible;
        var components = Object.Components;
        for (int i = 0; i < components.Count; i++)
            if (components[i].Hooks.Has(hook) && components[i].IsActive && components[i].HasStarted)
                components[i].Call(hook);
    }

    protected override void OnEnable()
    {
        _place = All.Count;
        All.Add(this);
    }

    protected override void OnDisable()
    {
        var last = All[^1];
        (All[_place], last._place) = (last, _place);
        All.RemoveAt(All.Count - 1);
        if (Object.IsActive)
            SetVisible(false);
        IsVisible = false;
    }
}
