namespace Drossen;

/// Stands in its room and can't be hurt until somebody triggers it; then the camera shows it, and the fight begins.
public abstract class AbstractBoss : AbstractEnemy
{
    protected const float DEFAULT_CAMERA_INTRO_FOV = 40;
    private const float LONGEST_INTRO = 20;

    private bool _triggered, _fighting;

    protected virtual float CameraIntroFov => DEFAULT_CAMERA_INTRO_FOV;
    protected virtual Vector3 CameraIntroOffset => default;
    protected abstract string Achievement { get; }
    protected abstract string CompendiumId { get; }
    protected abstract (string Clip, float Volume) DeathSound { get; }

    /// It never wakes by sight.
    protected override void StartCheckPlayerForActivation() { }

    protected override void OnCustomBecameVisible() => _canGetDamage = _fighting && !dead;

    /// Shows itself, and calls the others off.
    public virtual void Trigger()
    {
        if (_triggered || dead)
            return;
        _triggered = true;
        ShowBossHealthBar();
        EventManager.OnBossTrigger.Dispatch(this, CameraIntroOffset, CameraIntroFov, true);
        _animatorDispatcher.OnBossIntroComplete.Add(OnIntroEnd);
        Run(EndIntroAtLast());
    }

    /// The player can't move until then.
    private IEnumerator<Wait> EndIntroAtLast()
    {
        yield return Wait.Seconds(LONGEST_INTRO);
        OnIntroEnd();
    }

    protected void OnIntroEnd()
    {
        if (_fighting || dead)
            return;
        _fighting = true;
        EventManager.OnBossIntroEnd.Dispatch();
        Activate();
        _canGetDamage = true;
    }

    public override void Die()
    {
        base.Die();
        EventManager.OnBossDead.Dispatch();
        if (GameData.difficulty >= GameData.DIFFICULTIES.HARD)
            SteamAchievementsManager.Instance.UnlockAchievement(Achievement);
        (GameData.defeatedBossesData ??= new()).bosses.Add(Name);
        SaveManager.SaveDefeatedBosses();
        MusicManager.Instance.FadeOut(MusicManager.MUSIC_REFERENCE.WAVE, 1, stopAfterFade: true);
        Play(DeathSound.Clip, DeathSound.Volume);
        GameData.IncrementCompendiumProgress(CompendiumId);
    }

    /// It lies where it fell.
    protected override IEnumerator<Wait> Remove()
    {
        yield break;
    }
}
