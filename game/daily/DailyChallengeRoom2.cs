/*
 * Takes everything from AbstractDailyChallengeRoom and differs from it only in type.
 */
namespace Drossen;

public sealed class DailyChallengeRoom2 : AbstractDailyChallengeRoom;
