namespace Drossen;

public sealed class LevelPartsCombination
{
    public List<GeneratedLevelPartData> levelPartsData = [];
    public List<string> doorsAnchorsIds = [];           // one for each joint: the anchor on the part that stood first
}
