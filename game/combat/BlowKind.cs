namespace Drossen;

/// <summary>Decides the sound of a hit, and which statistics it counts for.</summary>
public enum BlowKind : byte
{
    Plain,
    /// <summary>A beam or a flame.</summary>
    Burn,
    /// <summary>From a nail gun, and from a precision rifle: there are achievements for both.</summary>
    Nail, Precision,
    /// <summary>A melee blow of the player: it interrupts the present attack of an enemy, but not the next one.</summary>
    Blade,
}
