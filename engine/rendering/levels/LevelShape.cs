namespace Engine;

/// The floors and walls of a level part, built from its cells and lit by the baked lamps of the whole level. They show on its children "Floor" and "Walls".
public sealed class LevelShape : Component
{
    private static readonly Dictionary<(CellMap, LevelStyle), (Mesh Floor, Mesh Walls)> _built = [];

    /// Set before the part is created; parts that share both share their meshes.
    public CellMap Cells { get; set; } = new(0, 0);
    public LevelStyle Style { get; set; } = new();
    /// The roof lies over it like over all that is no room, and no lamp shines out.
    public bool IsRoofed
    {
        get;
        set
        {
            field = value;
            LightPlan.Change();
        }
    }

    protected override void OnCreate()
    {
        if (!_built.TryGetValue((Cells, Style), out var meshes))
            _built[(Cells, Style)] = meshes = (LevelMesh.Floor(Cells, Style), LevelMesh.Walls(Cells, Style));
        Show("Floor", meshes.Floor).Cast = false;       // nothing lies below it
        Show("Walls", meshes.Walls);
    }

    /// On a child that is there already, where there is one.
    private Renderer Show(string name, Mesh mesh)
    {
        var child = Object.Child(name) ?? Object.AddChild(name);
        var renderer = child.Get<Renderer>() ?? child.Add<Renderer>();
        renderer.Mesh = mesh;
        return renderer;
    }

    protected override void OnEnable() => LightPlan.Add(this);
    protected override void OnDisable() => LightPlan.Remove(this);

    /// Where the middle of each cell lies on the plan of the whole level.
    internal void ForEachCell(Action<Vector2, CellKind> visit)
    {
        for (int z = 0; z < Cells.Height; z++)
            for (int x = 0; x < Cells.Width; x++)
                if (Cells[x, z].Kind != CellKind.Nothing)
                {
                    var at = Transform.ToWorld(Cells.Middle(x, z));
                    visit(new(at.X, at.Z), Cells[x, z].Kind);
                }
    }
}
