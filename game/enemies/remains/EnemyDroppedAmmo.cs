namespace Drossen;

/// <summary>Rounds that the player has no use for yet.</summary>
public sealed class EnemyDroppedAmmo : VanishingBox
{
    protected override void OnCreate()
    {
        base.OnCreate();
        _hint = "[Use] " + GameData.Locale.ammoLabel;
    }
}
