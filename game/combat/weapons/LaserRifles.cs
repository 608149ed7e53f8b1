/*
 * Sets the charging time, the pace of consumption, the sound and the look for each of the
 * player-style laser rifles, whose behaviour comes from LaserRifle.
 */
namespace Drossen;

public sealed class LaserRifleLight() : LaserRifle(0.3f, 0.15f, "Weapons/laser-loop", new("#59E8FF", 0.3f));

public sealed class LaserRifleMedium() : LaserRifle(0.2f, 0.12f, "Weapons/laser-medium-loop", new("#7AFF9A", 0.4f, 50, 2, 3));

public sealed class LaserRifleHeavy() : LaserRifle(0.3f, 0.1f, "Weapons/laser-heavy-loop", new("#FF7A3A", 0.75f, 75, 3, 5));

/// <summary>Has endless ammunition, so it doesn't count for the accuracy.</summary>
public sealed class LaserRifleExperimental() : LaserRifle(0.5f, 0.1f, "Weapons/laser-loop", new("#D06AFF", 0.5f))
{
    protected override bool ContributesToAccuracy => false;

    /// <summary>
    /// Skips the inherited work, so neither ammunition nor energy cells are counted.
    /// </summary>
    protected override void Consume() { }
}
