namespace Drossen;

/// That of a boss room opens again after the boss has died.
public sealed class BossRoomTriggeredDoor : TriggeredDoor
{
    private const float OPEN_AFTER_BOSS_DELAY = 2;

    protected override void OnCreate()
    {
        base.OnCreate();
        EventManager.OnBossDead.Add(() => Open(immediate: false, OPEN_AFTER_BOSS_DELAY));
    }
}
