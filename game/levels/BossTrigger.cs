namespace Drossen;

/// Begins the fight when the player walks in.
public sealed partial class BossTrigger : Component
{
    internal AbstractBoss _boss = null!;
}
