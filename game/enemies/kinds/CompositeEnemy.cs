/*
 * Switches all its pieces between attack and rest as the player crosses a fixed distance. Live
 * notices the crossing and Reach passes it on to the animators; Attacking also sets the pace.
 */
namespace Drossen;

/// <summary>Attacks only with its snakes, which can be shot off. Without them it is harmless.</summary>
public sealed class CompositeEnemy : AbstractEnemy
{
    private const float REACH = 13, PACE_IN_REACH = 1.8f;

    internal List<SubEnemy> _subEnemies = [];

    protected override float Pace => Attacking ? PACE_IN_REACH : base.Pace;

    public override void Activate()
    {
        base.Activate();
        Play("Enemies/composite-growl", 2);
    }

    protected override void Live()
    {
        base.Live();
        // True only when the state and the distance disagree, so Reach runs once per crossing and
        // not every frame.
        if (Activated && Attacking != DistanceFromPlayer() < REACH)
            Reach(!Attacking);
    }

    private void Reach(bool reaches)
    {
        Attacking = reaches;
        foreach (var piece in _subEnemies)
            piece._animator.Set("attacking", reaches);
        // No hiss when every piece is dead.
        if (reaches && _subEnemies.Exists(piece => piece.Life > 0))
            Play("Enemies/composite-hiss", 2);
    }

    protected internal override void Step() => Play("Enemies/bloated-zombie-step", 1.35f);
}
