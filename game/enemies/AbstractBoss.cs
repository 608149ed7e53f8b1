namespace Drossen;

public abstract partial class AbstractBoss : AbstractEnemy
{
    /// Begins the fight.
    public virtual void Trigger() { }
}
