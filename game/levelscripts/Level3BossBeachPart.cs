namespace Drossen;

/// Whoever launches the flares is shut in on the beach with what they wake.
public sealed class Level3BossBeachPart : RoomScript
{
    private const float GATE_MOVE_OFFSET = 12;

    internal SceneObject _gateLeft = null!, _gateRight = null!, _giantEyeWallsCollider = null!;
    internal string _objectiveId = "";
    internal WoodsFlaresLauncher _flaresSwitch = null!;
    internal GiantEye _giantEye = null!;
    internal List<Breakwater> _breakwaters = [];

    protected override void OnCreate()
    {
        _flaresSwitch.OnSwitchStateChange.Add(OnSwitchStateChange);
        _flaresSwitch.OnFlaresLaunched.Add(OnFlaresLaunched);
        EventManager.OnBossTrigger.Add(OnBossTrigger);
        EventManager.OnBossDead.Add(OnBossDead);
        _gateLeft.Transform.LocalPosition += new Vector3(-GATE_MOVE_OFFSET, 0, 0);
        _gateRight.Transform.LocalPosition += new Vector3(GATE_MOVE_OFFSET, 0, 0);
        _giantEyeWallsCollider.Active = false;
        if (GameData.IsBossAlreadyDefeated("GiantEye"))
            ShowOldFight();
    }

    /// Half the breakwaters are gone, and what is left of it lies in the shallows.
    private void ShowOldFight()
    {
        _giantEye.Object.Destroy();
        for (int i = 0; i < _breakwaters.Count; i += 2)
            _breakwaters[i].Lose();
    }

    protected override void OnStart()
    {
        if (GameData.IsBossAlreadyDefeated("GiantEye"))
            GiantEye.LeaveRemains(_flaresSwitch.Transform.Position);
    }

    private void OnSwitchStateChange()
    {
        if (_flaresSwitch.WakesBoss)
            MoveGates(GATE_MOVE_OFFSET);
    }

    private void OnFlaresLaunched() => Objectives.Complete(_objectiveId);

    private void OnBossTrigger(AbstractBoss boss, Vector3 cameraOffset, float fov, bool purgeOtherEnemies) => _giantEyeWallsCollider.Active = true;

    private void OnBossDead()
    {
        _giantEyeWallsCollider.Active = false;
        MoveGates(-GATE_MOVE_OFFSET);
    }

    private void MoveGates(float inward)
    {
        CloseGate(_gateLeft, inward);
        CloseGate(_gateRight, -inward);
    }
}
