/*
 * Adds nothing to RoomLaserReceiver but a type of its own.
 */
namespace Drossen;

public sealed class Level5ReactorRoomLaserReceiver : RoomLaserReceiver;
