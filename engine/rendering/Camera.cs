namespace Engine;

/// <summary>A view of the scene. Points on the screen are in pixels, y up from the bottom left; their z is the depth before the camera.</summary>
public sealed class Camera : Component
{
    private static readonly List<Camera> _all = [];

    /// <summary>The active ones, in their order.</summary>
    internal static List<Camera> All => _all;

    /// <summary>Vertical, in degrees.</summary>
    public float FieldOfView { get; set; } = 60;
    public float Near { get; set; } = 1;
    public float Far { get; set; } = 1000;
    /// <summary>Later ones draw over earlier ones.</summary>
    public int Order
    {
        get;
        set
        {
            field = value;
            if (_all.Remove(this))
                Insert();
        }
    }

    /// <summary>The layers of objects that it shows.</summary>
    public int Layers { get; set; } = Engine.Layers.All & ~(1 << Engine.Layers.Interface);
    /// <summary>The dark at the edge of the view; not for maps.</summary>
    public bool HasFog { get; set; } = true;
    /// <summary>While time stands still its picture is drawn only once a second: for one that views cover.</summary>
    public bool RestsInPause { get; set; }
    /// <summary>What it draws into; none is the screen.</summary>
    public Picture? Target { get; set; }

    /// <summary>Width by height; that of its picture or the screen until it is set.</summary>
    public float Aspect
    {
        get => field > 0 ? field : (float)Width / Height;
        set;
    }

    /// <summary>The active one that is seen on the screen; none is a valid state.</summary>
    public static Camera? Main
    {
        get
        {
            for (int i = _all.Count - 1; i >= 0; i--)
                if (_all[i].Target == null)
                    return _all[i];
            return null;
        }
    }

    internal int Width => Target?.Width ?? Display.Width;
    internal int Height => Target?.Height ?? Display.Height;

    /// <summary>Half of what is seen at depth 1, across and up.</summary>
    internal Vector2 Reach
    {
        get
        {
            float up = MathF.Tan(FieldOfView * MathF.PI / 360);
            return new(up * Aspect, up);
        }
    }

    public Vector3 ToScreen(Vector3 point)
    {
        Matrix4x4.Invert(Transform.Lag, out var ahead);
        var p = Vector3.Transform(Vector3.Transform(point, ahead) - Transform.Position, Quaternion.Inverse(Transform.Rotation));
        var reach = Reach * MathF.Max(MathF.Abs(p.Z), 1e-5f);
        return new((p.X / reach.X + 1) / 2 * Width, (p.Y / reach.Y + 1) / 2 * Height, p.Z);
    }

    public Vector3 ToWorld(Vector2 screen, float depth)
    {
        var reach = Reach;
        var p = new Vector3((screen.X / Width * 2 - 1) * reach.X, (screen.Y / Height * 2 - 1) * reach.Y, 1) * depth;
        return Vector3.Transform(Transform.Position + Vector3.Transform(p, Transform.Rotation), Transform.Lag);
    }

    public Ray Ray(Vector2 screen)
    {
        var from = Transform.DrawnPosition;
        return new(from, Vector3.Normalize(ToWorld(screen, 1) - from));
    }

    protected override void OnEnable() => Insert();
    protected override void OnDisable() => _all.Remove(this);

    private void Insert()
    {
        int place = _all.Count;
        while (place > 0 && _all[place - 1].Order > Order)
            place--;
        _all.Insert(place, this);
    }
}
