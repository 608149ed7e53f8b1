namespace Drossen.Workbench;

/// Takes all that comes, and counts it.
internal sealed class Dummy : Component, IKillable
{
    internal int Taken, Hits;
    private Body _body = null!;

    public int life => int.MaxValue - Taken;
    /// How far it will slide.
    internal float Pushed => _body.Velocity.Length() / _body.Drag;

    protected override void OnCreate() => _body = Get<Body>()!;

    public void Damage(int damageDealt, float hitForce, Vector3 hitOppositeDirection, bool forceDamage = false, bool useLaserHitSound = false, bool contributeToAccuracy = false, bool isNail = false, bool isPrecision = false)
    {
        Taken += damageDealt;
        Hits++;
        _body.Push(hitOppositeDirection * (hitForce / _body.Mass), Push.Impulse);
    }

    public void HitByExplosion(float maxDamage, float force, Vector3 origin, float radius, bool forceDamage = false) =>
        Damage((int)(Math.Max(0, (radius - Vector3.Distance(origin, Transform.Position)) / radius) * maxDamage), force, Misc.Direction(origin, Transform.Position));
}
