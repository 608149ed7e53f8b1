namespace Drossen;

/// Stands in its room and can't be hurt until somebody triggers it; then the camera shows it, and the fight begins. As it loses life, the fight changes.
public abstract partial class AbstractBoss : AbstractEnemy
{
    protected const float DEFAULT_CAMERA_INTRO_FOV = 40;
    private const float DEATH_TIME_SCALE = 0.25f, DEATH_TIME = 1.6f, MUSIC_HASTE = 0.06f, WAIT_BETWEEN_SPITS = 0.5f;
    /// Then it looks for its first attack: whoever has just got his hands back can use them.
    protected const float FIRST_PAUSE = 1;
    private const int TOT_SPITS = 4, RING = 16, SPIT_ANGLE = 24, SPIT_TURN = 12;

    /// Unlocked by its death, on the harder difficulties.
    internal string _achievement = "";
    internal string _music = "";
    internal float _musicVolume = 1;
    /// Loud above everything else.
    internal bool _musicIsBare;

    private bool _triggered, _fighting, _hasMusic;
    private int _spitStartAngle;

    protected virtual float CameraIntroFov => DEFAULT_CAMERA_INTRO_FOV;
    protected virtual Vector3 CameraIntroOffset => default;
    /// Its intro ends with the clip that calls BossIntroComplete, and after so many seconds at the latest: the player can't move until then.
    protected virtual float LongestIntro => 20;
    /// Shares of its life; below each of them a new phase begins.
    protected virtual IReadOnlyList<float> PhaseShares => [];

    /// Grows with each share.
    protected internal int phase { get; private set; }

    /// Where a shot counts for more, it counts for less of that on a boss: a good gun would end the fight before one has seen it.
    protected override float DamageShare => Math.Min(base.DamageShare, MathF.Sqrt(base.DamageShare));

    /// It never wakes by sight.
    protected override void StartCheckPlayerForActivation() { }

    protected override void OnCustomBecameVisible() => _canGetDamage = _fighting && !dead;

    /// Shows itself, and calls the others off. It may have waited switched off.
    public void Trigger()
    {
        if (_triggered || dead)
            return;
        _triggered = true;
        Object.Active = true;
        MusicManager.Instance.Hush();
        ShowBossHealthBar(ShellShares);
        EventManager.OnBossTrigger.Dispatch(this, CameraIntroOffset, CameraIntroFov, true);
        Run(EndIntroAtLast());
        Appear();
    }

    /// Its entrance: a clip, a sound, a shake of the ground.
    protected virtual void Appear() { }

    private IEnumerator<Wait> EndIntroAtLast()
    {
        yield return Wait.Seconds(LongestIntro);
        BossIntroComplete();
    }

    private void BossIntroComplete()
    {
        if (!_triggered || _fighting || dead)
            return;
        _fighting = true;
        EventManager.OnBossIntroEnd.Dispatch();
        Run(Begin());
    }

    /// Not before the view is back with the player, who can't move until then.
    private IEnumerator<Wait> Begin()
    {
        while (GameData.cameraClosingUp)
            yield return Wait.Frame;
        Activate();
        _canGetDamage = true;
    }

    public override void Activate()
    {
        base.Activate();
        StartMusic();
    }

    /// With the fight, or earlier if its intro asks for it.
    protected void StartMusic()
    {
        if (_hasMusic || _music == "")
            return;
        _hasMusic = true;
        MusicManager.Instance.PlayMusic(MusicManager.MUSIC_REFERENCE.WAVE, _music, optionalForcedVolumeMultiplier: _musicVolume, disableWaveAudioMixer: _musicIsBare);
    }

    protected override void OnHurt(in Blow blow)
    {
        HardenIfDue();
        int before = phase;
        phase = CountBelow(PhaseShares);
        if (phase == before)
            return;
        MusicManager.Instance.Hurry(MusicManager.MUSIC_REFERENCE.WAVE, 1 + phase * MUSIC_HASTE);
        OnPhase();
        EventManager.OnBossPhase.Dispatch(phase + 1);
    }

    private int CountBelow(IReadOnlyList<float> shares) => shares.Count(share => life < share * _originalLife);

    /// Once, though a great blow may have skipped one.
    protected virtual void OnPhase() { }

    /// One after the other, each where the player stands by then: whoever keeps moving is missed.
    protected IEnumerator<Wait> StrikeWherePlayerStands(string kind, int count, float interval)
    {
        for (int i = 0; i < count; i++)
        {
            WarnedStrike.AtPlayer(kind, interval, this);
            yield return Wait.Seconds(interval);
        }
    }

    /// Rings of spit, each turned a little against the one before: no gap is safe for long.
    protected IEnumerator<Wait> SpitRings(IShooter mouth, string kind, int damage)
    {
        for (int i = 0; i < TOT_SPITS; i++)
        {
            Play("Enemies/spider-spit");
            EnemySpit.Spray(mouth, kind, damage, _spitStartAngle, SPIT_ANGLE, RING);
            _spitStartAngle += SPIT_TURN;
            yield return Wait.Seconds(WAIT_BETWEEN_SPITS);
        }
    }

    /// The moment is worth a look: time holds its breath.
    protected override void OnDeath()
    {
        TimeManager.Instance.ChangeTimeScale(DEATH_TIME_SCALE, DEATH_TIME);
        EventManager.OnBossDead.Dispatch();
        if (GameData.difficulty >= GameData.DIFFICULTIES.HARD && _achievement != "")
            SteamAchievementsManager.Instance.UnlockAchievement(_achievement);
        GameData.defeatedBossesData.bosses.Add(Name);
        SaveManager.SaveDefeatedBosses();
        MusicManager.Instance.FadeOut(MusicManager.MUSIC_REFERENCE.WAVE, 1, stopAfterFade: true);
    }

    /// It lies where it fell.
    protected override IEnumerator<Wait> Remove()
    {
        yield break;
    }
}
