/*
 * Picks one of three attack clips for each blow, turns to the player at once, and adds its own
 * sounds to the activation, climax and step of the close range base.
 */
namespace Drossen;

/// <summary>Has three different blows. Hits slow it down.</summary>
public sealed class BladedDrossen : AbstractCloseRangeEnemy
{
    private static readonly string[] ATTACKS = ["attack0", "attack1", "attack2"];

    protected override float BeingHitDuration => ONE_FRAME;
    protected override (float, float, float) StunRule => (1, 1, 0.8f);

    public override void Activate()
    {
        base.Activate();
        Play("Enemies/bladed-drossen-growl");
    }

    protected override void Attack()
    {
        _animator.Trigger(Rng.Pick(ATTACKS));
        DrawBreath();
        // Faces him at the start of the blow, so a later sidestep is not answered here.
        Transform.Rotation = FacingPlayer;
    }

    protected override void AttackClimax()
    {
        Play("Enemies/bladed-drossen-attack", 2);
        base.AttackClimax();
    }

    protected internal override void Step() => Play("Enemies/bladed-drossen-step", 1.5f);
}
