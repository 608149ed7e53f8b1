namespace Drossen;

public sealed class AntiTankMineGadget() : DeployingGadget("AntiTankMine")
{
    protected override void OnDeployed(SceneObject deployed) => deployed.Get<AntiTankMine>()!.Init(_owner);
}
