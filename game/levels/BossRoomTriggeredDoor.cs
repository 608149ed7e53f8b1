namespace Drossen;

/// <summary>The door of a boss room: it opens again when the boss is dead.</summary>
public sealed class BossRoomTriggeredDoor : TriggeredDoor
{
    private const float OPEN_AFTER_BOSS_DELAY = 2;

    protected override void OnCreate()
    {
        base.OnCreate();
        EventManager.OnBossDead.Add(() => Open(immediate: false, OPEN_AFTER_BOSS_DELAY));
    }
}
