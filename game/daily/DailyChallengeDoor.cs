namespace Drossen;

/// <summary>The door of a daily challenge, which stays shut once the player is inside.</summary>
public sealed class DailyChallengeDoor : TriggeredDoor;
