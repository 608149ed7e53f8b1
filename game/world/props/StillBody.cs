namespace Drossen;

/// Somebody who stands, sits or hangs there like an enemy and does no harm: he bleeds like one, falls over, and stays where he lies.
public sealed class StillBody : Component, IKillable
{
    private const float FALL_DURATION = 0.55f, LYING = 84, HALF_DEPTH = 0.6f, PAUSE = 0.12f;

    internal BoxCollider _flesh = null!;
    /// Or there are several.
    internal bool _falls;
    private bool _isDown;
    /// Flames and beams strike in each frame.
    private Countdown _struck;

    public int life => _isDown ? 0 : 1;

    public void Take(in Blow blow)
    {
        if (_isDown || _struck.IsRunning)
            return;
        _struck.Start(PAUSE);
        var way = blow.Away(Transform.Position);
        var place = _flesh.Object.Transform.ToWorld(_flesh.Center) with { Y = GameData.projectilesHeightFromGround };
        MiscPool.Instance.GetFromPool<BloodBurst>("BloodImpact")?.Play(place, way);
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.generic, "enemy-hit0");
        if (!_falls)
            return;
        _isDown = true;
        _flesh.Enabled = false;
        if (Get<BoxCollider>() is { } solid)
            solid.Enabled = false;
        Get<Renderer>()!.Material = GameData.deadFleshMaterial;
        Run(Fall(way));
    }

    public void TakeBlast(in Blow blast, float radius)
    {
        if (blast.Fade(Transform.Position, radius).Damage > 0)
            Take(blast);
    }

    /// Stiff, away from the blow.
    private IEnumerator<Wait> Fall(Vector3 way)
    {
        var (stood, place) = (Transform.Rotation, Transform.Position);
        var axis = Vector3.Cross(Vector3.UnitY, way == default ? Transform.Forward : way);
        return Change.Over(FALL_DURATION, t =>
        {
            Transform.Rotation = Quaternion.CreateFromAxisAngle(axis, t * t * LYING * MathF.PI / 180) * stood;
            Transform.Position = place + new Vector3(0, t * HALF_DEPTH, 0);
        });
    }
}
