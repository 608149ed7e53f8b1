/*
 * Gives melee weapons values that subclasses set and others read, and an id that changes with the
 * class name.
 */
namespace Drossen;

public abstract class AbstractMeleeWeapon : Component
{
    public string id => GetType().Name;
    public int damageDealt { get; protected set; }
    public int hitForce { get; protected set; }
    public float range { get; protected set; }
    public float swingDuration { get; protected set; }
    public AudioClip? sfx { get; protected set; }
}
