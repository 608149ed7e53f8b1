namespace Drossen;

/// <summary>During the fight the doors are locked, so a player who runs out of ammunition finds some of the rounds that he has fired.</summary>
public abstract partial class AbstractBoss
{
    private const float ROUNDS_LOST = 0.15f, ROUNDS_INTERVAL = 8;

    private Countdown _keepsRounds;

    private void LoseRounds()
    {
        if (_keepsRounds.IsRunning || Player.PrimaryWeapon is not Gun gun || gun.Ammo >= gun.ClipSize || GameData.GetAmmoData(GameData.GetWeaponData(gun.Id)!.ammoType) is not { } rounds)
            return;
        Navigation.Nearest(Vector3.Lerp(Player.Transform.Position, Transform.Position, 0.5f), float.MaxValue, out var place);
        if (EnemyMagnetAmmo.Leave(place with { Y = 0 }, new(InventoryLootItemVO.ItemType.AMMO, rounds.id, (int)(rounds.limit * ROUNDS_LOST))))
            _keepsRounds.Start(ROUNDS_INTERVAL);
    }
}
