namespace Drossen;

/// <summary>Removes the boss and its triggers if Zuze has already been defeated in this run. His diary stays until the player has read it.</summary>
public sealed class Level1EndPart : Component
{
    private const string DIARY = "Level1_BossZuze";

    internal SceneObject _bossTrigger = null!, _doorsLockTrigger = null!, _zuze = null!, _diaryPlace = null!;

    private static bool IsWatchmanDead => GameData.IsBossAlreadyDefeated("Zuze");

    protected override void OnCreate()
    {
        if (!IsWatchmanDead)
            return;
        _bossTrigger.Destroy();
        _doorsLockTrigger.Destroy();
        _zuze.Destroy();
    }

    protected override void OnStart()
    {
        if (IsWatchmanDead && !GameData.IsItemUnlocked(DIARY))
            LeaveDiary(_diaryPlace);
    }

    internal static void LeaveDiary(SceneObject? place)
    {
        if (place == null || Templates.Create<PickableItem>("Objects/Items/PickableItem") is not { } diary)
            return;
        diary.SpawnInit(DIARY);
        diary.Transform.Position = place.Transform.Position;
    }
}
