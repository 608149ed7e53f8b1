/*
 * Concrete room without code of its own; AbstractDailyChallengeRoom does the work.
 */
namespace Drossen;

public sealed class DailyChallengeRoomGeneric : AbstractDailyChallengeRoom;
