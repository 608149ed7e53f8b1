namespace Drossen;

/// Decides the sound of a hit, and which statistics it counts for.
public enum BlowKind : byte
{
    Plain,
    /// A beam or a flame.
    Burn,
    /// From a nail gun, and from a precision rifle: there are achievements for both.
    Nail, Precision,
    /// A melee blow of the player: it interrupts the present attack of an enemy, but not the next one.
    Blade,
}
