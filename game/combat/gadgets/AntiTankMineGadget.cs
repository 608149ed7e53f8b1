/*
 * Lays a mine where the owner stands and hands it the owner, which starts its blinking and arming.
 */
namespace Drossen;

public sealed class AntiTankMineGadget() : DeployingGadget("AntiTankMine", "Gadgets/mine-set")
{
    protected override void OnDeployed(SceneObject deployed) => deployed.Get<AntiTankMine>()!.Init(_owner);
}
