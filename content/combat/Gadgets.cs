/*
 * Templates for grenades, mines, turrets, traps and drones. A template adds the gadget's component
 * and then fills its fields with the parts that it moves, lights or sounds. The kinds of turret
 * and of drone differ in gun, effect and numbers alone, so AddTurret and AddDrone build them from
 * those. AddBody enlarges the object that it is given, and with it the places of the children, so
 * distances below such an object are in the model's own measure.
 */
namespace Drossen.Content;

/// <summary>What gadgets put into the world.</summary>
internal static class Gadgets
{
    [Template("Objects/Gadgets/HandGrenade")]
    private static void HandGrenade(SceneObject o)
    {
        // The right side runs from left to right: renderer, body and shell come first, then the
        // fuse.
        var grenade = o.Add<HandGrenade>();
        (grenade._body, grenade._fuse) = (Projectiles.AddThrown(o, "HandGrenade", 0.35f, mass: 1.6f), o.Add<Fuse>());
        // Kept in a field, unlike the mine's ring, so that the grenade can steer it. The radius is
        // the explosion's own constant, so the ring tells the truth when that is changed.
        grenade._ring = AddBlastRing(o, Drossen.HandGrenade.EXPLOSION_RADIUS);
    }

    [Template("Objects/Gadgets/AntiTankMine")]
    private static void AntiTankMine(SceneObject o)
    {
        o.Add<Renderer>().Model = "AntiTankMine";
        var mine = o.Add<AntiTankMine>();
        mine._audioSource = AddVoice(o, 50);
        // The plate reaches from the ground to a height of 2 and is 2.4 wide each way; as a
        // trigger it notices steps without blocking them.
        var plate = o.Add<BoxCollider>();
        (plate.Center, plate.Size, plate.IsTrigger) = (new(0, 1, 0), new(2.4f, 2, 2.4f), true);
        // Model and light hang on one child, so switching that child switches both.
        mine._emissive = o.AddChild("Light");
        mine._emissive.Add<Renderer>().Model = "AntiTankMineLight";
        mine._emissive.AddLight("#FF3018", 0.8f, 9);
        AddBlastRing(o, Drossen.AntiTankMine.EXPLOSION_RADIUS);
    }

    /// <summary>A ring that shows how far its explosion reaches, for its owner too.</summary>
    internal static SceneObject AddBlastRing(SceneObject o, float radius)
    {
        // Lifted a little, so that the ring does not lie in the very plane of the floor.
        var ring = o.AddAt("BlastRing", new(0, 0.15f, 0));
        // The mesh has an outer radius of 1, so the scale is the radius itself. That holds only
        // while o is not scaled: under a scale of 1.4 a ring of 10 would reach 14.
        ring.Transform.LocalScale = new(radius);
        var line = ring.Add<Renderer>();
        (line.Mesh, line.Material, line.Cast) = (Rings.Dashed, Materials.Flat("BlastRing", "#FF3018"), false);
        return ring;
    }

    [Template("Objects/Gadgets/MachineGunAutoTurret")]
    private static void MachineGunAutoTurret(SceneObject o) => AddTurret<MachineGun>(o, "MachineGunAutoTurret", "machinegun", ammo: 20);

    [Template("Objects/Gadgets/HammerGunAutoTurret")]
    private static void HammerGunAutoTurret(SceneObject o) => AddTurret<HammerGun>(o, "HammerGunAutoTurret", "hammer", ammo: 14);

    [Template("Objects/Gadgets/RocketLauncherAutoTurret")]
    private static void RocketLauncherAutoTurret(SceneObject o) => AddTurret<RocketLauncher>(o, "RocketLauncherAutoTurret", "launcher", ammo: 2, delay: 3);       // nobody had better be near its target

    [Template("Objects/Gadgets/FlamethrowerAutoTurret")]
    private static void FlamethrowerAutoTurret(SceneObject o) => AddTurret<Flamethrower>(o, "FlamethrowerAutoTurret", "heat", ammo: 15, reach: 18);

    /// <summary>
    /// T is the gun whose shots the turret fires, and fire the last part of the effect's path, so
    /// hammer gives weapons/hammer. Reach and delay fall back to 32 and 1 where a template does not
    /// name them.
    /// </summary>
    private static void AddTurret<T>(SceneObject o, string model, string fire, int ammo, float reach = 32, float delay = 1) where T : Gun, new()
    {
        var turret = o.Add<AutoTurret>();
        turret._weapon = o.Add<T>();
        turret._audioSource = AddVoice(o);
        (turret._ammo, turret._checkRadius, turret._deploymentTime) = (ammo, reach, delay);
        AddBody(o, model);
        // With the body's scale of 1.4 the gun turns at a height of 2.66, and the muzzle below
        // sits at 2.8, which is 2.52 ahead.
        var gun = o.AddAt("Gun", new(0, 1.9f, 0));
        // The bone follows the child and not the other way round as in AddHeld, so turning the
        // child turns the drawn barrel.
        o.Add<Animator>().Bone("gun").Follows = gun;
        turret._rotatingPart = gun.Transform;
        // Hung on the gun and not on the foot, so that the lamp turns with it.
        turret._lightRenderer = Interactables.AddLamp(gun, new(0, 0.5f, -0.25f), 0.6f);
        var muzzle = gun.AddAt("Muzzle", new(0, 0.1f, 1.8f));
        turret._shootStartPoint = muzzle.Transform;
        turret._shootSparks = muzzle.AddEffect("weapons/" + fire);
    }

