/*
 * Makes the abstract RoomLaserReceiver concrete, with its glow and timing unchanged.
 */
namespace Drossen;

public sealed class Level9TestRoomLaserReceiver : RoomLaserReceiver;
