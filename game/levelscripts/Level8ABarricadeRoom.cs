namespace Drossen;

/// Two ways through iron. The one that the player walks into first is the one that there is.
public sealed class Level8ABarricadeRoom : Component
{
    internal DrillingMachineSwitch _machineSwitch0 = null!, _machineSwitch1 = null!;
    internal MovingDrillingMachine _drillingMachine0 = null!, _drillingMachine1 = null!;
    internal SceneObject _ironBarricade0 = null!, _ironBarricade1 = null!;
    internal POISymbol _poiSymbol0 = null!, _poiSymbol1 = null!;
    internal Level8ABarricadeRoomEntrance _entrance0 = null!, _entrance1 = null!;

    protected override void OnStart()
    {
        _machineSwitch0.OnActivated.Add(OnSwitchActivated);
        _machineSwitch1.OnActivated.Add(OnSwitchActivated);
        _entrance0.OnTriggered.Add(() => Choose(_drillingMachine1, _ironBarricade1, _poiSymbol1));
        _entrance1.OnTriggered.Add(() => Choose(_drillingMachine0, _ironBarricade0, _poiSymbol0));
    }

    private void OnSwitchActivated(SceneObject go)
    {
        var machine = go == _machineSwitch0.Object ? _drillingMachine0 : _drillingMachine1;
        if (machine.Object.IsActive)
            machine.StartMove();
    }

    /// What belongs to the other way is gone, and the wall there stands open.
    private void Choose(MovingDrillingMachine machine, SceneObject barricade, POISymbol symbol)
    {
        _entrance0.Object.Active = _entrance1.Object.Active = false;
        machine.Object.Active = barricade.Active = false;
        symbol.Object.Destroy();
    }
}
