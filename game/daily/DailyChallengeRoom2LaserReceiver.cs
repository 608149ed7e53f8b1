/*
 * A concrete type for RoomLaserReceiver, whose behaviour it inherits without change.
 */
namespace Drossen;

public sealed class DailyChallengeRoom2LaserReceiver : RoomLaserReceiver;
