namespace Drossen;

/// They sit in their trucks, and wait for one more.
public sealed class Level9ParkingPart : WaveRoom;
