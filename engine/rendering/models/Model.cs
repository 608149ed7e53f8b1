namespace Engine;

/// <summary>What a text recipe describes. Name, bones and bounds are there at once; meshes are made when first asked for, so never where nothing is drawn.</summary>
public sealed class Model
{
    private Recipe _recipe;
    private volatile Mesh? _mesh, _cheapMesh, _grownMesh, _shadowMesh;
    private Mesh? _standIn;
    private bool _isAsked, _isCheapAsked, _isGrownAsked, _isShadowAsked;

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
    /// <summary>The box round it, at rest.</summary>
    public Bounds Bounds { get; private set; }
    /// <summary>Somebody stands, sits or lies there, and never moves by himself.</summary>
    public bool ShowsBodies => _recipe.ShowsBodies;
    internal int Slots => _recipe.Slots;
    internal Pattern[] Patterns { get; private set; }

    /// <summary>A plain block for the moment until it has been made in the background: upload it anew whenever it is another one.</summary>
    public Mesh Mesh => _mesh ?? Ask(ref _isAsked, Detail.Whole);

    /// <summary>For crowds and for what is far away.</summary>
    public Mesh CheapMesh => _cheapMesh ?? Ask(ref _isCheapAsked, Detail.Cheap);

    /// <summary>For what stands about by hundreds, and is never seen from below.</summary>
    internal Mesh GrownMesh => _grownMesh ?? Ask(ref _isGrownAsked, Detail.Grown);

    /// <summary>What throws its shadow.</summary>
    internal Mesh ShadowMesh => _shadowMesh ?? Ask(ref _isShadowAsked, Detail.Shadow);

    /// <summary>-1 for none.</summary>
    public int BoneNumber(string name)
    {
        for (int i = 0; i < Bones.Length; i++)
            if (Bones[i].Name == name)
                return i;
        return -1;
    }

    private Mesh Ask(ref bool isAsked, Detail detail)
    {
        if (!isAsked)
            Models.InBackground(() => Make(detail));
        isAsked = true;
        return _mesh ?? (_standIn ??= StandIn.Block(_recipe));
    }

    internal Mesh Make(Detail detail)
    {
        var recipe = _recipe;
        var mesh = Modeller.Make(recipe, detail);
        if (recipe != _recipe)
            return mesh;        // the text has changed meanwhile
        switch (detail)
        {
            case Detail.Whole: _mesh = mesh; break;
            case Detail.Cheap: _cheapMesh = mesh; break;
            case Detail.Grown: _grownMesh = mesh; break;
            case Detail.Shadow: _shadowMesh = mesh; break;
        }
        return mesh;
    }

    /// <summary>The text has changed.</summary>
    internal void Take(Recipe recipe)
    {
        _recipe = recipe;
        Bones = [.. recipe.Bones];
        Bounds = recipe.Bounds;
        Patterns = recipe.Patterns;
        _mesh = _cheapMesh = _grownMesh = _shadowMesh = _standIn = null;
        _isAsked = _isCheapAsked = _isGrownAsked = _isShadowAsked = false;
    }
}
