namespace Drossen;

public sealed class GeneratedLevelPartData
{
    public string id = "";
    public Vector2 position;                            // x, and z as y
    public int rotationY;
    public List<AnchorData> anchorsData = [];
    public int indexInCombination;
}
