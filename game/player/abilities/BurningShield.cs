/*
 * Deals 70 damage at once to those the blast reaches, then sets them alight through a burning
 * effect that is created once and reused for each activation.
 */
namespace Drossen;

/// <summary>Whoever stands near burns on for a while.</summary>
public sealed class BurningShield() : BlastShield("BurningShieldBarrier", RADIUS, 0.1f, COOLDOWN_TIME, "Abilities/burning-shield", 3)
{
    private const int INITIAL_BLAST_DAMAGE = 70, BURNING_DAMAGE = 21, MAX_BURNING_TIMES = 28;
    private const float COOLDOWN_TIME = 50, RADIUS = 10, BURNING_INTERVAL = 0.25f;

    private FlamethrowerEnemyBurningPS? _enemyBurningPS;

    protected override void OnCreate()
    {
        base.OnCreate();
        _enemyBurningPS = Templates.Create<FlamethrowerEnemyBurningPS>("Objects/WeaponsExtra/FlamethrowerEnemyBurningPS");
        _enemyBurningPS?.Init(Object, BURNING_DAMAGE, MAX_BURNING_TIMES, BURNING_INTERVAL);
    }

    protected override void Hit(SceneObject o, IKillable? victim)
    {
        // The blast searches all layers, so walls and the volunteer himself turn up here too.
        if (victim == null || o == Object)
            return;
        victim.Take(new(INITIAL_BLAST_DAMAGE, Transform.Position, Kind: BlowKind.Burn, CountsForAccuracy: true));
        _enemyBurningPS?.Ignite(victim);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        // The effect is an object of its own, so it has to be destroyed along with the ability.
        _enemyBurningPS?.Object.Destroy();
    }
}
