namespace Drossen;

public sealed class LaserRifleLight() : LaserRifle(0.3f, 0.15f, "Weapons/laser-loop", new(0.3f));

public sealed class LaserRifleMedium() : LaserRifle(0.2f, 0.12f, "Weapons/laser-medium-loop", new(0.4f, 50, 2, 3));
