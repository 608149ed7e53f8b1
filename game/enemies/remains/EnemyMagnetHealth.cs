/*
 * A drop that restores life: it is wanted only while the player's life is below the maximum, and
 * using it dispatches the amount last given to SetAmount.
 */
namespace Drossen;

public sealed class EnemyMagnetHealth : AbstractMagnetDrop
{
    public const string NAME = "EnemyMagnetHealth";

    private int _amount;

    protected override string Label => GameData.Locale.healthLabel;
    protected override int Amount => _amount;
    protected override string Sound => "UI/medikit-used";
    protected override bool IsWanted => PlayerMain.Instance.Life < PlayerMain.Instance.MaxHealth;

    public void SetAmount(int amount) => _amount = amount;

    protected override void Use() => EventManager.OnPlayerHealthRestore.Dispatch(_amount, false);
}
