namespace Drossen;

/// The stored layouts of a level. Names and order are those of the file.
public sealed class GeneratedLevelData
{
    public string levelId = "";
    public int totCombinations;
    public List<LevelPartsCombination> combinations = [];
}
