namespace Drossen.Content;

/// What comes out of weapons in place of shots.
internal static class Beams
{
    [Template("Objects/WeaponsExtra/LaserRifleRay")]
    private static void LaserRifleRay(SceneObject o)
    {
        var ray = o.Add<LaserRifleRay>();
        ray._lr = AddLine(o, LineStyle.Beam, new(4, 0.5f, 0.3f));
        ray._sparks = o.AddChild("Sparks").AddEffect("electric/grind");
        ray._plasmaPS = o.AddChild("Plasma").AddEffect("weapons/beam");
        ray._muzzleFlashPS = o.AddChild("Muzzle").AddEffect("weapons/laser");
    }

    [Template("Objects/WeaponsExtra/ShockRifleRay")]
    private static void ShockRifleRay(SceneObject o)
    {
        var ray = o.Add<ShockRifleRay>();
        ray._lr = AddLine(o, LineStyle.Bolt, new(1.6f, 2.6f, 5));
        (ray._lr.StartWidth, ray._lr.EndWidth) = (1.6f, 1);
    }

    [Template("Objects/WeaponsExtra/FlamethrowerJet")]
    private static void FlamethrowerJet(SceneObject o)
    {
        var jet = o.Add<FlamethrowerJet>();
        jet._ps = o.AddEffect("fire/jet");
    }

    private static Line AddLine(SceneObject o, LineStyle style, Color color)
    {
        var line = o.Add<Line>();
        (line.Style, line.Color, line.Enabled) = (style, color, false);
        return line;
    }
}
