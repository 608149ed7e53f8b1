namespace Drossen;

/// <summary>Waits in its room and can't be hurt until `Trigger`; then the camera shows it and the fight begins. As it loses life, it enters new phases.</summary>
public abstract partial class AbstractBoss : AbstractEnemy
{
    protected const float DEFAULT_CAMERA_INTRO_FOV = 40;
    private const float DEATH_TIME_SCALE = 0.25f, DEATH_TIME = 1.6f, MUSIC_HASTE = 0.06f, WAIT_BETWEEN_SPITS = 0.5f;
    /// <summary>Seconds from the moment that the player can move again to its first attack.</summary>
    protected const float FIRST_PAUSE = 1;
    private const int TOT_SPITS = 4, RING = 16, SPIT_ANGLE = 24, SPIT_TURN = 12;

    /// <summary>Unlocked by its death, on the harder difficulties.</summary>
    internal string _achievement = "";
    internal string _music = "";
    internal float _musicVolume = 1;
    /// <summary>The music is played without any filter, above all other sounds.</summary>
    internal bool _musicIsBare;

    private bool _triggered, _fighting, _hasMusic;
    private int _spitStartAngle;

    protected virtual float CameraIntroFov => DEFAULT_CAMERA_INTRO_FOV;
    protected virtual Vector3 CameraIntroOffset => default;
    /// <summary>Its entrance ends when its clip calls `BossIntroComplete`, at the latest after this many seconds. The player can't move until then.</summary>
    protected virtual float LongestIntro => 20;
    /// <summary>Shares of its life; below each of them a new phase begins.</summary>
    protected virtual IReadOnlyList<float> PhaseShares => [];

    /// <summary>Counts the phases that it has entered.</summary>
    protected internal int PhaseIndex { get; private set; }

    /// <summary>On the easier difficulties, where all shots do more damage, bosses feel less of the increase: their fights would be too short.</summary>
    protected override float DamageShare => Math.Min(base.DamageShare, MathF.Sqrt(base.DamageShare));

    /// <summary>It never wakes by sight.</summary>
    protected override void StartCheckPlayerForActivation() { }

    protected override void OnCustomBecameVisible() => _canGetDamage = _fighting && !Dead;

    /// <summary>Starts the entrance and removes other enemies. The boss's object may be inactive until then.</summary>
    public void Trigger()
    {
        if (_triggered || Dead)
            return;
        _triggered = true;
        Object.Active = true;
        MusicManager.Instance.Hush();
        ShowBossHealthBar(ShellShares);
        EventManager.OnBossTrigger.Dispatch(this, CameraIntroOffset, CameraIntroFov, true);
        Run(EndIntroAtLast());
        Appear();
    }

    /// <summary>Its entrance: a clip, a sound, a shake of the ground.</summary>
    protected virtual void Appear() { }

    private IEnumerator<Wait> EndIntroAtLast()
    {
        yield return Wait.Seconds(LongestIntro);
        BossIntroComplete();
    }

    private void BossIntroComplete()
    {
        if (!_triggered || _fighting || Dead)
            return;
        _fighting = true;
        EventManager.OnBossIntroEnd.Dispatch();
        Run(Begin());
    }

    /// <summary>Waits until the camera is back with the player and he can move.</summary>
    private IEnumerator<Wait> Begin()
    {
        while (GameData.CameraClosingUp)
            yield return Wait.Frame;
        Activate();
        _canGetDamage = true;
    }

    public override void Activate()
    {
        base.Activate();
        StartMusic();
    }

    /// <summary>Called when the fight begins; an entrance may call it earlier.</summary>
    protected void StartMusic()
    {
        if (_hasMusic || _music == "")
            return;
        _hasMusic = true;
        MusicManager.Instance.PlayMusic(MusicManager.MusicReference.WAVE, _music, optionalForcedVolumeMultiplier: _musicVolume, disableWaveAudioMixer: _musicIsBare);
    }

    protected override void OnHurt(in Blow blow)
    {
        HardenIfDue();
        int before = PhaseIndex;
        PhaseIndex = CountBelow(PhaseShares);
        if (PhaseIndex == before)
            return;
        MusicManager.Instance.Hurry(MusicManager.MusicReference.WAVE, 1 + PhaseIndex * MUSIC_HASTE);
        OnPhase();
        EventManager.OnBossPhase.Dispatch(PhaseIndex + 1);
    }

    private int CountBelow(IReadOnlyList<float> shares) => shares.Count(share => Life < share * _originalLife);

    /// <summary>Called when a new phase begins; only once if one hit has taken it through two.</summary>
    protected virtual void OnPhase() { }

    /// <summary>Several strikes in a row, each at the player's position at that moment: they miss a player who keeps moving.</summary>
    protected IEnumerator<Wait> StrikeWherePlayerStands(string kind, int count, float interval)
    {
        for (int i = 0; i < count; i++)
        {
            WarnedStrike.AtPlayer(kind, interval, this);
            yield return Wait.Seconds(interval);
        }
    }

    /// <summary>Rings of spit, each turned a little from the one before, so that the player has to keep moving between the gaps.</summary>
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

    /// <summary>The boss dies in slow motion.</summary>
    protected override void OnDeath()
    {
        TimeManager.Instance.ChangeTimeScale(DEATH_TIME_SCALE, DEATH_TIME);
        EventManager.OnBossDead.Dispatch();
        if (GameData.Difficulty >= GameData.DifficultyLevel.HARD && _achievement != "")
            SteamAchievementsManager.Instance.UnlockAchievement(_achievement);
        GameData.DefeatedBossesData.bosses.Add(Name);
        SaveManager.SaveDefeatedBosses();
        MusicManager.Instance.FadeOut(MusicManager.MusicReference.WAVE, 1, stopAfterFade: true);
    }

    /// <summary>The body of a boss is not removed.</summary>
    protected override IEnumerator<Wait> Remove()
    {
        yield break;
    }
}
