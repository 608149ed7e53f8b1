namespace Drossen;

/// Entering the parking lot starts a wave.
public sealed class Level9ParkingPart : WaveRoom;
