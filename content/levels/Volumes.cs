namespace Drossen.Content;

/// <summary>Invisible places that act when the player comes in. They are a unit wide and deep: the map gives their size by `scale=12,1,8`.</summary>
internal static class Volumes
{
    private const float HEIGHT = 6;

    [Template("Objects/Level/BossTrigger")]
    private static void BossTrigger(SceneObject o) => Add<BossTrigger>(o);

    [Template("Objects/Level/DoorsLockTrigger")]
    private static void DoorsLockTrigger(SceneObject o) => Add<DoorsLockTrigger>(o);

    [Template("Objects/Level/WaveTrigger")]
    private static void WaveTrigger(SceneObject o) => Add<WaveTrigger>(o);

    [Template("Objects/Level/CameraZoomArea")]
    private static void CameraZoomArea(SceneObject o) => Add<CameraZoomArea>(o);

    [Template("Objects/Level/Shaker")]
    private static void Shaker(SceneObject o) => Add<Shaker>(o);

    /// <summary>Rain runs over the camera in it.</summary>
    [Template("Objects/Level/RainZone")]
    private static void RainZone(SceneObject o) => Add<RainZone>(o);

    [Template("Objects/Level/NoRainZone")]
    private static void NoRainZone(SceneObject o) => Add<NoRainZone>(o);

    internal static void Add<T>(SceneObject o) where T : Component, new()
    {
        o.Layer = Layers.IgnoreRaycast;
        o.Add<T>();
        var box = o.Add<BoxCollider>();
        (box.Center, box.Size, box.IsTrigger) = (new(0, HEIGHT / 2, 0), new(1, HEIGHT, 1), true);
    }
}
