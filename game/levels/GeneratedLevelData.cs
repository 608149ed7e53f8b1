namespace Drossen;

/// The stored layouts of a level. Names and order are those of the file.
public sealed class GeneratedLevelData
{
    public string levelId = "";
    public int totCombinations;
    public List<LevelPartsCombination> combinations = [];
}

public sealed class LevelPartsCombination
{
    public List<GeneratedLevelPartData> levelPartsData = [];
    public List<string> doorsAnchorsIds = [];           // one for each joint: the anchor on the part that stood first
}

public sealed class GeneratedLevelPartData
{
    public string id = "";
    public Vector2 position;                            // x, and z as y
    public int rotationY;
    public List<AnchorData> anchorsData = [];
    public int indexInCombination;
}

public sealed class AnchorData
{
    public bool connected;
    public bool secret;
}
