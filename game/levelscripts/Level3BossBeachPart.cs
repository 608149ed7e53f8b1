namespace Drossen;

/// <summary>The beach: launching the flares locks its gate and wakes the giant eye.</summary>
public sealed class Level3BossBeachPart : RoomScript
{
    private const float GATE_MOVE_OFFSET = 12, DIVE_DELAY = 1.2f, DIVE_DURATION = 0.8f, DIVE_DEPTH = 7, WASH_DELAY = 9;

    internal SceneObject _gateLeft = null!, _gateRight = null!, _giantEyeWallsCollider = null!, _buoy = null!;
    /// <summary>A body with loot that the sea brings ashore after the fight.</summary>
    internal SceneObject _washedUp = null!;
    internal string _objectiveId = "";
    internal WoodsFlaresLauncher _flaresSwitch = null!;
    internal GiantEye _giantEye = null!;
    internal List<Breakwater> _breakwaters = [];
    private Vector3 _remainsPlace;

    protected override void OnCreate()
    {
        _flaresSwitch.OnSwitchStateChange.Add(OnSwitchStateChange);
        _flaresSwitch.OnFlaresLaunched.Add(OnFlaresLaunched);
        EventManager.OnBossTrigger.Add(OnBossTrigger);
        EventManager.OnBossDead.Add(OnBossDead);
        _gateLeft.Transform.LocalPosition += new Vector3(-GATE_MOVE_OFFSET, 0, 0);
        _gateRight.Transform.LocalPosition += new Vector3(GATE_MOVE_OFFSET, 0, 0);
        _giantEyeWallsCollider.Active = _washedUp.Active = false;
        if (GameData.IsBossAlreadyDefeated("GiantEye"))
            ShowOldFight();
    }

    /// <summary>The beach after an earlier victory: half of the breakwaters are broken, and the remains of the eye lie in the water.</summary>
    private void ShowOldFight()
    {
        _remainsPlace = Transform.ToLocal(_giantEye.Transform.Position);
        _giantEye.Object.Destroy();
        for (int i = 0; i < _breakwaters.Count; i += 2)
            _breakwaters[i].Lose();
    }

    protected override void OnStart()
    {
        if (GameData.IsBossAlreadyDefeated("GiantEye"))
            GiantEye.LeaveRemains(Transform.ToWorld(_remainsPlace));
    }

    private void OnSwitchStateChange()
    {
        if (!_flaresSwitch.WakesBoss)
            return;
        MoveGates(GATE_MOVE_OFFSET);
        Run(PullBuoyDown());
    }

    /// <summary>A buoy is pulled under as the first sign of the boss.</summary>
    private IEnumerator<Wait> PullBuoyDown()
    {
        yield return Wait.Seconds(DIVE_DELAY);
        _giantEye.Stir();
        var place = _buoy.Transform.Position;
        yield return Wait.For(Change.Over(DIVE_DURATION, t => _buoy.Transform.Position = place - new Vector3(0, DIVE_DEPTH * t * t, 0)));
    }

    private void OnFlaresLaunched() => Objectives.Complete(_objectiveId);

    private void OnBossTrigger(AbstractBoss boss, Vector3 cameraOffset, float fov, bool purgeOtherEnemies) => _giantEyeWallsCollider.Active = true;

    private void OnBossDead()
    {
        _giantEyeWallsCollider.Active = false;
        MoveGates(-GATE_MOVE_OFFSET);
        Run(WashUp());
    }

    private IEnumerator<Wait> WashUp()
    {
        yield return Wait.Seconds(WASH_DELAY);
        _washedUp.Active = true;
    }

    private void MoveGates(float inward)
    {
        CloseGate(_gateLeft, inward);
        CloseGate(_gateRight, -inward);
    }
}
