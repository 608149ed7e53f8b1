namespace Drossen;

/// <summary>An opening at the edge of a part, where another part can be joined. Its name is unique among the parts of a level.</summary>
public sealed class LevelPartAnchor : Component
{
    /// <summary>Where the opening faces, in the part's own frame: 0, 90, 180 or 270.</summary>
    public int Heading;
    public bool Connected;
    /// <summary>The joint leads into a secret part.</summary>
    public bool Secret;

    /// <summary>What stands in the joint, where that has no door.</summary>
    internal SceneObject? _passage;

    public string LevelPartName => Object.Parent!.Name;
}
