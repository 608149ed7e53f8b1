/*
 * Chooses the brain's attacks and carries them out. `UseTools` and `UseLegs` get the distance to
 * the player, start at most one attack and return whether they did. Long attacks are coroutines
 * that go through `Begin`; short ones trigger a clip, and separate methods such as `SawMeleeStart`
 * or `BlastClimax` do the damage and the ending. What an attack switches on, such as slowness,
 * sparks or `Open(true)`, its last steps switch off before `StartAttackCooldown`. The countdowns
 * outlast single attacks and limit how often the special ones come.
 */
namespace Drossen;

/// <summary>Its attacks: saw and spit in the first phase, legs, tentacles and bolts after that.</summary>
public sealed partial class Brain
{
    private const float
        SAW_DAMAGE_INTERVAL = 0.25f, SAW_FOLLOWING_ATTACK_PROBABILITY = 0.1f, SAW_FOLLOWING_ATTACK_DURATION = 8, SAW_START_DURATION = 0.7f, SAW_FOLLOWING_PAUSE = 2, SPIT_PAUSE = 1,
        TENTACLES_ATTACK_PROBABILITY = 0.25f, CREATE_TENTACLE_INTERVAL = 1, TENTACLES_PAUSE = 2, BLAST_PAUSE = 1;
    private const int TOT_TENTACLES = 4;

    internal int _sawDamage, _spitAttackDamage, _legsMeleeAttackDamage;
    internal SceneObject _sawAttackCenter = null!, _legsMeleeAttackCenter = null!;
    internal ParticleSystem _sawSparks = null!, _tentaclesAttackPS = null!;
    internal Transform _spitStartPoint = null!;
    internal List<Animator> _tentaclesAnimators = [];
    internal float
        _sawMeleeAttackRadius, _maxSawMeleeDistance, _sawFollowingCooldown, _minSpitShootingDistance, _spitAttackCooldown,
        _maxLegsMeleeDistance, _legsMeleeAttackRadius, _tentaclesAttackCooldown, _minBlastShootingDistance, _blastCooldown;

    /// <summary>
    /// Filled anew by each query in `Crush`, which spares a new list per call; its content means
    /// nothing afterwards.
    /// </summary>
    private readonly List<Collider> _near = [];
    private Countdown _sawFollowingRest, _spitRest, _tentaclesRest, _blastRest, _sawDamageRest;
    /// <summary>The saw is out and hurts whoever touches it; the brain runs after the player with it.</summary>
    private bool _sawDeployed, _sawFollowing, _isSlow;

    /// <summary>
    /// Puts all four special attacks on their full cooldown, so that at first only the two melee
    /// attacks, which have no countdown, can be chosen.
    /// </summary>
    private void RestAll()
    {
        _sawFollowingRest.Start(_sawFollowingCooldown);
        _spitRest.Start(_spitAttackCooldown);
        _tentaclesRest.Start(_tentaclesAttackCooldown);
        _blastRest.Start(_blastCooldown);
    }

    private bool UseTools(float distance)
    {
        // The roll comes before the distance, so about one call in ten starts the chase from
        // anywhere once it has rested. Otherwise near means saw and far means spit; between the
        // two distances, or while the spit rests, nothing starts and the result is false.
        if (Rng.Value <= SAW_FOLLOWING_ATTACK_PROBABILITY && !_sawFollowingRest.IsRunning)
            Begin(SawFollowingAttack());
        else if (distance <= _maxSawMeleeDistance)
            SawMelee();
        else if (distance >= _minSpitShootingDistance && !_spitRest.IsRunning)
            Begin(RadialSpit());
        else
            return false;
        return true;
    }

