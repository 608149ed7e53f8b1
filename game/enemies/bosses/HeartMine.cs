/*
 * Lives one throw between two visits to the pool: the thrower places it and calls Init, which
 * wakes and pushes the body and lights the fuse, and Explode puts it back.
 */
namespace Drossen;

/// <summary>Thrown by the heart, two at a time; explodes after three seconds.</summary>
public sealed class HeartMine : Component
{
    public const string NAME = "HeartMine";
    private const int ATTACK_DAMAGE = 150, SPIN = 100;
    internal const float ATTACK_RADIUS = 10;
    private const float SHOT_FORCE = 45, AUTO_EXPLODE_DURATION = 3;

    internal Body _body = null!;
    internal Fuse _fuse = null!;

    public void Init(Vector3 direction)
    {
        _body.Wake();
        _body.Push(direction with { Y = 0 } * SHOT_FORCE, Push.Impulse);
        _body.Spin(new(SPIN, 0, 0), Push.Impulse, ownAxes: true);
        _fuse.Light(AUTO_EXPLODE_DURATION, Explode);
    }

    private void Explode()
    {
        // If the pool has no explosion to give, the mine still goes back.
        MiscPool.Instance.GetFromPool<Explosion>("Explosion")?.Init(Transform.Position, Object, ATTACK_DAMAGE, ATTACK_RADIUS, false, stopsAtWalls: true);
        MiscPool.Instance.AddToPool(Object);
    }
}
