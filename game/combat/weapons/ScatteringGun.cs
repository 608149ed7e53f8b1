/*
 * Adds a scatter that grows while the trigger is held and falls back to a fifth with each new
 * pull.
 */
namespace Drossen;

/// <summary>The longer its trigger is held, the wider it scatters.</summary>
public abstract class ScatteringGun(string loop, string end) : AutomaticGun(loop, end)
{
    private const float GROWTH = 13, START_SHARE = 0.2f;

    private float _dynamicMaxShootingRandomness;

    public override void PullTrigger()
    {
        base.PullTrigger();
        _dynamicMaxShootingRandomness = _maxShootingRandomness * START_SHARE;
    }

    protected override void Fire() => FireBullet(_dynamicMaxShootingRandomness);

    protected override void OnFrame()
    {
        // Grows by 13 a second up to the weapon's limit: with a limit of 10 it starts at 2 and is
        // full after about 0.6 seconds.
        if (TriggerPulled)
            _dynamicMaxShootingRandomness = Math.Min(_dynamicMaxShootingRandomness + GROWTH * Time.Delta, _maxShootingRandomness);
        base.OnFrame();
    }
}
