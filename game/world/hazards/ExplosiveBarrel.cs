/*
 * Turns damage into a push while life remains and into an explosion once it is gone. TakeBlast
 * weakens a blast by distance and hands it to Take, which ignores blows unless the visibility
 * trigger has last reported the barrel visible. Explode starts Blast once, which waits, spawns the
 * explosion and destroys the object.
 */
namespace Drossen;

/// <summary>Blows up when its life is gone, and sets off its neighbours. Nothing harms it while nobody sees it.</summary>
public sealed class ExplosiveBarrel : Component, IKillable, IExplosive
{
    private const float EXPLOSION_RADIUS = 10;
    private const int EXPLOSION_DAMAGE = 150;

    internal Body _body = null!;
    internal VisibleInvisibleTrigger _visibleInvisibleTrigger = null!;
    internal int _life = 1;
    private bool _destructible;

    public int Life => _life;
    public float ExplodeDelay { get; set; }
    public bool Exploding { get; private set; }

    protected override void OnCreate()
    {
        _visibleInvisibleTrigger.OnCustomBecameVisible.Add(() => _destructible = true);
        _visibleInvisibleTrigger.OnCustomBecameInvisible.Add(() => _destructible = false);
    }

    public void Take(in Blow blow)
    {
        if (!_destructible)
            return;
        _life -= blow.Damage;
        if (_life <= 0)
            Explode();
        else
            _body.Push(blow.Away(Transform.Position) * (blow.Force / _body.Mass), Push.Impulse);
    }

    public void TakeBlast(in Blow blast, float radius)
    {
        if (_life > 0)
            Take(blast.Fade(Transform.Position, radius));
    }

    public void Explode()
    {
        // Further blows can land during the delay, and each would otherwise start another
        // explosion.
        if (Exploding)
            return;
        Exploding = true;
        Run(Blast());
    }

    private IEnumerator<Wait> Blast()
    {
        yield return Wait.Seconds(ExplodeDelay);
        // If the pool yields nothing, the barrel still disappears, only without a blast.
        MiscPool.Instance.GetFromPool<Explosion>("Explosion")?.Init(Transform.Position, Object, EXPLOSION_DAMAGE, EXPLOSION_RADIUS, contributeToAccuracy: false);
        Object.Destroy();
    }
}
