namespace Drossen;

/// <summary>A beam across a way that is always on. The player can dash through it.</summary>
public sealed class IndustrialWallLaser : MountedLaser
{
    private const float BLINK_INTERVAL = 0.25f;

    internal SceneObject _emissive = null!;

    protected override void OnStart()
    {
        base.OnStart();
        _laser.PullTrigger();
        Run(Change.Every(BLINK_INTERVAL, () => _emissive.Active = !_emissive.Active, inRealTime: true));
    }
}
