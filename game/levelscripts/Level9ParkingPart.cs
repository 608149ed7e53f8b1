namespace Drossen;

/// <summary>Entering the parking lot starts a wave.</summary>
public sealed class Level9ParkingPart : WaveRoom;
