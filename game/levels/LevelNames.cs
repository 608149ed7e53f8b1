using System.Text.RegularExpressions;

namespace Drossen;

/// <summary>Words that name a level in the player's language: `{Level8A}`. A long name stands on several lines.</summary>
public sealed partial class LevelNames : Component
{
    internal WorldText _label = null!;

    protected override void OnStart() =>
        _label.Text = LevelId().Replace(_label.Text, id => GameData.Locale.levels.Find(level => level.id == id.Groups[1].Value)!.name.Replace(", ", "\n").ToUpperInvariant());

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex LevelId();
}
