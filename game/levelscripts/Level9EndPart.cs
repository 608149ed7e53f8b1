/*
 * Runs the end of the level from the boss fight to the final countdown. Completing the power
 * objective arms the triggers and crates and disables the final switch; the boss's death enables
 * it again. While the switch counts, OnCounter updates the numbers, sounds, shaking and the
 * optional SSLWSurge. OnCounterReset undoes this when the count is broken off.
 */
namespace Drossen;

/// <summary>The last room: the boss wakes if the system has power, and after the fight the player holds the final switch for ten seconds.</summary>
public sealed class Level9EndPart : RoomScript
{
    internal SceneObject _bossTrigger = null!, _doorsLockTrigger = null!, _boss = null!;
    internal List<SceneObject> _bossFightCrates = [];
    internal SSLWFinalSwitch _finalSwitch = null!;
    internal List<WorldText> _sslwNumbers = [];
    internal AudioSource _audioSource = null!;

    protected override void OnCreate()
    {
        Arm(false);
        _boss.Active = false;
        _finalSwitch.OnCounter.Add(OnCounter);
        _finalSwitch.OnCounterReset.Add(OnCounterReset);
        EventManager.OnObjectiveCompleted.Add(OnObjectiveCompleted);
        EventManager.OnBossDead.Add(OnBossDead);
        Write("X");
    }

    private void Arm(bool isArmed)
    {
        _bossTrigger.Active = _doorsLockTrigger.Active = isArmed;
        SetActive(_bossFightCrates, isArmed);
    }

    private void Write(string text) => _sslwNumbers.ForEach(number => number.Text = text);

    private void OnObjectiveCompleted(string objectiveId)
    {
        // Other objectives arrive here too. With the boss already defeated nothing is armed and
        // the switch isn't disabled, since no death would follow to enable it.
        if (objectiveId != "PowerUpSSLWSystem" || GameData.IsBossAlreadyDefeated("Brain"))
            return;
        // This arms the triggers and crates only; the boss itself stays inactive here.
        Arm(true);
        _finalSwitch.Disabled = true;
    }

    private void OnBossDead()
    {
        _finalSwitch.Disabled = false;
        Get<SSLWSurge>()?.Fall();
        FloatingNotification.Say(Objectives.ToDo, PlayerMain.Instance.Object);
    }

    private void OnCounter(int value)
    {
        // The build-up sound starts only at the full count, so that later ticks don't restart it.
        if (value == SSLWFinalSwitch.TOT_COUNTDOWN_SECONDS)
            SfxManager.Instance.Play(_audioSource, "Environment/sslw-build-up");
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Ui, "pre-level-tick");
        // The shaking grows as the count falls: 0.05 at 10, 0.5 at 1. The check keeps 0 out of the
        // division.
        if (value >= 1)
            EventManager.OnShakeRequest.Dispatch(0.5f / value, 2);
        Write(value.ToString());
        Get<SSLWSurge>()?.Rise(value);
    }

    private void OnCounterReset()
    {
        SfxManager.Instance.Stop(_audioSource);
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Ui, "Environment/sslw-powering-down");
        EventManager.OnShakeRequest.Dispatch(0.4f, 1);
        // The same text as in OnCreate, so the display looks as it did before the count.
        Write("X");
        Get<SSLWSurge>()?.Fall();
    }
}
