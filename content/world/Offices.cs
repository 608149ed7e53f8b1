namespace Drossen.Content;

/// What only the north wing has.
internal static class Offices
{
    /// `splinePerc=1` is the end that it calls the shield to.
    [Template("Objects/Misc/LaserShieldSwitch")]
    private static void LaserShieldSwitch(SceneObject o) => Switches.AddConsole<Level8BLaserShieldSwitch>(o);

    /// Wide enough to walk behind.
    [Template("Objects/Misc/LaserShield")]
    private static void LaserShield(SceneObject o)
    {
        o.Layer = Layers.Number("Environment");
        Closings.AddBox(o, 9, 1);
        o.Add<Body>().IsKinematic = true;
        o.Add<Renderer>().Model = "LaserShield";
    }
}
