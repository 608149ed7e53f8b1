namespace Drossen;

/// <summary>Two tunnels, each closed by a barricade with a drilling machine in front of it. When the player enters one, the other caves in.</summary>
public sealed class Level8ABarricadeRoom : Component
{
    internal DrillingMachineSwitch _machineSwitch0 = null!, _machineSwitch1 = null!;
    internal MovingDrillingMachine _drillingMachine0 = null!, _drillingMachine1 = null!;
    internal SceneObject _ironBarricade0 = null!, _ironBarricade1 = null!;
    internal POISymbol _poiSymbol0 = null!, _poiSymbol1 = null!;
    internal Level8ABarricadeRoomEntrance _entrance0 = null!, _entrance1 = null!;
    /// <summary>The rocks that close each tunnel.</summary>
    internal SceneObject _rockfall0 = null!, _rockfall1 = null!;

    protected override void OnStart()
    {
        _rockfall0.Active = _rockfall1.Active = false;
        _machineSwitch0.OnActivated.Add(OnSwitchActivated);
        _machineSwitch1.OnActivated.Add(OnSwitchActivated);
        _entrance0.OnTriggered.Add(() => Choose(_machineSwitch1, _drillingMachine1, _ironBarricade1, _poiSymbol1, _rockfall1));
        _entrance1.OnTriggered.Add(() => Choose(_machineSwitch0, _drillingMachine0, _ironBarricade0, _poiSymbol0, _rockfall0));
    }

    private void OnSwitchActivated(SceneObject go)
    {
        var machine = go == _machineSwitch0.Object ? _drillingMachine0 : _drillingMachine1;
        if (machine.Object.IsActive)
            machine.StartMove();
    }

    /// <summary>Closes the other tunnel and removes everything in it. The arguments are those of that tunnel.</summary>
    private void Choose(DrillingMachineSwitch machineSwitch, MovingDrillingMachine machine, SceneObject barricade, POISymbol symbol, SceneObject rockfall)
    {
        _entrance0.Object.Active = _entrance1.Object.Active = false;
        machineSwitch.Object.Active = machine.Object.Active = barricade.Active = false;
        symbol.Object.Destroy();
        Run(FallIn(rockfall));
    }

    private static IEnumerator<Wait> FallIn(SceneObject rockfall)
    {
        rockfall.Active = true;
        yield return Wait.For(RoomActions.Fall(rockfall, 0));
        Navigation.Settle(rockfall);
    }
}
