namespace Drossen;

/// Plays its song in the volunteer's pocket, from the start after each look into a view. Whoever hears it to its end has heard it for good.
public abstract class AbstractPortableRadio(string songFileName, float volume) : PassiveGadget
{
    private Routine? _playedToTheEndRoutine;

    private static AudioSource Source => GlobalAudioSources.Instance.portableRadio;

    protected override void OnStart()
    {
        EventManager.OnInGameOverviewHidden.Add(PlayMusic);
        EventManager.OnInGameOverviewShown.Add(StopMusic);
        EventManager.OnLevelComplete.Add(StopMusic);
        EventManager.OnGameOver.Add(StopMusic);
        if (GameData.currentOverview == null)
            PlayMusic();
    }

    private void PlayMusic()
    {
        StopMusic();
        SfxManager.Instance.Play(Source, "Misc/" + songFileName, loop: true, volume: volume);
        _playedToTheEndRoutine = Run(HearToTheEnd());
    }

    private IEnumerator<Wait> HearToTheEnd()
    {
        yield return Wait.Seconds(Source.Clip?.Length ?? float.MaxValue);
        Misc.CountFirstTime(GameData.persistentAchData.portableRadioFullyListened, id, SteamAchievementsManager.Stat_PortableRadios);
    }

    private void StopMusic()
    {
        Stop(_playedToTheEndRoutine);
        SfxManager.Instance.Stop(Source);
    }

    protected override void OnDestroy() => StopMusic();
}
