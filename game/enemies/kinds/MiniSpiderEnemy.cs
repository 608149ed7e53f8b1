/*
 * Rears with a sound as its warning, then strikes around its own position; rest, weaving and the
 * choice of moment come from the close range base.
 */
namespace Drossen;

/// <summary>Small, and never alone.</summary>
public sealed class MiniSpiderEnemy : AbstractCloseRangeEnemy
{
    protected override float BeingHitDuration => 1;
    protected override bool Weaves => true;
    protected override bool RestsAfterBlow => true;

    protected override void Attack()
    {
        _animator.Trigger("meleeAttack");
        Play("Enemies/mini-spider-rears");
    }

    protected override void AttackClimax()
    {
        // Replaces the base climax: the strike is centred on its body, the debris on
        // _attackCenter.
        Strike(Transform.Position);
        Misc.CreateDebris(_attackCenter.Transform.Position, 5, 1);
        Shake(0.25f);
        ShakeNear(_blowShake);
    }

    protected internal override void Step() => Play("Enemies/mini-spider-step");
}
