/*
 * Registers a template for each weapon that has both a class and a model, under one common path.
 * BuildGun and BuildBlade both begin with Build, which draws the model and marks its far end; a
 * gun gets its flash there and a blade the line that trails behind it. The fire table tells which
 * flash a gun has.
 */
namespace Drossen.Content;

/// <summary>Weapons in somebody's hand, and the same in the inventory. Their models bear their names.</summary>
internal static class Weapons
{
    /// <summary>
    /// One height for all models; only the length is read from the model.
    /// </summary>
    private const float BARREL_HEIGHT = 0.15f;

    /// <summary>What bursts from the muzzle with each shot, where it is not a rifle's fire.</summary>
    private static readonly Dictionary<string, string> _fire = new()
    {
        ["OldRevolver"] = "pistol", ["Revolver357"] = "magnum", ["HighCaliberRevolver"] = "magnum", ["RifleCal22"] = "pistol", ["MD5A2"] = "pistol",
        ["Muzi"] = "pistol", ["Type99SMG"] = "pistol", ["Stim"] = "pistol",
        ["PumpActionShotgunCal12"] = "shotgun", ["RevolverShotgun"] = "shotgun", ["DoubleBarreledShotgun"] = "shotgun",
        ["MachineGun"] = "machinegun", ["MagnusMachineGun"] = "machinegun", ["HammerGun"] = "hammer",
        ["Nailgun2Barrels"] = "nails", ["Nailgun4Barrels"] = "nails",
        ["BoltActionRifle303"] = "magnum", ["SniperRifle"] = "magnum",
        ["PlasmaRifle"] = "plasma", ["RailHuntingRifle"] = "discharge", ["Railgun"] = "discharge",
        ["RocketLauncher"] = "launcher", ["GrenadeLauncher"] = "launcher",
        ["LaserRifleLight"] = "heat", ["LaserRifleMedium"] = "heat", ["LaserRifleHeavy"] = "heat", ["LaserRifleExperimental"] = "heat",
        ["Flamethrower"] = "heat", ["SuperFlamethrower"] = "heat",
    };

    internal static void Register()
    {
        // A name that is missing on either side is left out without a word, so a weapon without a
        // model gets no template. Each pass has its own id, so each stored builder keeps the right
        // one until it is called.
        foreach (string id in Registry<IWeapon>.Names.Intersect(Models.Names))
            Templates.Register("Objects/WeaponsCarried/" + id, o => BuildGun(o, id));
        foreach (string id in Registry<AbstractMeleeWeapon>.Names.Intersect(Models.Names))
            Templates.Register("Objects/WeaponsCarried/" + id, o => BuildBlade(o, id));
    }

    private static void BuildGun(SceneObject o, string id)
    {
        var muzzle = Build(o, id);
        var weapon = o.Add<PlayerWeaponModel>();
        weapon._shootStartPoint = muzzle.Transform;
        // A gun that is not in the table flashes like a rifle: PumpActionShotgunCal12 gives
        // weapons/shotgun, an unlisted one weapons/rifle.
        weapon._shootSparks = muzzle.AddEffect("weapons/" + _fire.GetValueOrDefault(id, "rifle"));
    }

    private static void BuildBlade(SceneObject o, string id)
    {
        var tip = Build(o, id);
        var trail = o.Add<BladeTrail>();
        trail._tip = tip.Transform;
        // The line sits on the tip and not on the handle, since the tip is what draws the arc. It
        // runs from a width of 0 to 0.8 and is mostly clear.
        trail._line = tip.Add<Line>();
        (trail._line.StartWidth, trail._line.EndWidth, trail._line.Color) = (0, 0.8f, new(0.85f, 0.95f, 1, 0.3f));
    }

    /// <summary>Its far end, which is the muzzle or the tip.</summary>
    private static SceneObject Build(SceneObject o, string id)
    {
        var renderer = o.Add<Renderer>();
        (renderer.Model, renderer.Mark) = (id, ClassMark.Player);
        // The far end is the model's greatest Z, so a model must point along Z with its muzzle or
        // tip in front; anything that juts out further would move the end along.
        var end = o.AddAt("End", new(0, BARREL_HEIGHT, Models.Get(id).Bounds.Max.Z));
        return end;
    }
}
