namespace Drossen;

/// <summary>Plays a song while it is equipped, and starts it over after each full-screen view. A song heard to its end without a break counts for an achievement.</summary>
public abstract class AbstractPortableRadio(string songFileName, float volume) : PassiveGadget
{
    private Routine? _playedToTheEndRoutine;

    private static AudioSource Source => GlobalAudioSources.Instance.PortableRadio;

    protected override void OnStart()
    {
        EventManager.OnInGameOverviewHidden.Add(PlayMusic);
        EventManager.OnInGameOverviewShown.Add(StopMusic);
        EventManager.OnLevelComplete.Add(StopMusic);
        EventManager.OnGameOver.Add(StopMusic);
        if (GameData.CurrentOverview == null)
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
        CollectionAchievements.Count(GameData.PersistentAchData.portableRadioFullyListened, Id, SteamAchievementsManager.Stat_PortableRadios);
    }

    private void StopMusic()
    {
        Stop(_playedToTheEndRoutine);
        SfxManager.Instance.Stop(Source);
    }

    protected override void OnDestroy() => StopMusic();
}
