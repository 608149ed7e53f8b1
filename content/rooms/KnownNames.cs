namespace Drossen.Content;

/// <summary>What the names in a room's text must lead to: a misspelt one would leave a door shut for ever, and nobody would know why.</summary>
internal static class KnownNames
{
    private static readonly Dictionary<string, Func<string, bool>> _fields = new()
    {
        ["itemId"] = id => GameData.ItemsData.items.Exists(item => item.id == id),
        ["keyItemId"] = id => GameData.GetKeyItemData(id) != null,
        ["objectiveId"] = IsObjective,
        ["objectiveListened"] = IsObjective,
        ["destroyAfterObjective"] = IsObjective,
        ["messageLocaleID"] = IsText,
        ["messageId"] = IsText,
        ["company"] = kinds => kinds.Split(',').All(kind => Templates.Exists("Objects/Enemies/" + kind)),
    };

    internal static void Check(string field, string name, TextLine line)
    {
        if (name != "" && _fields.TryGetValue(field, out var exists) && !exists(name))
            throw line.Wrong($"there is no {name} for {field}");
    }

    /// <summary>Of whatever level.</summary>
    internal static bool IsObjective(string id) => GameData.Locale.levels.Exists(level => level.objectives.Exists(objective => objective.id == id));

    /// <summary>The daily challenge counts its own.</summary>
    internal static bool IsWave(string id, string level) => int.TryParse(id, out _) || Catalogs.ReadLevel(level).waves.Exists(wave => wave.id == id);

    private static bool IsText(string id) => typeof(Locale).GetField(id) != null;
}
