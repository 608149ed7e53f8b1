/*
 * Starts a routine with the level that rings up to eight times while the player is within reach.
 * Answering disables the telephone, which also ends the routine.
 */
namespace Drossen;

/// <summary>Rings while the player is near, until he answers or it has rung long enough.</summary>
public sealed class Telephone : AbstractInteractable
{
    private const float REACH = 12, PAUSE = 3, LOOK_INTERVAL = 0.3f;
    private const int MOST_RINGS = 8;

    internal AudioSource _audioSource = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        _hint = GameData.Locale.answerMessage;
        EventManager.OnLevelStart.Add(() => Run(Ring()));
    }

    private IEnumerator<Wait> Ring()
    {
        // Only a ring that is played counts, so waiting for a distant player uses up none.
        for (int left = MOST_RINGS; left > 0 && !Disabled;)
        {
            bool isNear = Vector3.Distance(Transform.Position, PlayerMain.Instance.Transform.Position) < REACH;
            if (isNear)
            {
                SfxManager.Instance.PlayOneShot(_audioSource, "Environment/phone-ring");
                left--;
            }
            // Three seconds separate rings; a player out of reach is looked for every 0.3 seconds.
            yield return Wait.Seconds(isNear ? PAUSE : LOOK_INTERVAL);
        }
    }

    protected override void InteractingBehaviour(Vector3 interactionPoint)
    {
        // Ring sees this at its next check, after the current pause.
        Disabled = true;
        _audioSource.Stop();
        SfxManager.Instance.PlayOneShot(_audioSource, "Environment/switch-on", 0.4f);
    }
}
