/*
 * A separate component type for one room; AbstractDailyChallengeRoom supplies all its behaviour.
 */
namespace Drossen;

public sealed class DailyChallengeRoom0 : AbstractDailyChallengeRoom;