    [Template("Objects/Gadgets/TeslaCoil")]
    private static void TeslaCoil(SceneObject o)
    {
        var coil = o.Add<TeslaCoil>();
        coil._audioSource = AddVoice(o);
        (coil._ammo, coil._checkRadius, coil._damageDealt) = (25, 14, 4);
        AddBody(o, "TeslaCoil");
        coil._shootStartPoint = o.AddAt("Top", new(0, 2.2f, 0)).Transform;
    }

    [Template("Objects/Gadgets/LaserTrap")]
    private static void LaserTrap(SceneObject o)
    {
        var trap = o.Add<LaserTrap>();
        trap._audioSource = AddVoice(o);
        trap._ammo = 45;
        // The part that turns is a child, so the trap's own object keeps its direction and its
        // scale while model, indicator and lasers turn together.
        var turning = o.AddChild("Turning");
        AddBody(turning, "LaserTrap");
        trap._rotatingObject = turning.Transform;
        trap._directionIndicator = turning.AddChild("Direction");
        trap._directionIndicator.Add<Renderer>().Model = "LaserTrapDirection";
        trap._laser0 = AddLaser(turning, 1);
        trap._laser1 = AddLaser(turning, -1);
    }

    /// <summary>
    /// Side is 1 or -1 and mirrors both place and angle: one laser stands at 0.35 turned by 90
    /// degrees, the other at -0.35 turned by -90, so they fire in opposite directions.
    /// </summary>
    private static LaserTrapLaser AddLaser(SceneObject turning, int side)
    {
        var o = turning.AddAt("Laser", new(0.35f * side, 0.75f, 0));
        o.Transform.LocalAngles = new(0, 90 * side, 0);
        var laser = o.Add<LaserTrapLaser>();
        (laser._laser, laser._audioSource, laser._shootStartPoint) = (o.Add<LaserRifleLight>(), AddVoice(o), o.Transform);
        return laser;
    }

    [Template("Objects/Gadgets/MachineGunDrone")]
    private static void MachineGunDrone(SceneObject o) => AddDrone<MachineGun>(o, "machinegun", ammo: 18);

    [Template("Objects/Gadgets/PlasmaRifleDrone")]
    private static void PlasmaRifleDrone(SceneObject o) => AddDrone<PlasmaRifle>(o, "plasma", ammo: 12);

    [Template("Objects/Gadgets/LaserRifleLightDrone")]
    private static void LaserRifleLightDrone(SceneObject o) => AddDrone<LaserRifleLight>(o, "heat", ammo: 14);

    /// <summary>
    /// Works like AddTurret without a turning part: the muzzle is fixed to the hull, so the whole
    /// drone has to face its target. The reach is 28 for each kind.
    /// </summary>
    private static void AddDrone<T>(SceneObject o, string fire, int ammo) where T : Gun, new()
    {
        var drone = o.Add<Drone>();
        drone._weapon = o.Add<T>();
        (drone._audioSource, drone._loopAudiosource) = AddHull(o);
        (drone._ammo, drone._checkRadius) = (ammo, 28);
        var muzzle = o.AddAt("Muzzle", new(0, 0.72f, 1));
        drone._shootStartPoint = muzzle.Transform;
        drone._shootSparks = muzzle.AddEffect("weapons/" + fire);
        drone._lightsOn = o.AddChild("Lights");
        drone._lightsOn.AddLight("#59E8FF", 0.5f, 8);
        // Not a trigger, so together with the body it makes the drone a solid thing that can be
        // pushed and can fall.
        drone._boxCollider = o.Add<BoxCollider>();
        (drone._boxCollider.Center, drone._boxCollider.Size) = (new(0, 1, 0), new(2.4f, 0.7f, 1.2f));
        drone._body = o.Add<Body>();
        drone._body.Mass = 10;
    }

    [Template("Objects/Gadgets/FlashlightDrone")]
    private static void FlashlightDrone(SceneObject o)
    {
        var drone = o.Add<FlashlightDrone>();
        // Only the hum is kept; the voice is added to the object all the same, since AddHull makes
        // both.
        drone._loopAudiosource = AddHull(o).Hum;
        drone._pointlight = o.AddLight(new(0, 2, 0), "#FFF0D0", 2.6f, 30);
        // A soft light above shows the drone itself; this one is the beam, a spot of 70 degrees
        // that reaches 90 where the other reaches 30.
        var lamp = drone._flashlight = o.AddLight(new(0, 0.7f, 0.7f), "#FFF7E4", 7, 90);
        (lamp.Kind, lamp.Angle, lamp.Dust) = (LightKind.Spot, 70, 0.03f);
    }

    /// <summary>The body with its rotors; what it says and its hum.</summary>
    private static (AudioSource Voice, AudioSource Hum) AddHull(SceneObject o)
    {
        // The object's name doubles as the model's name, so a new drone needs a model that is
        // called like its object.
        AddBody(o, o.Name);
        o.Add<Animator>().Controller = "Drone";
        // The hum gets a child of its own, so that voice and hum are two sources that can play at
        // the same time.
        return (AddVoice(o), AddVoice(o.AddChild("Hum")));
    }

    /// <summary>A source that is only heard nearby.</summary>
    private static AudioSource AddVoice(SceneObject o, float range = 90)
    {
        var voice = o.Add<AudioSource>();
        voice.Range = range;
        return voice;
    }

    /// <summary>Shows the model larger than in the inventory.</summary>
    private static void AddBody(SceneObject o, string model)
    {
        // Sets the scale of the whole object, so children are enlarged along with the model,
        // whether they are added before or after.
        o.Transform.LocalScale = new(1.4f);
        var renderer = o.Add<Renderer>();
        (renderer.Model, renderer.Mark) = (model, ClassMark.Player);
    }
}
