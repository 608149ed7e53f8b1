namespace Drossen;

/// <summary>Shows the number of the sector, 1 to 9 from the start to the end of the level.</summary>
public sealed class Level5SectorLabel : Component
{
    private const int SECTORS = 9;

    internal WorldText _label = null!;

    protected override void OnStart()
    {
        int parts = GameData.CurrentCombination?.levelPartsData.Count ?? 0, changeAfter = Math.Max(1, parts / SECTORS);
        int index = Object.Root.Get<LevelPart>()?.IndexInCombination ?? 0;
        _label.Text = $"{Math.Clamp(index / changeAfter, 0, SECTORS - 1) + 1}";
    }
}
