namespace Drossen;

/// The door of a daily challenge, which stays shut once the player is inside.
public sealed class DailyChallengeDoor : TriggeredDoor;
