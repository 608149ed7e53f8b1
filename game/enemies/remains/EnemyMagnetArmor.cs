/*
 * Carries armor to the player, wanted only while he is below his maximum. Use doesn't change his
 * armor itself but sends the amount with OnArmorUse.
 */
namespace Drossen;

public sealed class EnemyMagnetArmor : AbstractMagnetDrop
{
    public const string NAME = "EnemyMagnetArmor";

    private int _amount;

    protected override string Label => GameData.Locale.armorLabel;
    protected override int Amount => _amount;
    protected override string Sound => "UI/armor-collected";
    protected override bool IsWanted => PlayerMain.Instance.Armor < PlayerMain.Instance.MaxArmor;

    public void SetAmount(int amount) => _amount = amount;

    protected override void Use() => EventManager.OnArmorUse.Dispatch(_amount);
}
