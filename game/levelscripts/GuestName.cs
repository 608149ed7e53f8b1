namespace Drossen;

/// Words that were written for this volunteer, before he came: `[NAME]`.
public sealed class GuestName : Component
{
    internal WorldText _label = null!;

    protected override void OnStart()
    {
        var guest = GameData.saveGameData.employeeData;
        _label.Text = _label.Text.Replace("[NAME]", $"{guest.firstName} {guest.lastName}".ToUpperInvariant());
    }
}
