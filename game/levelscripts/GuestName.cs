namespace Drossen;

/// <summary>Painted words with the volunteer's own name in place of `[NAME]`.</summary>
public sealed class GuestName : Component
{
    internal WorldText _label = null!;
    /// <summary>The id of a text in the level's lines, in place of its own words.</summary>
    internal string _line = "";

    protected override void OnStart()
    {
        var guest = GameData.SaveGameData.employeeData;
        string text = _line != "" ? Catalogs.ReadLines(GameData.LevelData.id).First(line => line.id == _line).Text : _label.Text;
        _label.Text = text.Replace("[NAME]", $"{guest.firstName} {guest.lastName}").ToUpperInvariant();
    }
}
