namespace Engine;

/// <summary>The floors and walls of a level part, built from its cells and lit by the baked lamps of the whole level. They show on its children "Floor" and "Walls", and what fills its pits on "Surface".</summary>
public sealed class LevelShape : Component
{
    private static readonly Dictionary<(CellMap, LevelStyle), WeakReference<Meshes>> _built = [];
    private Meshes? _meshes;        // held, or they would be built again

    /// <summary>Set before the part is created; parts that share both share their meshes.</summary>
    public CellMap Cells { get; set; } = new(0, 0);
    public LevelStyle Style { get; set; } = new();
    /// <summary>The roof lies over it like over all that is no room, no lamp shines out, and no crest of its walls rises through.</summary>
    public bool IsRoofed
    {
        get;
        set
        {
            field = value;
            Object.Child("Walls")?.Get<Renderer>()?.Enabled = !value;
            LightPlan.Change();
        }
    }

    protected override void OnCreate()
    {
        if (!_built.TryGetValue((Cells, Style), out var known) || !known.TryGetTarget(out var meshes))
            _built[(Cells, Style)] = new(meshes = new(LevelMesh.Floor(Cells, Style), LevelMesh.Walls(Cells, Style), PitMesh.Surface(Cells, Style)));
        _meshes = meshes;
        Show("Floor", meshes.Floor).Cast = false;       // nothing lies below it
        Show("Walls", meshes.Walls).Enabled = !IsRoofed;
        if (meshes.Surface.Vertices.Length > 0)
            Show("Surface", meshes.Surface).Cast = false;
    }

    /// <summary>On a child that is there already, where there is one.</summary>
    private Renderer Show(string name, Mesh mesh)
    {
        var child = Object.Child(name) ?? Object.AddChild(name);
        var renderer = child.Get<Renderer>() ?? child.Add<Renderer>();
        renderer.Mesh = mesh;
        return renderer;
    }

    protected override void OnEnable() => LightPlan.Add(this);
    protected override void OnDisable() => LightPlan.Remove(this);

    /// <summary>The way that what fills its pits goes at a place of the world; none where there is no pit.</summary>
    public Vector2? FlowAt(Vector3 place)
    {
        var own = Transform.ToLocal(place);
        var (x, z) = Cells.At(new(own.X, own.Z));
        if (!Cells.IsPit(x, z))
            return null;
        var flow = Flows.At(Cells, own) + Style.PitOf(Cells[x, z]).Drift;
        var way = Transform.DirectionToWorld(new(flow.X, 0, flow.Y));
        return new(way.X, way.Z);
    }

    /// <summary>What one treads on at a place of the world.</summary>
    public Pattern GroundAt(Vector3 place)
    {
        var own = Transform.ToLocal(place);
        var (x, z) = Cells.At(new(own.X, own.Z));
        var cell = Cells[x, z];
        return cell.Kind switch { CellKind.Bridge => Style.Bridge.Pattern, CellKind.Floor => Style.Floors[cell.Finish].Pattern, _ => Style.Floors[0].Pattern };
    }

    /// <summary>With the way from the plan of the level to the part's own space.</summary>
    internal LevelPlan.SoftPart OnPlan()
    {
        Vector3 corner = Transform.ToLocal(default), right = Transform.ToLocal(Vector3.UnitX) - corner, up = Transform.ToLocal(Vector3.UnitZ) - corner;
        return new(Cells, _rooms ??= Outline.OfRooms(Cells, Style), new(right.X, right.Z, up.X, up.Z, corner.X, corner.Z));
    }
    private Outline? _rooms;

    /// <summary>They last as long as a part that shows them: those of all levels would fill the memory.</summary>
    private sealed record Meshes(Mesh Floor, Mesh Walls, Mesh Surface);

    /// <summary>Where the middle of each cell lies on the plan of the whole level.</summary>
    internal void ForEachCell(Action<Vector2, Cell> visit)
    {
        for (int z = 0; z < Cells.Height; z++)
            for (int x = 0; x < Cells.Width; x++)
                if (Cells[x, z].Kind != CellKind.Nothing)
                {
                    var at = Transform.ToWorld(Cells.Middle(x, z));
                    visit(new(at.X, at.Z), Cells[x, z]);
                }
    }
}
