namespace Drossen;

/// The levels in play order: the name of each is that of its scene and of its record.
public sealed class LevelsListData
{
    public List<string> levelsList = [];
}
