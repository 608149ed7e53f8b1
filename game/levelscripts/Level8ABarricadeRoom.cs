namespace Drossen;

/// Two throats, each shut by iron and with a machine before it. The one that the player walks into first is the one that there is: the other falls in.
public sealed class Level8ABarricadeRoom : Component
{
    internal DrillingMachineSwitch _machineSwitch0 = null!, _machineSwitch1 = null!;
    internal MovingDrillingMachine _drillingMachine0 = null!, _drillingMachine1 = null!;
    internal SceneObject _ironBarricade0 = null!, _ironBarricade1 = null!;
    internal POISymbol _poiSymbol0 = null!, _poiSymbol1 = null!;
    internal Level8ABarricadeRoomEntrance _entrance0 = null!, _entrance1 = null!;
    /// They hang above the entrances.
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

    /// What belongs to the other way is gone, under rock.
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
        yield return Wait.For(Deeds.Fall(rockfall, 0));
        Navigation.Settle(rockfall);
    }
}
