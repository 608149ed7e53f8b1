namespace Drossen;

/// A cloud that shines. A mask keeps it off for as long as it lasts; enemies have none.
public sealed class PoloniumGas : ParticleHazard
{
    private const int RADIATION_VALUE = 1;

    protected override float Interval => GameData.difficulty switch
    {
        GameData.DIFFICULTIES.MEDIUM => 1.1f,
        GameData.DIFFICULTIES.HARD => 0.95f,
        GameData.DIFFICULTIES.NIGHTMARE => 0.75f,
        GameData.DIFFICULTIES.NEW_GAME_PLUS or GameData.DIFFICULTIES.IRON_MAN => 0.7f,
        _ => 1.25f,
    };

    protected override int EnemyDamage => 12;

    protected override void Hurt(PlayerMain player)
    {
        if (player.gadget is SpecialGasMaskGadget mask)
            mask.Consume();
        else
            player.IncreaseRadiationLevel(RADIATION_VALUE);
    }

    /// Others burn in it before the player does, and he sees why.
    private protected override void Hurt(IKillable enemy)
    {
        base.Hurt(enemy);
        MiscPool.Instance.GetFromPool<GasBurn>("GasBurn")?.Play(enemy.Object.Transform.Position, Vector3.UnitZ);
    }

    /// It never ends, and kills nobody who walks on.
    public override bool Threatens(Vector3 place) => false;
}
