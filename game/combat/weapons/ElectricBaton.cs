/*
 * Each melee damage event triggers the ray, which finds and strikes the enemies itself, and puts
 * sparks on the victim.
 */
namespace Drossen;

/// <summary>Its blows jump on to other enemies as lightning.</summary>
public sealed class ElectricBaton() : AbstractMeleeWeapon("electric-baton-swing")
{
    private ElectricBatonRay? _ray;

    protected override void OnCreate()
    {
        base.OnCreate();
        EventManager.OnMeleeDamage.Add(OnMeleeDamage);
    }

    protected override void OnStart()
    {
        _ray = Templates.Create<ElectricBatonRay>("Objects/WeaponsExtra/ElectricBatonRay", Object);
        // The base OnCreate has already computed DamageDealt, which the ray reduces from victim to
        // victim.
        _ray?.Init(PlayerMain.Instance, DamageDealt);
    }

    private void OnMeleeDamage(Vector3 victimPosition)
    {
        _ray?.DamageCloseEnemies();
        // If the pool gives no sparks, the blow simply goes without them.
        if (MiscPool.Instance.GetFromPool<SparksExplosion>("SparksExplosionBig") is { } sparks)
            sparks.Transform.Position = victimPosition;
    }

    protected override void OnDestroy() => _ray?.Object.Destroy();
}
