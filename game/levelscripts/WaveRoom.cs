namespace Drossen;

/// <summary>A room that starts one of the level's waves when the player enters.</summary>
public abstract class WaveRoom : RoomScript
{
    internal WaveTrigger _waveTrigger = null!;

    protected override void OnCreate() => _waveTrigger.OnPlayerEnter.Add(TriggerOneWaveOrTheOther);
}
