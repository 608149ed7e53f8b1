namespace Drossen;

/// Now and then its skin is stone for a while, and it goes on: time to keep out of its way and to look into the crates, and no weapon is so strong that one never sees what it can do.
public abstract partial class AbstractBoss
{
    private const float SHORTEST_SHELL = 5, CRACK = 4, HEART_HEIGHT = 5, DRAWN_RADIUS = 2.6f;

    /// Seconds from one shell to the end of the next at least.
    internal float _shellInterval;
    private float _fightTime, _softFrom;
    private int _shells;
    private bool _hasShell;

    /// Shares of its life; below each of them it hardens.
    protected virtual IReadOnlyList<float> ShellShares => PhaseShares;

    /// Nothing hurts it but what it has called itself.
    internal bool IsHard { get; private set; }

    /// What it opens is soft, whatever it wears.
    protected virtual bool IsBare => false;

    protected override void Live()
    {
        base.Live();
        if (!activated)
            return;
        _fightTime += Time.Delta;
        LoseRounds();
        if (_hasShell && _fightTime >= _softFrom)
            BreakShell();
        ShowShell();
    }

    private void HardenIfDue()
    {
        int due = CountBelow(ShellShares);
        if (due == _shells)
            return;
        _shells = due;
        _softFrom = Math.Max(_fightTime + SHORTEST_SHELL, _shells * _shellInterval);
        _hasShell = true;
        ShowShell();
        Play("Enemies/boss-hardens", 2);
        MusicManager.Instance.Grow(_shells);
    }

    private void BreakShell()
    {
        _hasShell = false;
        ShowShell();
        Play("Enemies/boss-shell-breaks", 3);
        ShakeNear(0.4f, 0.4f);
        if (MiscPool.Instance.GetFromPool<SparksExplosion>("ShellBurst") is not { } burst)
            return;
        burst.Transform.LocalScale = new(_nma.Radius / DRAWN_RADIUS);
        burst.Play(Transform.Position + new Vector3(0, HEART_HEIGHT, 0), Vector3.UnitY);
    }

    /// By a blow of its own, or where it is weak: the shell will not hold for so long.
    protected void CrackShell()
    {
        if (!_hasShell)
            return;
        _softFrom -= CRACK;
        Play("Enemies/boss-shell-breaks", 1.5f, 1.4f);
        Misc.CreateDebris(Transform.Position, 10, 2);
    }

    private void ShowShell()
    {
        bool isHard = _hasShell && !IsBare;
        if (isHard == IsHard)
            return;
        IsHard = _skin.IsStone = isHard;
        ShowBossHealthBarShut(isHard);
    }

    public override void Damage(int damageDealt, float hitForce, Vector3 hitOppositeDirection, bool forceDamage = false, bool useLaserHitSound = false, bool contributeToAccuracy = false, bool isNail = false, bool isPrecision = false)
    {
        if (IsHard && !forceDamage)
            Play("Enemies/boss-shell-hit", 1.5f);
        else
            base.Damage(damageDealt, hitForce, hitOppositeDirection, forceDamage, useLaserHitSound, contributeToAccuracy, isNail, isPrecision);
    }

    public override void HitByExplosion(float maxDamage, float force, Vector3 origin, float radius, bool forceDamage = false)
    {
        if (forceDamage && _canGetDamage)
            CrackShell();
        base.HitByExplosion(maxDamage, force, origin, radius, forceDamage);
    }
}
