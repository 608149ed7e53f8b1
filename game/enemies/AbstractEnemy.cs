namespace Drossen;

public abstract class AbstractEnemy : Component
{
    public int life { get; protected set; }
    public bool isBoss => this is AbstractBoss;
}
