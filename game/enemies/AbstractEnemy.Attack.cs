namespace Drossen;

/// <summary>What the attacks of all enemies are made of.</summary>
public abstract partial class AbstractEnemy
{
    protected const float BOUNCE_BACK_FORCE = 450, BIG = 2, HEAVY = 1.4f, SMALL = 1.3f;
    private const float WARNING = 0.45f;

    private Routine? _checkForAttackRoutine, _attackCooldownRoutine;

    /// <summary>Seconds from one look for an attack to the next.</summary>
    protected virtual float CheckForAttackInterval => 0.15f;

    /// <summary>The rotation that faces the player, about the upright axis only.</summary>
    protected Quaternion FacingPlayer => Angle.About(Vector3.UnitY, Angle.Of(_direction));

    /// <summary>Large enemies turn more slowly. During an attack pass a `share` below 1, so that the player can step aside.</summary>
    protected void TurnToPlayer(float share = 1) =>
        Transform.Yaw = Angle.Toward(Transform.Yaw, Angle.Of(_direction), _agent.TurnSpeed * share * Time.Delta);

    /// <summary>Begins an attack if one is due. After returning true it is not called again until `StartAttackCooldown` or `StartCheckForAttack`.</summary>
    protected virtual bool CheckForAttack() => true;

    protected void StartCheckForAttack() => Restart(ref _checkForAttackRoutine, CheckForAttacks());

    private IEnumerator<Wait> CheckForAttacks()
    {
        do
            yield return Wait.Seconds(CheckForAttackInterval);
        while (GameData.GameOver || !CheckForAttack());
    }

    /// <summary>After the cooldown it looks for its next attack. With `ignoreProbability` it sometimes doesn't wait.</summary>
    protected void StartAttackCooldown(float seconds, float ignoreProbability = 0) =>
        Restart(ref _attackCooldownRoutine, AttackCooldown(Rng.Chance(ignoreProbability) ? 0 : seconds));

    protected void StopAttackCooldown() => Stop(_attackCooldownRoutine);

    private IEnumerator<Wait> AttackCooldown(float seconds)
    {
        yield return Wait.Seconds(seconds);
        Attacking = false;
        StartCheckForAttack();
    }

    protected float DistanceFromPlayer(float forceMinValue = 0) => Math.Max(forceMinValue, Vector3.Distance(Transform.Position, Player.Transform.Position));

    protected bool IsPlayerInSight(float distance) => SeesPlayer(CHECK_PLAYER_RAY_HEIGHT, distance, PlayerLayerMask | EnvironmentLayerMask);

    private bool LooksAtPlayer => SeesPlayer(EYES, CHECK_PLAYER_RAY_DISTANCE, PlayerLayerMask | EnvironmentLayerMask);

    private bool SeesPlayer(Vector3 height, float distance, int layers) =>
        Physics.Ray(Transform.Position + height, Misc.Direction(Transform.Position, Player.Transform.Position), distance, layers, out var hit)
        && hit.Collider.Object.Layer == Player.Object.Layer;

    /// <summary>Where a leap at the player can end: the nearest place to him that can be walked on.</summary>
    protected static Vector3 LandingPlace(Vector3 aside = default)
    {
        Navigation.Nearest(Player.Transform.Position + aside, float.MaxValue, out var place);
        return place with { Y = 0 };
    }

    protected static bool IsPlayerWithin(Vector3 center, float radius) => Physics.OverlapSphere(center, radius, PlayerLayerMask) != null;

    /// <summary>Hurts the player if he is within the radius and not behind a wall. Returns whether it has.</summary>
    protected bool Strike(Vector3 center, float radius, int damage) => IsPlayerWithin(center, radius) && !IsWallBetween() && DamagePlayer(damage);

    protected internal bool IsWallBetween() =>
        Physics.Ray(Transform.Position + CHECK_PLAYER_RAY_HEIGHT, Misc.Direction(Transform.Position, Player.Transform.Position), DistanceFromPlayer(), EnvironmentLayerMask, out _);

    protected virtual bool StrikesHard => _strikesHard;

    /// <summary>Hurts the player, or is thrown back if his shield is up. Returns whether he was hurt.</summary>
    protected bool DamagePlayer(int damage, bool isHard = false)
    {
        if (GameData.IsShieldingAbilityInProgress())
        {
            Shield.Flash(Transform.Position);
            _body.Push(Misc.Direction(Player.Transform.Position, Transform.Position) * BOUNCE_BACK_FORCE, Push.Impulse);
            return false;
        }
        Player.Take(new(damage, Transform.Position, IsHard: isHard || StrikesHard, By: Object));
        return !Player.Dashing;
    }

    protected void Play(string sound, float volume = 1, float pitch = 1) => SfxManager.Instance.PlayOneShot(_audioSource, sound, volume, pitch: pitch);

    /// <summary>The sound of a step, with that of the floor added for heavy enemies.</summary>
    protected void Tread(string step, float volume = 1)
    {
        Play(step, volume);
        Ground.Answer(_audioSource, Transform.Position, HEAVY);
    }

    /// <summary>Warns that an attack begins: it turns red and is heard, early enough for the player to step aside.</summary>
    protected void DrawBreath()
    {
        Play(_agent.Radius < BIG ? "Enemies/lunge" : "Enemies/lunge-big");
        Run(Redden());
    }

    /// <summary>Whether it hunts the player and is closer than this.</summary>
    internal bool IsClose(float distance) => Activated && !Dead && DistanceFromPlayer() < distance;

    /// <summary>Warns the player of an enemy that came up behind him, and makes sure that it drops its cash.</summary>
    internal void Announce()
    {
        LeavesCash = true;
        Shout();
        DrawBreath();
    }

    private IEnumerator<Wait> Redden()
    {
        _skin.Strikes = true;
        yield return Wait.Seconds(WARNING);
        _skin.Strikes = false;
    }

    /// <summary>Shakes the camera, the more the nearer the player is.</summary>
    protected void ShakeNear(float force, float duration = 1)
    {
        if (force > 0)
            EventManager.On3DShakeRequest.Dispatch(Object, force, duration);
    }

    protected static void Shake(float force, float duration = 1) => EventManager.OnShakeRequest.Dispatch(force, duration);
}
