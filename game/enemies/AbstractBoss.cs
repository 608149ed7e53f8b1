namespace Drossen;

public abstract class AbstractBoss : Component;
