namespace Drossen;

/// Anything that takes damage. Whoever hurts looks for it on the collider's own object, then on the nearest above.
public interface IKillable
{
    int life { get; }
    SceneObject Object { get; }

    /// <param name="hitForce">The push; 0 is none, and a hit that kills gives none.</param>
    /// <param name="hitOppositeDirection">Of length 1, away from the attacker.</param>
    /// <param name="forceDamage">Also through a shield, and on what can't take damage yet.</param>
    /// <param name="contributeToAccuracy">The damage counts for the accuracy rating.</param>
    /// <param name="isPrecision">From a precision rifle.</param>
    void Damage(int damageDealt, float hitForce, Vector3 hitOppositeDirection, bool forceDamage = false, bool useLaserHitSound = false, bool contributeToAccuracy = false, bool isNail = false, bool isPrecision = false);

    /// <param name="maxDamage">At the centre; it falls to 0 at the radius.</param>
    void HitByExplosion(float maxDamage, float force, Vector3 origin, float radius, bool forceDamage = false);
}
