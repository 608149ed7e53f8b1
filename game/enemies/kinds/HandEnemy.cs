/*
 * Leaps in an arc onto a place near the player and hurts him if he is within the radius when it
 * lands. CheckForAttack starts both the clip and the Jump coroutine; Jump moves the body and the
 * shadow and hands over to Land, which deals the damage and starts the cooldown. Attacking is
 * cleared separately, by AttackEnd. Death hides the shadow, lets the body sink to the floor and
 * unlocks achievements.
 */
namespace Drossen;

/// <summary>Leaps at the player. The landing place is fixed early in the leap, so he can step aside.</summary>
public sealed class HandEnemy : AbstractEnemy
{
    private const float
        JUMP_HEIGHT = 5, JUMP_DURATION = 0.6f, FOLLOW_PLAYER_DURING_JUMP_RATIO = 0.5f, IGNORE_ATTACK_COOLDOWN_PROBABILITY = 0.22f, QUICK_KILL = 19, FALL_SPEED = 20, SHADOW = 5, LEAD = 0.25f;
    private static readonly Vector3 SMALL_DIFFERENCE = new(0.5f, 0, 0.5f);

    internal float _maxAttackDistance, _attackCooldownDuration, _attackRadius;
    internal int _attackDamage;
    /// <summary>A shadow at the landing place that grows darker.</summary>
    internal Renderer _landing = null!;
    private Countdown _achievementTime;

    protected override float CheckForAttackInterval => 0.5f;

    public override void Activate()
    {
        base.Activate();
        // Runs from activation; a kill within these 19 seconds on nightmare counts as quick in
        // OnDeath.
        _achievementTime.Start(QUICK_KILL);
        StartCheckForAttack();
    }

    protected override bool CheckForAttack()
    {
        if (DistanceFromPlayer() > _maxAttackDistance || !IsPlayerInSight(_maxAttackDistance))
            return false;
        Attacking = true;
        _animator.Trigger("attack0");
        DrawBreath();
        Run(Jump());
        return true;
    }

    private void AttackClimax() => ShakeNear(0.25f);
    private void AttackEnd() => Attacking = false;

    protected override void OnEnable()
    {
        base.OnEnable();
        _landing.Object.Active = false;
    }

    private IEnumerator<Wait> Jump()
    {
        _landing.Object.Active = true;
        // The end starts as its own position and is replaced in the first frame, when t is 0.
        Vector3 start = Transform.Position, end = start;
        for (float t = 0; t < 1; t += Time.Delta / JUMP_DURATION)
        {
            // Here t is the finished part of the leap, not seconds. The limit is 0.6 * 0.5 = 0.3,
            // so the place is fixed after 30 percent of the leap, about 0.18 seconds.
            if (t < JUMP_DURATION * FOLLOW_PLAYER_DURING_JUMP_RATIO)
                end = LandingPlace(IsNightmare ? Player.Get<Body>()!.Velocity * LEAD : SMALL_DIFFERENCE);      // on nightmare ahead of a running player
            // The added height is 0 at both ends and 5 at t = 0.5: 4 * 5 * (0.5 - 0.25).
            Transform.Position = Vector3.Lerp(start, end, t) + new Vector3(0, 4 * JUMP_HEIGHT * (t - t * t), 0);
            _landing.Transform.Position = end;
            _landing.Shade = SHADOW * t;
            yield return Wait.Frame;
        }
        // The loop ends without a frame at t = 1, so the exact place is set here before Land
        // measures from it.
        Transform.Position = end;
        _landing.Object.Active = false;
        Land();
    }

    private void Land()
    {
        if (IsPlayerWithin(Transform.Position, _attackRadius))
        {
            Play("Enemies/hand-impact", 2);
            DamagePlayer(_attackDamage);
        }
        Misc.CreateDebris(Transform.Position);
        Shake(0.25f);
        StartAttackCooldown(_attackCooldownDuration, IGNORE_ATTACK_COOLDOWN_PROBABILITY);
    }

    protected internal override void Step() => Play("Enemies/hand-step");

    protected override void OnDeath()
    {
        // Jump hides the shadow only when it lands, and death can come before that.
        _landing.Object.Active = false;
        Run(Drop());
        if (_achievementTime.IsRunning && GameData.Difficulty >= GameData.DifficultyLevel.NIGHTMARE)
            SteamAchievementsManager.Instance.UnlockAchievement(SteamAchievementsManager.Ach_HandKillInTime);
        SteamAchievementsManager.Instance.UnlockAchievement(SteamAchievementsManager.Ach_HandKill);
    }

    /// <summary>Lets it fall when it was killed in the air.</summary>
    private IEnumerator<Wait> Drop()
    {
        while (Transform.Position.Y > 0)
        {
            // Max stops it at exactly 0, which also ends the loop. From the top of a leap, 5 up,
            // the fall takes a quarter of a second.
            Transform.Position = Transform.Position with { Y = Math.Max(0, Transform.Position.Y - FALL_SPEED * Time.Delta) };
            yield return Wait.Frame;
        }
    }
}
