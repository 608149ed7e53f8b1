namespace Drossen;

/// <summary>The stored layouts of a level. Names and order are those of the file.</summary>
public sealed class GeneratedLevelData
{
    public string levelId = "";
    public int totCombinations;
    public List<LevelPartsCombination> combinations = [];
}
