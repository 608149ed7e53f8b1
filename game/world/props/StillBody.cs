namespace Drossen;

/// <summary>A harmless figure that looks like a waiting enemy. It falls to dust when it is shot.</summary>
public sealed class StillBody : Component, IKillable
{
    private const float PAUSE = 0.12f;

    internal BoxCollider _flesh = null!;
    /// <summary>False for models that show several figures: those only give off dust.</summary>
    internal bool _breaks;
    private bool _isBroken;
    /// <summary>A pause between two effects: flames and beams hit in every frame.</summary>
    private Countdown _struck;

    public int Life => _isBroken ? 0 : 1;

    public void Take(in Blow blow)
    {
        if (_isBroken || _struck.IsRunning)
            return;
        _struck.Start(PAUSE);
        var (way, place) = (blow.Away(Transform.Position), _flesh.Object.Transform.ToWorld(_flesh.Center) with { Y = GameData.PROJECTILES_HEIGHT_FROM_GROUND });
        MiscPool.Instance.GetFromPool<DestructibleWallSmokePS>("DestructibleWallSmokePS")?.Play(place, way);
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, _breaks ? "Environment/destructible-wall-break" : "Environment/destructible-wall-hit");
        if (!_breaks)
            return;
        MiscPool.Instance.GetFromPool<DestructibleWallDebrisPS>("DestructibleWallDebrisPS")?.Play(place, way);
        _isBroken = true;
        _flesh.Enabled = false;
        if (Get<BoxCollider>() is { } solid)
            solid.Enabled = false;
        Get<Renderer>()!.Enabled = false;
    }

    public void TakeBlast(in Blow blast, float radius)
    {
        if (blast.Fade(Transform.Position, radius).Damage > 0)
            Take(blast);
    }
}
