namespace Drossen;

/// The heart beats here, between two platforms of which at least one has no power.
public sealed class Level6EndPart : RoomScript
{
    private const float GATE_MOVE_OFFSET = 12;

    internal SceneObject _fenceGate = null!;
    internal List<Renderer> _emissivePartsPlatformA = [], _emissivePartsPlatformB = [];
    internal List<SceneObject> _elementsPlatformA = [], _elementsPlatformB = [];
    internal SceneObject? _bossTrigger, _doorsLockTrigger, _heart;
    private bool _platformAActivated, _platformBActivated;

    protected override void OnCreate()
    {
        EventManager.OnBossTrigger.Add((_, _, _, _) => CloseGate(_fenceGate, GATE_MOVE_OFFSET));
        EventManager.OnBossDead.Add(() => CloseGate(_fenceGate, -GATE_MOVE_OFFSET));
        EventManager.OnPlatformAPowerRestored.Add(EnablePlatformAStuff);
        EventManager.OnPlatformBPowerRestored.Add(EnablePlatformBStuff);
        _fenceGate.Transform.LocalPosition -= new Vector3(GATE_MOVE_OFFSET, 0, 0);
        if (_heart != null)
            _heart.Active = false;
        PowerCut.Light(_emissivePartsPlatformA, _elementsPlatformA, 0, false);
        PowerCut.Light(_emissivePartsPlatformB, _elementsPlatformB, 0, false);
    }

    protected override void OnStart()
    {
        if (!GameData.IsBossAlreadyDefeated("Heart"))
            return;
        _bossTrigger?.Destroy();
        _doorsLockTrigger?.Destroy();
        _heart?.Destroy();
    }

    private void EnablePlatformAStuff()
    {
        _platformAActivated = true;
        PowerCut.Light(_emissivePartsPlatformA, _elementsPlatformA, 0, true);
        HonourBoth();
    }

    private void EnablePlatformBStuff()
    {
        _platformBActivated = true;
        PowerCut.Light(_emissivePartsPlatformB, _elementsPlatformB, 0, true);
        HonourBoth();
    }

    private void HonourBoth()
    {
        if (_platformAActivated && _platformBActivated)
            SteamAchievementsManager.Instance.UnlockAchievement(SteamAchievementsManager.Ach_BothPlatforms);
    }
}