    private bool UseLegs(float distance)
    {
        // A roll below 0.25 while the tentacles still rest isn't lost: the choice falls through to
        // the legs or the bolt by distance.
        if (Rng.Value < TENTACLES_ATTACK_PROBABILITY && !_tentaclesRest.IsRunning)
            Begin(TentaclesAttack());
        else if (distance <= _maxLegsMeleeDistance)
            LegsMelee();
        else if (distance >= _minBlastShootingDistance && !_blastRest.IsRunning)
            BlastAttack();
        else
            return false;
        return true;
    }

    private void Begin(IEnumerator<Wait> attack)
    {
        Attacking = true;
        Restart(ref _attack, attack);
    }

    private void SawMelee()
    {
        (Attacking, _isSlow) = (true, true);
        SfxManager.Instance.PlayOneShot(_audioSource, "Enemies/brain-saw-melee", 1.5f, ignoreMinTimePassed: true, Rng.Range(0.85f, 1));
        _animator.Trigger("sawMelee");
    }

    private void SawMeleeStart()
    {
        DeploySaw(true);
        ShakeNear(0.4f);
    }

    /// <summary>
    /// The saw and the slowness end in any case, but during a transformation no cooldown is
    /// started.
    /// </summary>
    private void SawMeleeStop()
    {
        DeploySaw(false);
        _isSlow = false;
        if (!_transformInProgress)
            StartAttackCooldown(0);
    }

    private void DeploySaw(bool isOut)
    {
        _sawDeployed = isOut;
        if (isOut)
            _sawSparks.Play();
        else
            _sawSparks.Stop();
    }

    private void StopSaw()
    {
        // The stop trigger is sent only during a chase; the saw and its sound are stopped
        // whichever attack was using them.
        if (_sawFollowing)
            _animator.Trigger("sawFollowingStop");
        _sawFollowing = false;
        DeploySaw(false);
        SfxManager.Instance.Stop(_secondaryAudioSource);
    }

    /// <summary>Hurts whoever touches the saw. Called in every frame that it is out.</summary>
    private void Saw()
    {
        // The pause starts only after a hit, so a miss is tried again on the next call and the
        // first touch hurts at once. With 0.25 seconds between hits, that makes at most four per
        // second.
        if (_sawDamageRest.IsRunning)
            return;
        var center = _sawAttackCenter.Transform.Position;
        bool hits = IsPlayerWithin(center, _sawMeleeAttackRadius) && !IsWallBetween();
        // Machines are looked for only if the player isn't hit, because `Crush` also does the
        // damage. A wall between them protects the player.
        if (!hits && !Crush(center, _sawMeleeAttackRadius))
            return;
        _sawDamageRest.Start(SAW_DAMAGE_INTERVAL);
        if (hits)
            Player.Take(new(_sawDamage, Transform.Position, By: Object));
    }

    /// <summary>Damages machines in its way; returns whether there was one.</summary>
    private bool Crush(Vector3 center, float radius)
    {
        bool found = false;
        Physics.OverlapSphere(center, radius, EnvironmentLayerMask, _near);
        foreach (var collider in _near)
            if (collider.Object.Get<HallPillar>() is { } machine)
            {
                // The blast carries a damage of 0, so how much the machine suffers is not decided
                // here.
                machine.TakeBlast(new(0, center), radius);
                found = true;
            }
        return found;
    }

    /// <summary>It stands still while the saw speeds up, then runs after the player at double speed; shots slow it down.</summary>
    private IEnumerator<Wait> SawFollowingAttack()
    {
        _animator.Trigger("sawFollowingStart");
        SfxManager.Instance.Play(_secondaryAudioSource, "Enemies/brain-saw-following", volume: 1.5f);
        (StandsStill, _sawFollowing) = (true, true);
        // The saw comes out only after this wait, so for 0.7 seconds the player can get away
        // unhurt. With the 8 seconds of running the attack lasts 8.7 seconds, and its cooldown
        // counts from the end.
        yield return Wait.Seconds(SAW_START_DURATION);
        StandsStill = false;
        DeploySaw(true);
        Shake(0.2f, SAW_FOLLOWING_ATTACK_DURATION);
        yield return Wait.Seconds(SAW_FOLLOWING_ATTACK_DURATION);
        StopSaw();
        _sawFollowingRest.Start(_sawFollowingCooldown);
        StartAttackCooldown(SAW_FOLLOWING_PAUSE);
    }

