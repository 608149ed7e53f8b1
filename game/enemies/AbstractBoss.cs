namespace Drossen;

public abstract class AbstractBoss : AbstractEnemy;
