/*
 * Strikes with either its back or its front blade, chosen anew for each blow. Attack stores the
 * choice in _attackCenter, and AttackClimax reads it again for the place of the debris and the
 * sound. OnHurt derives the limp from the life left, and the limp softens the scraping.
 */
namespace Drossen;

/// <summary>A strong enemy with blades. It limps when badly hurt; hits never interrupt its blows.</summary>
public sealed class ScissorsEnemy : AbstractCloseRangeEnemy
{
    private const float BACK_ATTACK_PROBABILITY = 0.65f, LIMP_LIFE = 0.25f;

    internal SceneObject _attackCenterBack = null!, _attackCenterFront = null!;
    internal ParticleSystem _backBladeSparks = null!;
    private bool _limping;

    protected override bool RestsAfterBlow => true;

    protected override void OnEnable()
    {
        base.OnEnable();
        _limping = false;
    }

    public override void Activate()
    {
        base.Activate();
        Play("Enemies/scissors-activate", 2);
    }

    protected override void Attack()
    {
        bool isBack = Rng.Chance(BACK_ATTACK_PROBABILITY);
        // Must be set before the climax, which depends on it to know which blade struck.
        _attackCenter = isBack ? _attackCenterBack : _attackCenterFront;
        _animator.Trigger(isBack ? "attack0" : "attack1");
        DrawBreath();
        Transform.Rotation = FacingPlayer;
    }

    protected override void AttackClimax()
    {
        base.AttackClimax();
        Misc.CreateDebris(_attackCenter.Transform.Position, 5, 1);
        Shake(0.35f);
        if (_attackCenter == _attackCenterFront)
            Play("Enemies/scissors-attack-alt-impact");
        else
            Play("Enemies/scissors-attack", 3.5f);
    }

    protected override void OnHurt(in Blow blow)
    {
        // Strictly below a quarter: of 200 life, 50 is not yet a limp, 49 is. OnEnable clears only
        // the field.
        _limping = Life < LIMP_LIFE * _originalLife;
        _animator.Set("limped", _limping);
    }

    private void BackBladeScraping()
    {
        _backBladeSparks.Play();
        Play("Enemies/scissors-scrape", _limping ? 1 : 1.5f);
    }
}
