/*
 * Keeps the mask's charges in Amount: Consume takes one and starts a countdown, and OnFrame gives
 * them back one by one after the countdown has run out. Both share the interval counter and
 * dispatch OnGadgetUpdate after each change, so that listeners see the new Amount.
 */
namespace Drossen;

/// <summary>Poison gas spends its charges in place of the volunteer's health. They come back once he breathes clean air.</summary>
public sealed class SpecialGasMaskGadget : PassiveGadget
{
    private const float START_RECOVERING_DELAY = 2;
    private const int MAX_AMOUNT = 100;

    private Countdown _beingConsumed;
    private float _recoveringIntervalCounter;

    /// <summary>
    /// Time to regain one charge; a higher level makes it longer. Filling up from 0 to 100 takes at
    /// least 65 seconds at 0.65, and 125 at 1.25.
    /// </summary>
    private static float RecoveryInterval => GameData.Difficulty switch
    {
        GameData.DifficultyLevel.MEDIUM => 0.85f,
        GameData.DifficultyLevel.HARD => 1,
        GameData.DifficultyLevel.NIGHTMARE => 1.12f,
        GameData.DifficultyLevel.NEW_GAME_PLUS or GameData.DifficultyLevel.IRON_MAN => 1.25f,
        _ => 0.65f,
    };

    public override void Init(IShooter owner, int amount)
    {
        base.Init(owner, amount);
        SteamAchievementsManager.Instance.Valid_Ach_NoSpecialMask = false;
    }

    public void Consume()
    {
        // Started anew with each charge spent, so recovery waits for 2 seconds without gas. The
        // counter is zeroed too: progress toward the next charge is lost.
        _beingConsumed.Start(START_RECOVERING_DELAY);
        _recoveringIntervalCounter = 0;
        Amount--;
        if (Amount == 0)
            SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Ui, "UI/special-gas-mask-break", 0.75f);
        EventManager.OnGadgetUpdate.Dispatch(this);
    }

    protected override void OnFrame()
    {
        if (_beingConsumed.IsRunning)
            return;
        _recoveringIntervalCounter += Time.Delta;
        // While the mask is full the counter goes on growing, but Consume zeroes it, so no charge
        // comes back early.
        if (_recoveringIntervalCounter < RecoveryInterval || Amount >= MAX_AMOUNT)
            return;
        _recoveringIntervalCounter = 0;
        Amount++;
        EventManager.OnGadgetUpdate.Dispatch(this);
    }
}
