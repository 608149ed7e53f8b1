/*
 * Flies off with a push and a spin, blinks, and explodes after three seconds whether or not it has
 * touched anything. Both routines start in `OnCreate`, so the time runs from creation and not from
 * `Init`, which only sets it moving. It is destroyed and not pooled, so nothing has to be reset.
 */
namespace Drossen;

/// <summary>Thrown, blinking, and gone after three seconds. Nothing creates it yet.</summary>
public sealed class Mine : Component
{
    private const int DAMAGE = 150;
    private const float BLINK_INTERVAL = 0.3f, EXPLODE_TIMEOUT = 3, EXPLOSION_RADIUS = 4, FORCE = 1000;

    internal SceneObject _emissiveOn = null!, _emissiveOff = null!;
    internal Body _body = null!;

    protected override void OnCreate()
    {
        // `Blink` flips both parts together, so they alternate only if they start out different.
        _emissiveOn.Active = false;
        Run(Blink());
        Run(Explode());
    }

    public void Init(Vector3 direction)
    {
        _body.Push(direction * FORCE);
        _body.Spin(new(FORCE));
    }

    private IEnumerator<Wait> Blink()
    {
        while (true)
        {
            yield return Wait.Seconds(BLINK_INTERVAL);
            _emissiveOn.Active = !_emissiveOn.Active;
            _emissiveOff.Active = !_emissiveOff.Active;
        }
    }

    private IEnumerator<Wait> Explode()
    {
        yield return Wait.Seconds(EXPLODE_TIMEOUT);
        MiscPool.Instance.GetFromPool<Explosion>("Explosion")?.Init(Transform.Position, Object, DAMAGE, EXPLOSION_RADIUS, false);
        Object.Destroy();
    }
}
