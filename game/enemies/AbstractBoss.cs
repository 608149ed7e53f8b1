namespace Drossen;

public abstract partial class AbstractBoss : Component
{
    /// Begins the fight.
    public virtual void Trigger() { }
}
