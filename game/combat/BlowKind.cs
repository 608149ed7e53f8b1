namespace Drossen;

/// Decides the sound of a hit, and which statistics it counts for.
public enum BlowKind : byte
{
    Plain,
    /// A beam or a flame.
    Burn,
    /// From a nail gun, and from a precision rifle: there are achievements for both.
    Nail, Precision,
    /// By the volunteer's hand: it spoils what its victim is about to do, but not what it does next.
    Blade,
}
