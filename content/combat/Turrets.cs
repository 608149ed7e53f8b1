/*
 * Builds two guns that belong to a room: the turret that somebody can stand behind, and the one
 * hidden in a wall. The first is a template with a fixed foot and a child that turns. The second
 * is fitted by AddTrap onto an object and a trap component that the caller already has. Both get
 * their muzzle and its effect from AddMuzzle.
 */
namespace Drossen.Content;

/// <summary>Guns that are part of a room.</summary>
internal static class Turrets
{
    /// <summary>
    /// Scale of the iron parts; places that must match the scaled model are multiplied by it as
    /// well.
    /// </summary>
    private const float SIZE = 1.3f;

    /// <summary>Its foot stands still; the rest turns, with whoever stands behind it.</summary>
    [Template("Objects/Misc/MachineGunTurret")]
    private static void MachineGunTurret(SceneObject o)
    {
        o.Layer = Layers.Number("Environment");
        AddIron(o.AddChild("Foot"), "TurretFoot").Shade = 2;
        var box = o.Add<BoxCollider>();
        (box.Center, box.Size) = (new(0, 0.8f, 0), new(1.2f, 1.6f, 1.2f));       // shots fly over it

        var gun = o.AddChild("Gun");
        // Interactables.Add must leave a box collider on the gun and fill
        // _visibleInvisibleTrigger: both are used below without a check, and a missing one would
        // throw here.
        var turret = Interactables.Add<MachineGunTurret>(gun, "TurretGun", 3.4f);
        // Set after Interactables.Add, so that this layer is the one that stands.
        gun.Layer = Layers.Number("Turrets");
        // A trigger, so that the gun's box does not hold up whoever steps behind it; the foot's
        // box is the solid one.
        gun.Get<BoxCollider>()!.IsTrigger = true;
        turret._kickingPart = AddIron(turret._visibleInvisibleTrigger!.Object, "TurretGun").Transform;
        gun.Add<MachineGunForInteractableTurret>();
        turret._audioSource = gun.Add<AudioSource>();
        turret._totAmmo = 150;
        // The same child is drawn as the lamp just below, so blinking switches the model on and
        // off.
        turret._blinkingParts = [gun.AddChild("Lamp")];
        AddIron(turret._blinkingParts[0], "TurretLamp");
        (turret._shootStartPoint, turret._shootSparks) = AddMuzzle(gun, new(0, 3.35f * SIZE, 3.3f * SIZE), "machinegun");
        // Hung on the gun, so that the sight line turns with it.
        turret._sightLr = gun.AddChild("Sight").Add<Line>();
        (turret._sightLr.StartWidth, turret._sightLr.EndWidth, turret._sightLr.Color) = (0.2f, 0.1f, new(1, 0.25f, 0.15f, 0.5f));
        turret._sightLr.Style = LineStyle.Sight;
    }

    /// <summary>No shadow: the torch of whoever stands behind it must light what he aims at.</summary>
    private static Renderer AddIron(SceneObject o, string model)
    {
        o.Transform.LocalScale = new(SIZE);
        // The object may already have a renderer from Interactables.Add, which is then given the
        // new model instead of a second one being added.
        var renderer = o.Get<Renderer>() ?? o.Add<Renderer>();
        (renderer.Model, renderer.Mark, renderer.Cast) = (model, ClassMark.Player, false);
        return renderer;
    }

    /// <summary>In the wall of an opening that leads nowhere: it fires out of it.</summary>
    internal static void AddTrap(SceneObject o, MountedTurretTrapWall trap)
    {
        // The watched space begins a cell's size behind the object and goes 10 further: its middle
        // lies 5 beyond that edge. It is 6 high from the floor and as wide as the closing.
        const float REACH = 10;
        var sight = o.Add<BoxCollider>();
        (sight.Center, sight.Size, sight.IsTrigger) = (new(0, 3, -CellMap.SIZE - REACH / 2), new(Closings.WIDTH, 6, REACH), true);
        // Sits 0.4 past the edge and is turned by 180 degrees, so that what hangs on it faces into
        // the watched space.
        var port = o.AddAt("Port", new(0, 0, -CellMap.SIZE - 0.4f));
        port.Transform.LocalAngles = new(0, 180, 0);
        port.Add<Renderer>().Model = "TrapPort";
        port.AddChild("Mark").Add<Renderer>().Model = "TrapMark";
        trap._nest = port.AddChild("Nest");
        trap._nest.Add<Renderer>().Model = "TrapNest";
        // The gun's object is the container that the trap turns; the look is a child of it, so it
        // can be shown or hidden without touching the muzzle.
        var gun = port.AddChild("Gun");
        trap._look = gun.AddChild("Look");
        trap._look.Add<Renderer>().Model = "TrapGun";
        (trap._weaponId, trap._turretContainer, trap._audioSource) = ("Muzi", gun, o.Add<AudioSource>());
        // On the object itself and not on the turned gun, so the line's transform stays put when
        // the gun moves.
        trap._aimingLine = o.AddChild("AimingLine").Add<Line>();
        (trap._aimingLine.Color, trap._aimingLine.Style) = (new(1, 0.2f, 0.1f, 0.5f), LineStyle.Sight);
        trap._lamp = trap._look.AddChild("Lamp");
        trap._lamp.Add<Renderer>().Model = "TrapLamp";
        trap._lamp.AddLight(new(0, 4.5f, 1), "#FF3018", 2, 16);
        (trap._shootStartPoint, trap._shootSparks) = AddMuzzle(gun, new(0, 3, 2.1f), "pistol");
    }

    private static (Transform, ParticleSystem) AddMuzzle(SceneObject gun, Vector3 place, string fire)
    {
        // One child serves as the place where shots start and as the place of the flash, so the
        // two cannot drift apart.
        var muzzle = gun.AddAt("Muzzle", place);
        return (muzzle.Transform, muzzle.AddEffect("weapons/" + fire));
    }
}
