namespace Engine;

/// What a text recipe describes. Name, bones and bounds are there at once; meshes are built in the background when first asked for.
public sealed class Model
{
    private Mesh? _mesh, _cheapMesh;

    internal Model(string name) => Name = name;

    public string Name { get; }
    public Bone[] Bones { get; private set; } = [new("root", -1, default)];
    /// The box round it, at rest.
    public Vector3 Lowest { get; private set; } = new(-1, 0, -1);
    public Vector3 Highest { get; private set; } = new(1, 2, 1);

    /// A stand-in until the real one is built, and for good when the recipe is bad: upload it anew whenever it is another one.
    public Mesh Mesh => _mesh ??= StandIn.Box(Lowest, Highest);

    /// For crowds and for what is far away.
    public Mesh CheapMesh => _cheapMesh ??= Mesh;

    public int BoneNumber(string name) => Array.FindIndex(Bones, b => b.Name == name);
}
