namespace Drossen;

/// <summary>Stops near the player, swells as a warning, and then has spikes all round for a moment.</summary>
public sealed class MaggotEnemy : AbstractCloseRangeEnemy
{
    protected override (float, float, float) StunRule => (0.4f, 1, 0.25f);
    protected override bool RestsAfterBlow => true;
    protected override bool IsAlwaysAsFast => true;
    protected override float Pace => Attacking ? 0 : base.Pace;

    public override void Activate()
    {
        base.Activate();
        Play("Enemies/maggot-growl", 3);
    }

    protected override bool CheckForAttack() => !Stunned && base.CheckForAttack();

    protected override void Attack()
    {
        _animator.Trigger("attack");
        Play("Enemies/maggot-inflating", 4, Rng.Range(0.75f, 1));
    }

    private void SpikesOut() => Play("Enemies/maggot-spikes-out", 4);

    /// <summary>It is destroyed instead of going back to the pool.</summary>
    protected override IEnumerator<Wait> Remove()
    {
        yield return Wait.Seconds(_deadBodyDuration);
        Object.Destroy();
    }
}
