namespace Drossen;

/// The last room: who has powered the system wakes the brain, and who survives it has ten seconds to hold on.
public sealed class Level9EndPart : RoomScript
{
    private const float SURGE = 5, GLOW = 0.35f, FASTEST_MAST = 14;

    internal SceneObject _bossTrigger = null!, _doorsLockTrigger = null!, _boss = null!;
    internal List<SceneObject> _bossFightCrates = [];
    internal SSLWFinalSwitch _finalSwitch = null!;
    internal List<WorldText> _sslwNumbers = [];
    internal AudioSource _audioSource = null!;
    /// They fill the hall as the seconds run out.
    internal List<Light> _surgeLights = [];
    internal Animator _mast = null!;
    private Routine? _surge;

    protected override void OnCreate()
    {
        Arm(false);
        _boss.Active = false;
        _finalSwitch.OnCounter.Add(OnCounter);
        _finalSwitch.OnCounterReset.Add(OnCounterReset);
        EventManager.OnObjectiveCompleted.Add(OnObjectiveCompleted);
        EventManager.OnBossDead.Add(OnBossDead);
        Write("X");
        Shine(0);
    }

    private void Arm(bool isArmed)
    {
        _bossTrigger.Active = _doorsLockTrigger.Active = isArmed;
        SetActive(_bossFightCrates, isArmed);
    }

    private void Write(string text) => _sslwNumbers.ForEach(number => number.Text = text);

    private void Shine(float strength) => _surgeLights.ForEach(light => light.Intensity = SURGE * strength);

    private void OnObjectiveCompleted(string objectiveId)
    {
        if (objectiveId != "PowerUpSSLWSystem" || GameData.IsBossAlreadyDefeated("Brain"))
            return;
        Arm(true);
        _finalSwitch.disabled = true;
    }

    private void OnBossDead() => _finalSwitch.disabled = false;

    private void OnCounter(int value)
    {
        if (value == SSLWFinalSwitch.TOT_COUNTDOWN_SECONDS)
            SfxManager.Instance.Play(_audioSource, "Environment/sslw-build-up");
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.ui, "pre-level-tick");
        if (value >= 1)
            EventManager.OnShakeRequest.Dispatch(0.5f / value, 2);
        Write(value.ToString());
        float share = 1 - (float)value / SSLWFinalSwitch.TOT_COUNTDOWN_SECONDS;
        _mast.Speed = 1 + (FASTEST_MAST - 1) * share;
        Stop(_surge);
        _surge = Run(Surge(share * share));
    }

    /// Each second begins with a flash, and leaves more light than the one before.
    private IEnumerator<Wait> Surge(float share) => Change.Over(1, t => Shine(share + GLOW * (share + 0.2f) * (1 - t) * (1 - t)));

    private void OnCounterReset()
    {
        SfxManager.Instance.Stop(_audioSource);
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.ui, "Environment/sslw-powering-down");
        EventManager.OnShakeRequest.Dispatch(0.4f, 1);
        Write("X");
        _mast.Speed = 1;
        Stop(_surge);
        _surge = Run(Change.Over(1, t => Shine((1 - t) * GLOW)));
    }
}
