/*
 * Sets up a zombie each time it is enabled, with chance deciding whether it runs and shows its
 * arms, and supplies its blow, sounds and death. SetRunner can be reached in several ways, so the
 * animator's runner flag records that it has been done.
 */
namespace Drossen;

/// <summary>The common infected, which come in large numbers.</summary>
public sealed partial class ZombieDrossen : AbstractCloseRangeEnemy
{
    private static readonly string[] ATTACKS = ["attack0", "attack1"];

    /// <summary>Additional arms, on half of them.</summary>
    internal SceneObject? _arms;
    internal Animator? _tentaclesAnimator;
    internal float _runningSpeedFactor = 2;

    protected override float BeingHitDuration => 1;
    protected override bool Weaves => true;

    protected override void OnEnable()
    {
        base.OnEnable();
        // A leap cut off by disabling doesn't reach its own reset, and StrikesHard would stay
        // true.
        _isLeaping = false;
        if (Rng.Chance(0.5f))
            SetRunner();
        if (_arms != null)
            _arms.Active = Rng.Chance(0.5f);
        if (_tentaclesAnimator != null)
            _tentaclesAnimator.Speed = 1;
    }

    /// <summary>Lets it run: called for all that belong to a wave.</summary>
    public void SetRunner()
    {
        // Without this a second call would multiply again: with factor 2, a speed of 3 would
        // become 12 and not 6.
        if (_animator.GetFlag("runner"))
            return;
        _animator.Set("runner", true);
        Speed *= _runningSpeedFactor;
    }

    internal override void Storm()
    {
        base.Storm();
        SetRunner();
    }

    public override void Activate()
    {
        base.Activate();
        Play("Enemies/zombie-drossen-scream");
    }

    protected override void Attack()
    {
        _animator.Trigger(Rng.Pick(ATTACKS));
        DrawBreath();
        Transform.Rotation = FacingPlayer;
    }

    protected internal override void Step() => Play("Enemies/zombie-drossen-step", 1.5f);

    protected override void OnDeath()
    {
        // Frees the player if it dies while holding him, and otherwise does nothing.
        LetGo();
        if (_tentaclesAnimator != null)
            _tentaclesAnimator.Speed = 0.3f;
    }
}
