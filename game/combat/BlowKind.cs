namespace Drossen;

/// What else comes of a blow than the damage.
public enum BlowKind : byte
{
    Plain,
    /// A beam or a flame: it sounds like one.
    Burn,
    /// From a nail gun, and from a precision rifle: there are achievements for both.
    Nail, Precision,
    /// By the volunteer's hand: it spoils what its victim is about to do, but not what it does next.
    Blade,
}
