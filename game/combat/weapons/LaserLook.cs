namespace Drossen;

/// <summary>How thick a beam is, how much glows along it and how wide it flares at the muzzle.</summary>
public readonly record struct LaserLook(string Color, float Thickness, int PlasmaRate = 0, float PlasmaSize = 0, float FlashSize = 0);
