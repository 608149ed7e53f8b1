/*
 * Templates for rays, lightning, flames and the railgun's charge. Each builder adds the component
 * of the weapon's effect and fills its fields with the lines, lights and particles that it will
 * steer. Nothing is seen at first: lines start disabled, effects do not play at once and the
 * lightning's light has intensity 0.
 */
namespace Drossen.Content;

/// <summary>What comes out of weapons in place of shots.</summary>
internal static class Beams
{
    [Template("Objects/WeaponsExtra/LaserRifleRay")]
    private static void LaserRifleRay(SceneObject o) => Fill(o.Add<LaserRifleRay>());

    /// <summary>
    /// Takes a ray that already sits on an object, so other builders can fit out a ray that they
    /// have added themselves. Sparks, plasma and muzzle flash get a child each, so each can be
    /// moved apart from the others.
    /// </summary>
    internal static void Fill(LaserRifleRay ray)
    {
        var o = ray.Object;
        ray._line = AddLine(o, LineStyle.Beam);
        ray._sparks = o.AddChild("Sparks").AddEffect("hits/laser");
        ray._plasmaPS = o.AddChild("Plasma").AddEffect("weapons/beam");
        ray._muzzleFlashPS = o.AddChild("Muzzle").AddEffect("weapons/laser");
    }

    [Template("Objects/WeaponsExtra/ShockRifleRay")]
    private static void ShockRifleRay(SceneObject o) => AddLightning<ShockRifleRay>(o, 1.6f);

    [Template("Objects/WeaponsExtra/ElectricBatonRay")]
    private static void ElectricBatonRay(SceneObject o) => AddLightning<ElectricBatonRay>(o, 0.9f);

    /// <summary>
    /// Both kinds of lightning are built alike and differ in type and width, 1.6 for the rifle and
    /// 0.9 for the baton.
    /// </summary>
    private static void AddLightning<T>(SceneObject o, float width) where T : Lightning, new()
    {
        var lightning = o.Add<T>();
        // The default place is the object's own origin; intensity 0 keeps it dark until the
        // component raises it.
        lightning._light = o.AddLight(default, "#80B8FF", 0, 20);
        var line = lightning._line = AddLine(o, LineStyle.Bolt);
        (line.Color, lightning._width) = (new(1.4f, 2.5f, 4.5f), width);
    }

    [Template("Objects/WeaponsExtra/FlamethrowerJet")]
    private static void FlamethrowerJet(SceneObject o)
    {
        var flames = o.AddEffect("fire/jet");
        o.Add<FlamethrowerJet>()._particles = flames;
    }

    [Template("Objects/WeaponsExtra/RailgunCharge")]
    private static void RailgunCharge(SceneObject o) => o.AddEffect("weapons/charge");

    private static Line AddLine(SceneObject o, LineStyle style)
    {
        // Disabled, because the line has no course yet when the template is built.
        var line = o.Add<Line>();
        (line.Style, line.Enabled) = (style, false);
        return line;
    }
}
