/*
 * Keeps the bullet inactive until Shoot wakes it, then moves it along its own forward for 0.1
 * seconds, about 18 units at 180 a second, and destroys it.
 */
namespace Drossen;

/// <summary>Seen for a tenth of a second.</summary>
public sealed class EndingRebootBullet : Component
{
    private const float SPEED = 180, LIFE = 0.1f;

    private bool _shooting;

    protected override void OnCreate() => Object.Active = false;

    public void Shoot()
    {
        _shooting = true;
        Object.Active = true;
        Object.Destroy(LIFE);
    }

    protected override void OnFrame()
    {
        if (_shooting)
            Transform.Position += Transform.Forward * (SPEED * Time.Delta);
    }
}
