namespace Drossen;

/// What the attacks of all enemies are made of.
public abstract partial class AbstractEnemy
{
    protected const float BOUNCE_BACK_FORCE = 450, BIG = 2, HEAVY = 1.4f, SMALL = 1.3f;
    private const float WARNING = 0.45f;

    private Routine? _checkForAttackRoutine, _attackCooldownRoutine;

    /// Seconds from one look for an attack to the next.
    protected virtual float CheckForAttackInterval => 0.15f;

    /// Yaw only.
    protected Quaternion FacingPlayer => Angle.About(Vector3.UnitY, Angle.Of(_direction));

    /// As fast as its size allows; in a blow slower, so that one can step round it.
    protected void TurnToPlayer(float share = 1) =>
        Transform.Yaw = Angle.Toward(Transform.Yaw, Angle.Of(_direction), _agent.TurnSpeed * share * Time.Delta);

    /// Begins an attack if one is due. Whoever says yes starts the next check himself, mostly through a cooldown.
    protected virtual bool CheckForAttack() => true;

    protected void StartCheckForAttack() => Restart(ref _checkForAttackRoutine, CheckForAttacks());

    private IEnumerator<Wait> CheckForAttacks()
    {
        do
            yield return Wait.Seconds(CheckForAttackInterval);
        while (GameData.gameOver || !CheckForAttack());
    }

    /// Then it looks for an attack again. Now and then it does not wait.
    protected void StartAttackCooldown(float seconds, float ignoreProbability = 0) =>
        Restart(ref _attackCooldownRoutine, AttackCooldown(Rng.Chance(ignoreProbability) ? 0 : seconds));

    protected void StopAttackCooldown() => Stop(_attackCooldownRoutine);

    private IEnumerator<Wait> AttackCooldown(float seconds)
    {
        yield return Wait.Seconds(seconds);
        attacking = false;
        StartCheckForAttack();
    }

    protected float DistanceFromPlayer(float forceMinValue = 0) => Math.Max(forceMinValue, Vector3.Distance(Transform.Position, Player.Transform.Position));

    protected bool IsPlayerInSight(float distance) => SeesPlayer(CHECK_PLAYER_RAY_HEIGHT, distance, PlayerLayerMask | EnvironmentLayerMask);

    private bool LooksAtPlayer => SeesPlayer(EYES, CHECK_PLAYER_RAY_DISTANCE, PlayerLayerMask | EnvironmentLayerMask);

    private bool SeesPlayer(Vector3 height, float distance, int layers) =>
        Physics.Ray(Transform.Position + height, Misc.Direction(Transform.Position, Player.Transform.Position), distance, layers, out var hit)
        && hit.Collider.Object.Layer == Player.Object.Layer;

    /// Where a leap at the player can end: on ground to stand on.
    protected static Vector3 LandingPlace(Vector3 aside = default)
    {
        Navigation.Nearest(Player.Transform.Position + aside, float.MaxValue, out var place);
        return place with { Y = 0 };
    }

    protected static bool IsPlayerWithin(Vector3 center, float radius) => Physics.OverlapSphere(center, radius, PlayerLayerMask) != null;

    /// A blow lands on whoever is there and not behind a wall. Whether it has.
    protected bool Strike(Vector3 center, float radius, int damage) => IsPlayerWithin(center, radius) && !IsWallBetween() && DamagePlayer(damage);

    protected internal bool IsWallBetween() =>
        Physics.Ray(Transform.Position + CHECK_PLAYER_RAY_HEIGHT, Misc.Direction(Transform.Position, Player.Transform.Position), DistanceFromPlayer(), EnvironmentLayerMask, out _);

    protected virtual bool StrikesHard => _strikesHard;

    /// A shield throws the attacker back instead. Whether it has reached him.
    protected bool DamagePlayer(int damage, bool isHard = false)
    {
        if (GameData.IsShieldingAbilityInProgress())
        {
            Shield.Flash(Transform.Position);
            _body.Push(Misc.Direction(Player.Transform.Position, Transform.Position) * BOUNCE_BACK_FORCE, Push.Impulse);
            return false;
        }
        Player.Take(new(damage, Transform.Position, IsHard: isHard || StrikesHard, By: Object));
        return !Player.dashing;
    }

    protected void Play(string sound, float volume = 1, float pitch = 1) => SfxManager.Instance.PlayOneShot(_audioSource, sound, volume, pitch: pitch);

    /// For those who are heavy enough: the ground is heard too.
    protected void Tread(string step, float volume = 1)
    {
        Play(step, volume);
        Ground.Answer(_audioSource, Transform.Position, HEAVY);
    }

    /// Seen and heard as it draws back for a blow, in time to step aside.
    protected void DrawBreath()
    {
        Play(_agent.Radius < BIG ? "Enemies/lunge" : "Enemies/lunge-big");
        Run(Redden());
    }

    /// It hunts, and is so near.
    internal bool IsClose(float distance) => activated && !dead && DistanceFromPlayer() < distance;

    /// Heard and seen before it strikes; what it carries it will leave.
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

    /// Felt the more the nearer one is.
    protected void ShakeNear(float force, float duration = 1)
    {
        if (force > 0)
            EventManager.On3DShakeRequest.Dispatch(Object, force, duration);
    }

    protected static void Shake(float force, float duration = 1) => EventManager.OnShakeRequest.Dispatch(force, duration);
}
