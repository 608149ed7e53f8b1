namespace Drossen;

/// <summary>The levels in play order: the name of each is that of its scene and of its record.</summary>
public sealed class LevelsListData
{
    public List<string> levelsList = [];
    public List<LevelWayVO> ways = [];

    internal bool IsLast(int level) => level == levelsList.Count - 1;

    /// <summary>The last level leads nowhere.</summary>
    internal int After(SaveGameDataVO run)
    {
        if (run.level < 0 || run.level >= levelsList.Count || IsLast(run.level))
            return run.level;
        var way = ways.Find(way => way.from == levelsList[run.level] && way.IsOpen(run));
        return way == null ? run.level + 1 : levelsList.IndexOf(way.to);
    }
}
