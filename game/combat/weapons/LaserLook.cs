namespace Drossen;

/// What makes one laser's beam another than the next one's.
internal readonly record struct LaserLook(float Thickness, int PlasmaRate = 0, float PlasmaSize = 0, float FlashSize = 0);
