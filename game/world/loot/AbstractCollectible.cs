/*
 * Runs the life of a pooled pickup from its drop to its return. Init scatters it and starts the
 * drop, the watch for the player and a timer that gives it back after 30 seconds. When a wanted
 * pickup has the player near, the watch stops the timer and starts the flight, which ends in
 * Collect. Subclasses add their reward in Collect and must call the base, which returns the object
 * to the pool.
 */
namespace Drossen;

/// <summary>Pops out of the dead, pulses, and flies to the player who comes near.</summary>
public abstract class AbstractCollectible : Component
{
    protected const float
        AUTO_DESTROY_DELAY = 30, CHECK_FOR_PLAYER_DELAY = 0.25f, MAGNET_PLAYER_DISTANCE = 15, MAGNET_DURATION = 0.3f, DROP_DURATION = 1,
        MIN_DISTANCE = 1, MAX_DISTANCE = 3, ANIMATION_DURATION = 0.4f, DEVIATION = 30, FIRST_CHECK_DELAY = 0.5f;

    /// <summary>
    /// Kept so that CheckForPlayer can stop it; otherwise the timer could give the object back in
    /// the middle of its flight.
    /// </summary>
    private Routine? _autoDestroy;

    protected override void OnEnable() => Run(Pulse.Play(Transform, ANIMATION_DURATION));

    /// <summary>
    /// Place the object before calling this, because the drop starts from where it is now.
    /// </summary>
    public virtual void Init(Vector3 direction)
    {
        direction = Vector3.Transform(direction, Angle.About(Vector3.UnitY, Rng.Range(-DEVIATION, DEVIATION)));
        // The last flight shrank it to nothing, so one that comes from the pool again needs its
        // size back.
        Transform.LocalScale = Vector3.One;
        Run(Drop(direction * Rng.Range(MIN_DISTANCE, MAX_DISTANCE)));
        Run(CheckForPlayer());
        _autoDestroy = Run(AutoDestroy());
    }

    /// <summary>The player can take it now.</summary>
    protected virtual bool IsWanted => true;

    protected virtual void Collect() => GiveBack();

    private void GiveBack() => MiscPool.Instance.AddToPool(Object);

    private IEnumerator<Wait> Drop(Vector3 way)
    {
        // There is no yield here, so this runs during the call and not at the routine's first
        // step.
        var start = Transform.Position;
        return Change.Over(DROP_DURATION, t => Transform.Position = Easing.VectorEaseOutExpo(start, start + way, t));
    }

    private IEnumerator<Wait> CheckForPlayer()
    {
        yield return Wait.Seconds(FIRST_CHECK_DELAY);
        // The first look comes after 0.5 + 0.25 = 0.75 seconds. One that isn't wanted is asked
        // about again until the timer takes it away.
        do
            yield return Wait.Seconds(CHECK_FOR_PLAYER_DELAY);
        while (!IsWanted || Vector3.Distance(Transform.Position, PlayerMain.Instance.Transform.Position) >= MAGNET_PLAYER_DISTANCE);
        Stop(_autoDestroy);
        Run(FlyToPlayer());
    }

    private IEnumerator<Wait> FlyToPlayer()
    {
        var start = Transform.Position;
        for (float t = 0; t < 1; t += Time.Delta / MAGNET_DURATION)
        {
            // The target is read anew each frame, so the pickup follows a player who runs on.
            Transform.Position = Easing.VectorEaseInExpo(start, PlayerMain.Instance.Transform.Position, t);
            Transform.LocalScale = Easing.VectorEaseInExpo(Vector3.One, Vector3.Zero, t);
            yield return Wait.Frame;
        }
        if (GameData.GameOver)          // the next volunteer inherits nothing
            GiveBack();
        else
            Collect();
    }

    private IEnumerator<Wait> AutoDestroy()
    {
        yield return Wait.Seconds(AUTO_DESTROY_DELAY);
        GiveBack();
    }
}
