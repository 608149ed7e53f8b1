/*
 * Each switch reports to OnBatteryIn, and the second battery starts TriggerRandomWave. That picks
 * a wave, ties the door to it, triggers it and leaves two routines running: WatchDoor for the lock
 * and RunUp for the gauges. Both poll GameData.ObjectivesIds, so completing the objective at
 * ninety percent of the wave ends them.
 */
namespace Drossen;

/// <summary>Inserting two batteries starts the reactor and a wave; the door stays locked until most of the wave is dead.</summary>
public sealed class Level5ReactorRoom : RoomScript
{
    private const float TRIGGER_WAVE_DELAY = 0.75f, SECOND_SWITCH_DELAY = 0.1f;
    private const string START_LINE = "reactorStarts";

    internal string _objectiveId = "";
    internal SwitchWithKeyItem _switch0 = null!, _switch1 = null!;
    internal Door _blockingDoor = null!;
    internal SceneObject _shaker = null!;
    /// <summary>How far it has run up: at a hundred they have come too late.</summary>
    internal List<WorldText> _gauges = [];

    protected override void OnCreate()
    {
        // Each switch passes the other one, as OnBatteryIn has to know whether that one is used
        // already.
        _switch0.OnSwitchStateChange.Add(() => OnBatteryIn(_switch1));
        _switch1.OnSwitchStateChange.Add(() => OnBatteryIn(_switch0));
        EventManager.OnWaveNinetyPercent.Add(OnWaveNinetyPercent);
        EventManager.OnDebugTestWaveLevel5.Add(OnDebugTestWaveLevel5);
        _shaker.Active = false;
    }

    private void OnBatteryIn(SwitchWithKeyItem other)
    {
        // After the first battery the other switch is still enabled: the player is told what is
        // missing unless he carries it, and nothing starts. After the second, the other is
        // disabled and the reactor runs up.
        if (!other.Disabled)
        {
            if (!Inventory.Instance.ContainsItem(other._keyItemId))
                other.TellWhatIsMissing();
            return;
        }
        RoomActions.Say(PlayerMain.Instance.Object, Catalogs.ReadLines("Level5").First(line => line.id == START_LINE));
        Run(TriggerRandomWave());
    }

    private IEnumerator<Wait> TriggerRandomWave()
    {
        _shaker.Active = true;
        yield return Wait.Seconds(TRIGGER_WAVE_DELAY);
        string id = Rng.Pick(GameData.LevelData.waves).id;
        // Must come before the dispatch, so that the door already listens for this id when the
        // wave begins.
        _blockingDoor.SetWaveListened(id, ninetyPercent: true);
        EventManager.OnWaveTriggered.Dispatch(id);
        Run(WatchDoor());
        Run(RunUp(Scenes.All<Wave>().Find(wave => wave.Id == id)));
    }

    /// <summary>Shows round the core how far it has run up, and so how long the fight still takes.</summary>
    private IEnumerator<Wait> RunUp(Wave? wave)
    {
        const float STEP_INTERVAL = 0.25f, ENOUGH = 0.9f;
        const int NEARLY = 99;
        while (wave != null && !GameData.ObjectivesIds.Contains(_objectiveId))
        {
            // The wave counts as enough at 0.9, so a progress of 0.45 shows 50%. From 0.9 on it
            // would reach 100, but stays at 99 until the objective is done.
            Write(Math.Min((int)(wave.Progress / ENOUGH * 100), NEARLY));
            yield return Wait.Seconds(STEP_INTERVAL);
        }
        Write(100);
    }

    private void Write(int percent) => _gauges.ForEach(gauge => gauge.Text = $"{percent}%");

    /// <summary>Opens the door again if the player is outside when it locks, until he is back in the room.</summary>
    private IEnumerator<Wait> WatchDoor()
    {
        const float LOOK_INTERVAL = 0.5f, INSIDE = 6;
        while (!GameData.ObjectivesIds.Contains(_objectiveId))
        {
            // Measured along the door's own Z: below 0 is outside, above 6 well inside. Between
            // them, at 3 for instance, the lock is left as it is, so the door can't shut on a
            // player in the doorway.
            float depth = _blockingDoor.Transform.ToLocal(PlayerMain.Instance.Transform.Position).Z;
            if (depth < 0 && _blockingDoor.IsLocked)
                _blockingDoor.Unlock();
            else if (depth > INSIDE && !_blockingDoor.IsLocked)
                _blockingDoor.Lock();
            yield return Wait.Seconds(LOOK_INTERVAL);
        }
    }

    private void OnWaveNinetyPercent(string waveId) => Objectives.Complete(_objectiveId);

    private void OnDebugTestWaveLevel5()
    {
        if (Scenes.Find("TestWavePlayerPosition") is { } place)
            PlayerMain.Instance.Transform.Position = place.Transform.Position;
        foreach (string gadget in (string[])["TeslaCoilGadget", "FlamethrowerAutoTurretGadget", "LaserRifleLightDroneGadget"])
            Inventory.Instance.AddItem(null, new(InventoryLootItemVO.ItemType.GADGET, gadget, 1));
        // Both batteries are in the inventory before the switches are used, since these need their
        // key items.
        foreach (string battery in (string[])["reactorRoomBattery0", "reactorRoomBattery1"])
            Inventory.Instance.AddItem(null, new(InventoryLootItemVO.ItemType.KEY_ITEM, battery, 1));
        GameData.Iddqd = true;
        Run(DebugActivateSwitch(_switch0, 0));
        // Used a moment later, so that the first switch is already disabled when this one reports.
        Run(DebugActivateSwitch(_switch1, SECOND_SWITCH_DELAY));
    }

    private static IEnumerator<Wait> DebugActivateSwitch(BaseSwitch used, float delay)
    {
        yield return Wait.Seconds(delay);
        used.StartInteracting(used.Transform.Position);
    }
}
