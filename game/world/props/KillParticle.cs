/*
 * Init gives the piece a random turn, size, distance and speed, then runs two routines side by
 * side: one moves it, the other gives it back after 4 seconds. A reload or the end of the level
 * gives it back sooner, through handlers held only while it is enabled.
 */
namespace Drossen;

/// Flies a short way along the floor, lies there for a while and goes back to the pool.
public sealed class KillParticle : Component
{
    private const float AUTO_DESTROY_DELAY = 4, MIN_SPEED = 1.5f, MAX_SPEED = 2.5f, MIN_DISTANCE = 4, MAX_DISTANCE = 8, DEVIATION = 12;

    /// <summary>
    /// Kept from creation, so that the random sizes of repeated use don't multiply.
    /// </summary>
    private Vector3 _originalScale;

    protected override void OnCreate() => _originalScale = Transform.LocalScale;

    protected override void OnEnable()
    {
        EventManager.OnReloadingLevel.Add(GiveBack);
        EventManager.OnLevelComplete.Add(GiveBack);
    }

    protected override void OnDisable()
    {
        EventManager.OnReloadingLevel.Remove(GiveBack);
        EventManager.OnLevelComplete.Remove(GiveBack);
    }

    public void Init(Vector3 direction)
    {
        direction = Vector3.Transform(direction, Angle.About(Vector3.UnitY, Rng.Range(-DEVIATION, DEVIATION)));
        Transform.LocalScale = _originalScale * Rng.Range(1f, 2f);
        Transform.Turn(0, Rng.Range(0, 359), 0);
        Run(Move(direction * Rng.Range(MIN_DISTANCE, MAX_DISTANCE), Rng.Range(MIN_SPEED, MAX_SPEED)));
        Run(AutoDestroy());
    }

    private IEnumerator<Wait> Move(Vector3 way, float speed)
    {
        var start = Transform.Position;
        // Only the way is flattened; the piece keeps the height it started at.
        var end = start + way with { Y = 0 };
        // The speed sets the duration and not units a second: 2.5 takes 0.4 seconds and 1.5 about
        // 0.67, whatever the distance.
        return Change.Over(1 / speed, t => Transform.Position = Easing.VectorEaseOutExpo(start, end, t));
    }

    private IEnumerator<Wait> AutoDestroy()
    {
        yield return Wait.Seconds(AUTO_DESTROY_DELAY);
        GiveBack();
    }

    private void GiveBack() => MiscPool.Instance.AddToPool(Object);
}
