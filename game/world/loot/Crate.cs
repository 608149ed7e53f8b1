/*
 * Wraps the lid's animation and the counting of finds round the search that the base classes run.
 */
namespace Drossen;

public class Crate : BlinkingLootable
{
    internal Animator _animator = null!;
    private bool _openedOnce;

    protected override float ShowLootViewerDelay => 0.75f;

    protected override void OnOpened()
    {
        // Each new search comes through here, so the flag keeps a reopened crate from being
        // reported as found again.
        if (!_openedOnce && !ExcludeFromStats)
            EventManager.OnEquipmentFound.Dispatch();
        _openedOnce = true;
        SteamAchievementsManager.Instance.IncreaseStat(SteamAchievementsManager.Stat_Crates, 1);
        _animator.Trigger("open");
        base.OnOpened();
    }

    protected override void OnClosed() => CloseLid();

    /// <summary>
    /// An override that leaves out the base call also leaves out the sound and the return to
    /// blinking.
    /// </summary>
    protected virtual void CloseLid()
    {
        _animator.Trigger("close");
        base.OnClosed();
    }
}
