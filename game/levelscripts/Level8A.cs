namespace Drossen;

/// The caves where the machines drill.
public sealed class Level8A : LevelScript
{
    protected override void OnLevelStart() => SpawnKey("DrillingMachineSwitch", "caveEngineerKeycard");
}
