namespace Engine;

/// What a text recipe describes. Name, bones and bounds are there at once; meshes are made when first asked for, so never where nothing is drawn.
public sealed class Model
{
    private Recipe _recipe;
    private volatile Mesh? _mesh, _cheapMesh;
    private Mesh? _standIn;
    private bool _isAsked, _isCheapAsked;

    internal Model(string name, Recipe recipe)
    {
        Name = name;
        _recipe = recipe;
        Bones = [.. recipe.Bones];
        Bounds = recipe.Bounds;
        Patterns = recipe.Patterns;
    }

    public string Name { get; }
    public Bone[] Bones { get; private set; }
    /// The box round it, at rest.
    public Bounds Bounds { get; private set; }
    internal int Slots => _recipe.Slots;
    internal Pattern[] Patterns { get; private set; }

    /// A plain block for the moment until it has been made in the background: upload it anew whenever it is another one.
    public Mesh Mesh => _mesh ?? Ask(ref _isAsked, isCheap: false);

    /// For crowds and for what is far away.
    public Mesh CheapMesh => _cheapMesh ?? Ask(ref _isCheapAsked, isCheap: true);

    /// -1 for none.
    public int BoneNumber(string name)
    {
        for (int i = 0; i < Bones.Length; i++)
            if (Bones[i].Name == name)
                return i;
        return -1;
    }

    private Mesh Ask(ref bool isAsked, bool isCheap)
    {
        if (!isAsked)
            Models.InBackground(() => Make(isCheap));
        isAsked = true;
        return _mesh ?? (_standIn ??= Modeller.Make(StandIn.Block(_recipe), true));
    }

    internal Mesh Make(bool isCheap)
    {
        var recipe = _recipe;
        var mesh = Modeller.Make(recipe, isCheap);
        if (recipe != _recipe)
            return mesh;        // the text has changed meanwhile
        if (isCheap)
            _cheapMesh = mesh;
        else
            _mesh = mesh;
        return mesh;
    }

    /// The text has changed.
    internal void Take(Recipe recipe)
    {
        _recipe = recipe;
        Bones = [.. recipe.Bones];
        Bounds = recipe.Bounds;
        Patterns = recipe.Patterns;
        _mesh = _cheapMesh = _standIn = null;
        _isAsked = _isCheapAsked = false;
    }
}
