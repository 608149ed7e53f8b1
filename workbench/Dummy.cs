namespace Drossen.Workbench;

/// Takes all that comes, and counts it.
internal sealed class Dummy : Component, IKillable
{
    private Vector3 _place;

    internal int Taken, Hits, Life = 1_000_000;

    public int life => Life - Taken;
    internal float Pushed => Vector3.Distance(_place, Transform.Position);

    protected override void OnStart() => _place = Transform.Position;

    public void Damage(int damageDealt, float hitForce, Vector3 hitOppositeDirection, bool forceDamage = false, bool useLaserHitSound = false, bool contributeToAccuracy = false, bool isNail = false, bool isPrecision = false)
    {
        Taken += damageDealt;
        Hits++;
        var body = Get<Body>()!;
        body.Push(hitOppositeDirection * (hitForce / body.Mass), Push.Impulse);
    }

    public void HitByExplosion(float maxDamage, float force, Vector3 origin, float radius, bool forceDamage = false) =>
        Damage((int)(Math.Max(0, (radius - Vector3.Distance(origin, Transform.Position)) / radius) * maxDamage), force, Misc.Direction(origin, Transform.Position));
}
