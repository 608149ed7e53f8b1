namespace Drossen.Content;

/// What comes out of weapons in place of shots.
internal static class Beams
{
    [Template("Objects/WeaponsExtra/LaserRifleRay")]
    private static void LaserRifleRay(SceneObject o)
    {
        var ray = o.Add<LaserRifleRay>();
        ray._lr = o.Add<Line>();
        (ray._lr.Style, ray._lr.Color, ray._lr.Enabled) = (LineStyle.Beam, new(4, 0.5f, 0.3f), false);
        ray._sparks = o.AddChild("Sparks").AddEffect("electric/grind");
        ray._plasmaPS = o.AddChild("Plasma").AddEffect("weapons/beam");
        ray._muzzleFlashPS = o.AddChild("Muzzle").AddEffect("weapons/laser");
    }

    [Template("Objects/WeaponsExtra/FlamethrowerJet")]
    private static void FlamethrowerJet(SceneObject o)
    {
        var flames = o.AddEffect("fire/jet");
        o.Add<FlamethrowerJet>()._ps = flames;
    }
}
