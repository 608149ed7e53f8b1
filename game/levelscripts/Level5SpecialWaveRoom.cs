namespace Drossen;

/// Whoever walks in is expected.
public sealed class Level5SpecialWaveRoom : RoomScript
{
    internal WaveTrigger _waveTrigger = null!;

    protected override void OnCreate() => _waveTrigger.OnPlayerEnter.Add(TriggerOneWaveOrTheOther);
}
