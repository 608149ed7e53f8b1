namespace Drossen;

/// <summary>A part of an enemy with a life of its own, which can be shot off.</summary>
public abstract class BodyPart : Component, IKillable
{
    private const float FLASH_DELAY = 0.2f;
    private static readonly string[] HIT_SOUNDS = ["enemy-hit0", "enemy-hit1", "enemy-hit2"];

    internal int _life = 1;
    internal AbstractEnemy _mainEnemy = null!;
    internal Renderer _meshRenderer = null!;
    internal BoxCollider _boxCollider = null!;
    /// <summary>The share of each hit that the whole enemy takes as well; above 1 this is a weak point.</summary>
    internal float _bodyShare;
    private int _originalLife;
    private bool _canFlash;

    public virtual int Life => _life;

    protected override void OnCreate() => _originalLife = _life;

    /// <summary>The enemy comes from the pool, and has all its parts again.</summary>
    protected override void OnEnable()
    {
        (_life, _canFlash, _boxCollider.Enabled) = (_originalLife, true, true);
        (_meshRenderer.Mark, _meshRenderer.Material) = (ClassMark.Enemy, SharedMaterials.CharacterMaterial);
    }

    public virtual void Take(in Blow blow)
    {
        if (_bodyShare > 0)
            _mainEnemy.Take(blow with { Damage = (int)(blow.Damage * _bodyShare), Force = 0 });
        if (_life <= 0)
            return;
        _life -= (int)MathF.Ceiling(GameData.DamageDealtMultiplier * blow.Damage);
        SfxManager.Instance.PlayOneShot(_mainEnemy.AudioSource, blow.Kind == BlowKind.Burn ? "Weapons/laser-hitting" : Rng.Pick(HIT_SOUNDS), 1);
        if (_life <= 0)
            Die(deathByMainEnemy: false);
        else if (_canFlash)
            Run(Flash());
    }

    public virtual void TakeBlast(in Blow blast, float radius)
    {
        if (_life > 0)
            Take(blast.Fade(Transform.Position, radius) with { IsForced = false });       // a forced blast has already hurt the whole enemy
    }

    private IEnumerator<Wait> Flash()
    {
        _canFlash = false;
        _meshRenderer.Material = SharedMaterials.VictimHitMaterial;
        yield return Wait.Seconds(FLASH_DELAY);
        _meshRenderer.Material = SharedMaterials.CharacterMaterial;
        yield return Wait.Seconds(FLASH_DELAY);
        _canFlash = true;
    }

    /// <summary>When the whole enemy dies its parts die without effects of their own.</summary>
    public void Die(bool deathByMainEnemy)
    {
        if (!_boxCollider.Enabled)
            return;
        (_life, _boxCollider.Enabled) = (Math.Min(_life, 0), false);
        StopAll();
        if (!deathByMainEnemy)
            SfxManager.Instance.PlayOneShot(_mainEnemy.AudioSource, "splat");
        OnDeath(deathByMainEnemy);
    }

    /// <summary>What becomes of it: it falls off, goes dark, or bursts.</summary>
    protected abstract void OnDeath(bool deathByMainEnemy);
}
