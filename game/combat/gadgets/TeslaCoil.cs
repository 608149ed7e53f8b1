/*
 * Attend turns the discharge on while there is a target and off when there is none. During a
 * discharge two things run side by side: the ray, which looks for enemies, and a routine, which
 * spends the ammo. Dismiss ends both before the coil goes back to the pool.
 */
namespace Drossen;

/// <summary>Lightning for all who come near.</summary>
public sealed class TeslaCoil : HuntingGadget
{
    private const float CONSUME_AMMO_INTERVAL = 0.1f, DAMAGE_INTERVAL = 0.05f;

    internal int _damageDealt;
    private ShockRifleRay _ray = null!;
    private Routine? _consumeAmmoRoutine;
    private bool _discharging;

    protected override void OnCreate()
    {
        // The ray is made once, as a child of the coil, and gets the damage here: _damageDealt
        // must be set before this.
        _ray = Templates.Create<ShockRifleRay>("Objects/WeaponsExtra/ShockRifleRay", Object)!;
        _ray.Init(this, _damageDealt, DAMAGE_INTERVAL);
    }

    /// <summary>
    /// _discharging keeps a second call with a target from starting another ConsumeAmmo beside the
    /// first, which would double the spending.
    /// </summary>
    protected override void Attend(AbstractEnemy? target)
    {
        if (target == null)
            EndDischarge();
        else if (!_discharging)
            StartDischarge();
    }

    private void StartDischarge()
    {
        _discharging = true;
        _ray.StartSearchingEnemies();
        _consumeAmmoRoutine = Run(ConsumeAmmo());
    }

    private void EndDischarge()
    {
        _discharging = false;
        _ray.StopSearchingEnemies();
        Stop(_consumeAmmoRoutine);
    }

    private IEnumerator<Wait> ConsumeAmmo()
    {
        while (true)
        {
            // Spent before the wait, so even a short discharge costs ammo; after that it is about
            // ten times a second.
            SpendAmmo();
            yield return Wait.Seconds(CONSUME_AMMO_INTERVAL);
        }
    }

    protected override void Dismiss()
    {
        base.Dismiss();
        EndDischarge();
        GadgetsPool.Instance.AddToPool(Object);
    }
}
