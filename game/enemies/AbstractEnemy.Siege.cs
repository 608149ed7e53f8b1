namespace Drossen;

/// <summary>How enemies approach a player who waits for them with a gun: they gather out of his sight and attack together (see `Siege`), and quick ones don't run straight at him.</summary>
public abstract partial class AbstractEnemy
{
    private const float MUSTER = 34, SHORTEST_BEND = 0.35f, LONGEST_BEND = 0.7f, LEAST_BEND = 0.7f;

    private Countdown _bend;

    /// <summary>Whether it can see the player.</summary>
    internal bool IsInSight { get; private set; }
    /// <summary>It waits near the player, out of his sight, until the others are there.</summary>
    internal bool Lurks { get; private set; }

    /// <summary>Whether this kind waits for others: true for those who have to touch the player to hurt him.</summary>
    protected virtual bool Gathers => false;
    /// <summary>Whether this kind runs in bends towards a player who aims at it.</summary>
    protected virtual bool Weaves => false;

    private void LookOut()
    {
        IsInSight = LooksAtPlayer;
        Lurks = Gathers && !IsInSight && _agent.RemainingDistance < MUSTER && Player.Siege.Gathers;
        if (!Weaves || !IsInSight || !Player.Aiming || _bend.IsRunning)
            return;
        _bend.Start(Rng.Range(SHORTEST_BEND, LONGEST_BEND));
        _agent.Aside = (_agent.Aside > 0 ? -1 : 1) * Rng.Range(LEAST_BEND, FLANKING);
    }

    /// <summary>Stops waiting and attacks.</summary>
    internal virtual void Storm() => Lurks = false;

    internal void Shout() => Play("Enemies/zombie-drossen-scream", 1.3f, _agent.Radius < SMALL ? 1.7f : 1);
}
