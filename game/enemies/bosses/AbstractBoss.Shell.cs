namespace Drossen;

/// Now and then its skin is stone for a while, and it goes on: time to keep out of its way and to look into the crates, and no weapon is so strong that one never sees what it can do.
public abstract partial class AbstractBoss
{
    private const float SHORTEST_SHELL = 5;

    /// Seconds from one shell to the end of the next at least.
    internal float _shellInterval;
    private float _fightTime, _softFrom;
    private int _shells;

    /// Shares of its life; below each of them it hardens.
    protected virtual IReadOnlyList<float> ShellShares => PhaseShares;

    /// Nothing hurts it but what it has called itself, and that breaks its shell.
    internal bool IsHard { get; private set; }

    protected override void Live()
    {
        base.Live();
        if (!activated)
            return;
        _fightTime += Time.Delta;
        LoseRounds();
        if (IsHard && _fightTime >= _softFrom)
            BreakShell();
    }

    private void HardenIfDue()
    {
        int due = CountBelow(ShellShares);
        if (due == _shells)
            return;
        _shells = due;
        _softFrom = Math.Max(_fightTime + SHORTEST_SHELL, _shells * _shellInterval);
        ShowShell(true);
        Play("Enemies/boss-hardens", 2);
    }

    protected void BreakShell()
    {
        if (!IsHard)
            return;
        ShowShell(false);
        Play("Enemies/boss-shell-breaks", 3);
        Misc.CreateDebris(Transform.Position, 24, 2);
        ShakeNear(0.4f, 0.4f);
    }

    private void ShowShell(bool isHard)
    {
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
            BreakShell();
        base.HitByExplosion(maxDamage, force, origin, radius, forceDamage);
    }
}
