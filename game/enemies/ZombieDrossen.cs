/*
 * Gives the enemy a `SetRunner` call that changes nothing.
 */
namespace Drossen;

public partial class ZombieDrossen : AbstractEnemy
{
    public void SetRunner() { }
}
