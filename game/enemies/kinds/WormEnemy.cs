/*
 * Attacks through one coroutine, Lunge: it rears up, glows for TelegraphTime, turns a little,
 * pushes itself forward and strikes. StandsStill holds from the first step to the last, and the
 * cooldown starts only after the blow. Glow switches the light and the skin together.
 */
namespace Drossen;

/// <summary>Rises and glows as a warning, then lunges straight ahead. Hits slow it down.</summary>
public sealed class WormEnemy : AbstractCloseRangeEnemy
{
    private const float ATTACK_FORCE = 200, REAR_DURATION = 0.25f, LUNGE_DURATION = 0.08f, MOST_TURN_IN_LUNGE = 20;

    /// <summary>Its light, while it is about to lunge.</summary>
    internal SceneObject _emissivePart = null!;

    protected override (float, float, float) StunRule => (0.52f, 0.9f, 0.25f);

    /// <summary>
    /// From rearing to blow takes 0.68 s on easy (0.25 + 0.35 + 0.08) and 0.53 s in the default
    /// case.
    /// </summary>
    private static float TelegraphTime => GameData.Difficulty switch
    {
        GameData.DifficultyLevel.EASY => 0.35f,
        GameData.DifficultyLevel.MEDIUM => 0.28f,
        GameData.DifficultyLevel.HARD => 0.23f,
        _ => 0.2f,
    };

    protected override void OnEnable()
    {
        base.OnEnable();
        Glow(false);
    }

    private void Glow(bool isLit)
    {
        _emissivePart.Active = isLit;
        _skin.Glow(isLit);
    }

    public override void Activate()
    {
        base.Activate();
        Play("Enemies/worm-growl", 3);
    }

    protected override bool RestsAfterBlow => true;
    protected override bool IsAlwaysAsFast => true;

    protected override bool CheckForAttack() => !Stunned && base.CheckForAttack();

    protected override void Attack() => Run(Lunge());

    private IEnumerator<Wait> Lunge()
    {
        StandsStill = true;
        _animator.Trigger("attack");
        yield return Wait.Seconds(REAR_DURATION);
        Glow(true);
        Play("Enemies/worm-growl", 2, 1.5f);
        yield return Wait.Seconds(TelegraphTime);
        Glow(false);
        _animator.Trigger("lunge");
        // Aims once, after the warning, and by at most 20 degrees: a player 50 degrees aside is
        // still 30 off the line of the push.
        Transform.Yaw = Angle.Toward(Transform.Yaw, Angle.Of(Player.Transform.Position - Transform.Position), MOST_TURN_IN_LUNGE);
        _body.Push(Transform.Forward * ATTACK_FORCE, Push.Velocity);
        yield return Wait.Seconds(LUNGE_DURATION);      // wait until its mouth has arrived
        Strike(_attackCenter.Transform.Position);
        Misc.CreateDebris(Transform.Position, 6, 1);
        ShakeNear(0.2f, 0.5f);
        StandsStill = false;
        StartAttackCooldown(_attackCooldownDuration);
    }

    /// <summary>
    /// Death may come during the warning, which could leave it lit.
    /// </summary>
    protected override void OnDeath() => Glow(false);
}