    private IEnumerator<Wait> RadialSpit()
    {
        // Counts from the start of the attack: four rings, each followed by half a second, use up
        // 2 seconds of this cooldown.
        _spitRest.Start(_spitAttackCooldown);
        _isSlow = true;
        Open(true);
        _animator.Set("spitting", true);
        yield return Wait.For(SpitRings(this, "BrainSaliva", _spitAttackDamage));      // they end with the attack
        _animator.Set("spitting", false);
        Open(false);
        _isSlow = false;
        StartAttackCooldown(SPIT_PAUSE);
    }

    private void LegsMelee()
    {
        Attacking = true;
        _animator.Trigger("legsMelee");
    }

    private void LegsMeleeAttackClimax()
    {
        var center = _legsMeleeAttackCenter.Transform.Position;
        Play("Enemies/spider-melee-attack", 2.25f);
        Shake(0.6f);
        ThrowRubble(center, 0.5f, 3);
        // The pool may have none to give; then only the dust is missing and the blow still lands.
        if (MiscPool.Instance.GetFromPool<HeavyImpactDebris>("HeavyImpactDebris") is { } dust)
        {
            dust.Transform.Position = center;
            dust.Init();
        }
        // The result is ignored: unlike the saw, the legs strike machines and the player in the
        // same blow.
        Crush(center, _legsMeleeAttackRadius);
        Strike(center, _legsMeleeAttackRadius, _legsMeleeAttackDamage);
    }

    private void LegsMeleeAttackEnd() => StartAttackCooldown(0);

    private static void ThrowRubble(Vector3 place, float scale, float force)
    {
        if (MiscPool.Instance.GetFromPool<RadialDebris>("RadialDebris") is not { } debris)
            return;
        debris.Transform.Position = place;
        debris.Init(scale, force);
    }

    /// <summary>Tentacles break out of the floor under the player.</summary>
    private IEnumerator<Wait> TentaclesAttack()
    {
        _tentaclesAttackPS.Play();
        _animator.Trigger("tentaclesLoopStart");
        SfxManager.Instance.Play(_secondaryAudioSource, "Enemies/brain-transformation-rattle");
        Shake(0.15f, 3);
        Open(true);
        // Each of the four strikes is followed by a second's wait, so this takes 4 seconds. Only
        // then is the brain closed and the tentacles' cooldown started.
        yield return Wait.For(StrikeWherePlayerStands("EmergingTentacle", TOT_TENTACLES, CREATE_TENTACLE_INTERVAL));
        Open(false);
        _animator.Trigger("tentaclesLoopStop");
        _tentaclesAttackPS.Stop();
        _tentaclesRest.Start(_tentaclesAttackCooldown);
        StartAttackCooldown(TENTACLES_PAUSE);
    }

    /// <summary>
    /// Only begins the charging. The bolt leaves in `BlastClimax`, and the brain stays open until
    /// `BlastEnd`, which also starts the pause before the next attack.
    /// </summary>
    private void BlastAttack()
    {
        _blastRest.Start(_blastCooldown);
        _animator.Trigger("blast");
        Play("Enemies/brain-blast-charging", 2);
        _charge.Play();
        Open(true);
    }

    private void BlastClimax()
    {
        // The charging effect ends even if the pool has no projectile to give.
        _charge.Stop();
        ProjectilesPool.Instance.GetFromPool<BrainBlastProjectile>(BrainBlastProjectile.NAME)?.Init(this, Player);
        Play("Enemies/brain-blast-projectile-shot", 4);
    }

    private void BlastEnd()
    {
        Open(false);
        StartAttackCooldown(BLAST_PAUSE);
    }
}
