namespace Engine;

/// What a text recipe describes. Name, bones and bounds are there at once; meshes are made when first asked for, so never where nothing is drawn.
public sealed class Model
{
    private Recipe _recipe;
    private volatile Mesh? _mesh;
    private Mesh? _cheapMesh;
    private bool _isAsked;

    internal Model(string name, Recipe recipe)
    {
        Name = name;
        _recipe = recipe;
        Bones = [.. recipe.Bones];
        Bounds = recipe.Bounds;
    }

    public string Name { get; }
    public Bone[] Bones { get; private set; }
    /// The box round it, at rest.
    public Bounds Bounds { get; private set; }

    /// The cheap one until the real one has been made in the background: upload it anew whenever it is another one.
    public Mesh Mesh
    {
        get
        {
            if (_mesh is { } mesh)
                return mesh;
            if (!_isAsked)
            {
                _isAsked = true;
                Models.InBackground(() => MakeNow());
            }
            return CheapMesh;
        }
    }

    /// For crowds and for what is far away.
    public Mesh CheapMesh => _cheapMesh ??= Modeller.Make(_recipe, true);

    public int BoneNumber(string name) => Array.FindIndex(Bones, b => b.Name == name);

    /// On the calling thread.
    internal Mesh MakeNow()
    {
        var recipe = _recipe;
        var mesh = Modeller.Make(recipe, false);
        if (recipe == _recipe)
            _mesh = mesh;
        return mesh;
    }

    /// The text has changed.
    internal void Take(Recipe recipe)
    {
        _recipe = recipe;
        Bones = [.. recipe.Bones];
        Bounds = recipe.Bounds;
        (_mesh, _cheapMesh, _isAsked) = (null, null, false);
    }
}
