namespace Drossen;

/// The whole screen flashes when the volunteer is hit or finds cash.
public sealed class GameUIFeedback : Component
{
    private static readonly Color DAMAGE_FEEDBACK_COLOR = Color.Bytes(255, 0, 0, 95), COLLECTIBLE_FEEDBACK_COLOR = Color.Bytes(255, 255, 255, 50);
    private static readonly string[] HITS = ["player-hit0", "player-hit1", "player-hit2"];

    internal Image _image = null!;

    protected override void OnCreate()
    {
        Object.Active = false;
        EventManager.OnPlayerHealthChange.Add(OnPlayerHealthChange);
        EventManager.OnCashCollected.Add(OnCashCollected);
    }

    private void OnPlayerHealthChange(int playerHealth, bool damaged, bool showFeedback)
    {
        string hit = HITS[Rng.Range(0, HITS.Length)];
        if (showFeedback)
            ShowFeedback(DAMAGE_FEEDBACK_COLOR, 0.25f, hit, 1, GlobalAudioSources.Instance.generic);
    }

    private void OnCashCollected(int amount) => ShowFeedback(COLLECTIBLE_FEEDBACK_COLOR, 0.15f, "cash-collected", 0.5f, GlobalAudioSources.Instance.ui);

    public void ShowFeedback(Color color, float duration, string audioClipName, float audioClipVolume, AudioSource audioSource)
    {
        SfxManager.Instance.PlayOneShot(audioSource, audioClipName, audioClipVolume);
        Object.Active = true;
        StopAll();
        Run(Fade(color, duration));
    }

    private IEnumerator<Wait> Fade(Color color, float duration)
    {
        for (float t = 0; t < 1; t += Time.Delta / duration)
        {
            _image.Color = color with { A = color.A * (1 - t) };
            yield return Wait.Frame;
        }
        Object.Active = false;
    }
}
