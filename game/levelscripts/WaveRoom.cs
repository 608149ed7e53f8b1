namespace Drossen;

/// Whoever walks in is expected.
public abstract class WaveRoom : RoomScript
{
    internal WaveTrigger _waveTrigger = null!;

    protected override void OnCreate() => _waveTrigger.OnPlayerEnter.Add(TriggerOneWaveOrTheOther);
}
