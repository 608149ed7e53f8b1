/*
 * Gives an enemy a melee blow in three stages: `MeleeAttack` starts the clip, `MeleeAttackClimax`
 * hurts those around it, and `MeleeAttackEnd` begins the cooldown. `CanStrike` tells whether the
 * next blow may start.
 */
namespace Drossen;

/// <summary>Strikes all round it when the player is near, with a cooldown of its own.</summary>
public abstract class AbstractStrikingEnemy : AbstractEnemy
{
    private const int DEBRIS = 10;

    internal float _maxMeleeAttackDistance, _meleeAttackCooldownDuration, _meleeAttackRadius;
    internal int _meleeAttackDamage;
    internal SceneObject _attackCenter = null!;
    protected Countdown _meleeRest;

    public override void Activate()
    {
        base.Activate();
        _meleeRest.Clear();
        StartCheckForAttack();
    }

    protected bool CanStrike(float distance) => distance <= _maxMeleeAttackDistance && !_meleeRest.IsRunning;

    protected void MeleeAttack(string trigger = "meleeAttack")
    {
        Attacking = true;
        _meleeRest.Hold();
        _animator.Trigger(trigger);
        DrawBreath();
    }

    protected virtual void MeleeAttackClimax()
    {
        Misc.CreateDebris(_attackCenter.Transform.Position, DEBRIS, 1);
        Strike(Transform.Position, _meleeAttackRadius, _meleeAttackDamage);
        Play("Enemies/spider-melee-attack", 2);
        Shake(0.25f);
        ShakeNear(0.25f);
    }

    protected void MeleeAttackEnd()
    {
        Attacking = false;
        // The cooldown counts from the end of the blow: with 2 seconds of it, a blow that lasts 1
        // second can come again after 3 at the earliest.
        _meleeRest.Start(_meleeAttackCooldownDuration);
    }
}
