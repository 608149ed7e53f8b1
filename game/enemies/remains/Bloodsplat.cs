/*
 * Takes a splat from the pool, places it at the hit, then lets Init shift it along the direction
 * by a distance that depends on the cause. While enabled it listens for the clean-up request,
 * which gives it back to the pool.
 */
namespace Drossen;

/// <summary>Blood on the floor, flung the way of the hit. It stays until somebody cleans up.</summary>
public sealed class Bloodsplat : Component
{
    public enum Cause { HIT, DEATH }

    private const float HIT_DISTANCE = 2.5f, DEATH_DISTANCE = 4, HIT_SCALE = 7, DEATH_SCALE = 10;

    internal Decal _decal = null!;

    public static void Create(Vector3 position, Vector3 direction, Cause cause)
    {
        if (MiscPool.Instance.GetFromPool<Bloodsplat>("Bloodsplat") is not { } splat)
            return;
        // Must come before Init, which adds its shift to this position: a death moves it 4
        // further.
        splat.Transform.Position = position;
        splat.Init(direction, cause);
    }

    /// <summary>One of eight shapes.</summary>
    protected override void OnEnable()
    {
        // The window covers one cell of two columns and four rows: draws of 1 and 3 give the
        // offset 0.5, 0.75.
        _decal.TextureWindow = new(0.5f, 0.25f, Rng.Range(0, 2) * 0.5f, Rng.Range(0, 4) * 0.25f);
        EventManager.OnCleanBloodsplatRequest.Add(GiveBack);
    }

    protected override void OnDisable() => EventManager.OnCleanBloodsplatRequest.Remove(GiveBack);

    public void Init(Vector3 direction, Cause cause)
    {
        bool isDeath = cause == Cause.DEATH;
        Transform.Rotation = Angle.Look(direction);
        Transform.Position += direction * (isDeath ? DEATH_DISTANCE : HIT_DISTANCE);
        _decal.Size = new(isDeath ? DEATH_SCALE : HIT_SCALE);
    }

    private void GiveBack() => MiscPool.Instance.AddToPool(Object);
}
