/*
 * Reads the two equipped abilities from the saved game and writes their names, on creation and at
 * each change of the loadout.
 */
namespace Drossen;

/// <summary>Shows the names of the equipped abilities.</summary>
public sealed class LoadoutLabels : Component
{
    internal Label _primaryAbility = null!, _secondaryAbility = null!;

    protected override void OnCreate()
    {
        UpdateLabels();
        EventManager.OnLoadoutChange.Add(UpdateLabels);
    }

    public void UpdateLabels()
    {
        _primaryAbility.Text = NameOf(GameData.SaveGameData.primaryAbility);
        _secondaryAbility.Text = NameOf(GameData.SaveGameData.secondaryAbility);
    }

    /// <summary>
    /// An empty slot shows a dash; an id without a known name shows nothing.
    /// </summary>
    private static string NameOf(string? id) => id is null or "" ? "–" : GameData.GetAbilityName(id) ?? "";
}
