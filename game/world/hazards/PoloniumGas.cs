namespace Drossen;

/// <summary>A glowing radioactive cloud. A gas mask protects the player while its charge lasts.</summary>
public sealed class PoloniumGas : ParticleHazard
{
    private const int RADIATION_VALUE = 1;

    protected override float Interval => GameData.Difficulty switch
    {
        GameData.DifficultyLevel.MEDIUM => 1.1f,
        GameData.DifficultyLevel.HARD => 0.95f,
        GameData.DifficultyLevel.NIGHTMARE => 0.75f,
        GameData.DifficultyLevel.NEW_GAME_PLUS or GameData.DifficultyLevel.IRON_MAN => 0.7f,
        _ => 1.25f,
    };

    protected override int EnemyDamage => 12;

    protected override void Hurt(PlayerMain player)
    {
        if (player.Gadget is SpecialGasMaskGadget mask)
            mask.Consume();
        else
            player.IncreaseRadiationLevel(RADIATION_VALUE);
    }

    /// <summary>Enemies are hurt with a visible effect, which also warns the player.</summary>
    private protected override void Hurt(IKillable enemy)
    {
        base.Hurt(enemy);
        MiscPool.Instance.GetFromPool<GasBurn>("GasBurn")?.Play(enemy.Object.Transform.Position, Vector3.UnitZ);
    }

    /// <summary>The robot may walk through it: it does little harm to somebody who doesn't stay.</summary>
    public override bool Threatens(Vector3 place) => false;
}
