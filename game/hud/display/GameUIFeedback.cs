namespace Drossen;

/// <summary>The whole screen flashes when the volunteer finds cash or is hit, and most on the side that the blow came from.</summary>
public sealed class GameUIFeedback : Component
{
    private static readonly Color DAMAGE_FEEDBACK_COLOR = Color.Bytes(255, 0, 0, 95);
    /// <summary>Faint, or it would look like fog in dark rooms.</summary>
    private static readonly Color COLLECTIBLE_FEEDBACK_COLOR = Color.Bytes(255, 255, 255, 12);
    private static readonly string[] HITS = ["player-hit0", "player-hit1", "player-hit2"];

    /// <summary>The share of the picture that is shown when the flash comes from one side.</summary>
    private const float LEANING = 0.6f;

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
        if (!showFeedback)
            return;
        var blow = PlayerMain.Instance.LastBlow;
        var from = IsAlive(blow.By) ? blow.By.Transform.Position : blow.From;       // point at the enemy, not at what he lets fall on the player
        Lean(Controls.OnStick(Misc.Direction(PlayerMain.Instance.Transform.Position, from)));
        ShowFeedback(DAMAGE_FEEDBACK_COLOR, 0.25f, hit, 1, GlobalAudioSources.Instance.Generic);
    }

    /// <summary>Moves the flash to the side that the damage came from; damage from within shows on all sides.</summary>
    private void Lean(Vector3 side)
    {
        float shown = side == default ? 1 : LEANING, free = (1 - shown) / 2;
        _image.Window = Rect.Of(free * (1 + side.X), free * (1 + side.Z), shown, shown);
    }

    private void OnCashCollected(int amount)
    {
        Lean(default);
        ShowFeedback(COLLECTIBLE_FEEDBACK_COLOR, 0.15f, "cash-collected", 0.5f, GlobalAudioSources.Instance.Ui);
    }

    public void ShowFeedback(Color color, float duration, string audioClipName, float audioClipVolume, AudioSource audioSource)
    {
        SfxManager.Instance.PlayOneShot(audioSource, audioClipName, audioClipVolume);
        Object.Active = true;
        StopAll();
        Run(Fade(color, duration));
    }

    private IEnumerator<Wait> Fade(Color color, float duration)
    {
        yield return Wait.For(Change.Over(duration, t => _image.Color = color with { A = color.A * (1 - t) }));
        Object.Active = false;
    }
}
