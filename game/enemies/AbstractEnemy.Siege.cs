namespace Drossen;

/// How it comes to whoever waits for it with a gun: not alone, and not straight.
public abstract partial class AbstractEnemy
{
    private const float MUSTER = 34, SHORTEST_BEND = 0.35f, LONGEST_BEND = 0.7f, LEAST_BEND = 0.7f;

    private Countdown _bend;

    /// Nothing hides the player from it.
    internal bool IsInSight { get; private set; }
    /// It stands near him and out of his sight, until the others are there.
    internal bool Lurks { get; private set; }

    /// Those who must touch him do. The others open the fight for them.
    protected virtual bool Gathers => false;
    /// Quick on its feet: it doesn't run straight into his fire.
    protected virtual bool Weaves => false;

    private void LookOut()
    {
        IsInSight = LooksAtPlayer;
        Lurks = Gathers && !IsInSight && _agent.RemainingDistance < MUSTER && Player.siege.Gathers;
        if (!Weaves || !IsInSight || !Player.aiming || _bend.IsRunning)
            return;
        _bend.Start(Rng.Range(SHORTEST_BEND, LONGEST_BEND));
        _agent.Aside = (_agent.Aside > 0 ? -1 : 1) * Rng.Range(LEAST_BEND, FLANKING);
    }

    /// Now, and as fast as it can.
    internal virtual void Storm() => Lurks = false;

    internal void Shout() => Play("Enemies/zombie-drossen-scream", 1.3f, _agent.Radius < SMALL ? 1.7f : 1);
}
