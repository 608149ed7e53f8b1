/*
 * Ties each gadget class to the name by which `GadgetsPool` finds its object and, for the drones
 * and the laser trap, to a sound other than the default. None of them overrides `Place` or
 * `OnDeployed`, so the object appears at the owner's position and starts from its own `OnEnable`.
 * The class name is also the gadget's `Id`, so renaming a class changes the key of its record.
 */
namespace Drossen;

// What works by itself once it stands where its owner stood.

public sealed class MachineGunAutoTurretGadget() : DeployingGadget("MachineGunAutoTurret");

public sealed class RocketLauncherAutoTurretGadget() : DeployingGadget("RocketLauncherAutoTurret");

public sealed class HammerGunAutoTurretGadget() : DeployingGadget("HammerGunAutoTurret");

public sealed class FlamethrowerAutoTurretGadget() : DeployingGadget("FlamethrowerAutoTurret");

public sealed class TeslaCoilGadget() : DeployingGadget("TeslaCoil");

public sealed class MachineGunDroneGadget() : DeployingGadget("MachineGunDrone", "Gadgets/drone-deploy");

public sealed class PlasmaRifleDroneGadget() : DeployingGadget("PlasmaRifleDrone", "Gadgets/drone-deploy");

public sealed class LaserRifleLightDroneGadget() : DeployingGadget("LaserRifleLightDrone", "Gadgets/drone-deploy");

public sealed class LaserTrapGadget() : DeployingGadget("LaserTrap", "Gadgets/mine-set");
