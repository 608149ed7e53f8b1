namespace Drossen;

/// <summary>When a new phase begins, the boss turns to stone for a few seconds and can't be hurt: time to search the crates and to see what has changed.</summary>
public abstract partial class AbstractBoss
{
    private const float CRACK = 2, LAST_CRACK = 0.01f, HEART_HEIGHT = 5, DRAWN_RADIUS = 2.6f, CHIPS_INTERVAL = 0.12f;

    private Countdown _chipped;
    private float _shellLeft;
    private int _shells;

    /// <summary>The shares of its life at which it turns to stone.</summary>
    protected virtual IReadOnlyList<float> ShellShares => PhaseShares;

    protected virtual float ShellDuration => 5;

    /// <summary>It is stone: only forced blows hurt it, such as those that it has called down itself.</summary>
    internal bool IsHard { get; private set; }

    /// <summary>A weak point is open: shots hurt it although it is stone.</summary>
    protected virtual bool IsBare => false;

    protected override void Live()
    {
        base.Live();
        if (!Activated)
            return;
        LoseRounds();
        if (_shellLeft > 0 && (_shellLeft -= Time.Delta) <= 0)
            BreakShell();
        ShowShell();
    }

    private void HardenIfDue()
    {
        int due = CountBelow(ShellShares);
        if (due == _shells)
            return;
        _shells = due;
        MusicManager.Instance.Grow(_shells);
        _shellLeft = ShellDuration;
        if (_shellLeft == 0)
            return;
        ShowShell();
        Play("Enemies/boss-hardens", 2);
    }

    private void BreakShell()
    {
        ShowShell();
        Play("Enemies/boss-shell-breaks", 3);
        ShakeNear(0.4f, 0.4f);
        if (MiscPool.Instance.GetFromPool<SparksExplosion>("ShellBurst") is not { } burst)
            return;
        burst.Transform.LocalScale = new(_agent.Radius / DRAWN_RADIUS);
        burst.Play(Transform.Position + new Vector3(0, HEART_HEIGHT, 0), Vector3.UnitY);
    }

    /// <summary>A heavy hit or a destroyed weak point shortens the time that it stays stone.</summary>
    protected void CrackShell()
    {
        if (_shellLeft <= 0)
            return;
        _shellLeft = Math.Max(_shellLeft - CRACK, LAST_CRACK);
        Play("Enemies/boss-shell-breaks", 1.5f, 1.4f);
        Misc.CreateDebris(Transform.Position, 10, 2);
    }

    /// <summary>Ends it at once: it can be hurt again.</summary>
    protected void ShedShell()
    {
        if (_shellLeft <= 0)
            return;
        _shellLeft = 0;
        BreakShell();
    }

    private void ShowShell()
    {
        bool isHard = _shellLeft > 0 && !IsBare;
        ShowBossHealthBarShut(isHard ? _shellLeft / ShellDuration : 0);
        if (isHard != IsHard)
            IsHard = _skin.IsStone = isHard;
    }

    public override void Take(in Blow blow)
    {
        if (IsHard && !blow.IsForced)
            GlanceOff(blow);
        else
            base.Take(blow);
    }

    /// <summary>Shows that a shot did nothing.</summary>
    private void GlanceOff(in Blow blow)
    {
        Play("Enemies/boss-shell-hit", 1.5f);
        if (_chipped.IsRunning)
            return;
        _chipped.Start(CHIPS_INTERVAL);
        var place = Transform.Position - blow.Away(Transform.Position) * _agent.Radius;
        Misc.CreateDebris(place, 5, 1);
        MiscPool.Instance.GetFromPool<SparksExplosion>("SparksExplosionBig")?.Play(place + new Vector3(0, HEART_HEIGHT, 0), -blow.Away(Transform.Position));
    }

    public override void TakeBlast(in Blow blast, float radius)
    {
        if (blast.IsForced && _canGetDamage)
            CrackShell();
        base.TakeBlast(blast, radius);
    }
}
