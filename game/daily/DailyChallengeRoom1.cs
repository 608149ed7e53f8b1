/*
 * Adds no members, so it runs entirely on AbstractDailyChallengeRoom.
 */
namespace Drossen;

public sealed class DailyChallengeRoom1 : AbstractDailyChallengeRoom;
