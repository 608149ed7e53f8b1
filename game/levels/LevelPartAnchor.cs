namespace Drossen;

/// An opening at the edge of a part, where another part can be joined. Its name is unique among the parts of a level.
public sealed class LevelPartAnchor : Component
{
    /// Where the opening faces, in the part's own frame: 0, 90, 180 or 270.
    public int Heading;
    public bool Connected;
    /// The joint leads into a secret part.
    public bool Secret;

    /// What stands in the joint, where that has no door.
    internal SceneObject? _passage;

    public string LevelPartName => Object.Parent!.Name;
}
