namespace Drossen;

/// Nothing opens it again.
public sealed class DailyChallengeDoor : TriggeredDoor;
