namespace Engine;

/// <summary>Something that stands in great numbers: trees, rocks, masts where no room is, or grass on one of the floors. One to a square of `Spacing` units at most.</summary>
/// <param name="Share">Of the squares that hold one.</param>
/// <param name="Size">The least scale; the greatest is half as much again.</param>
/// <param name="Away">From its middle to the rooms, at least.</param>
/// <param name="Reach">And at most; 0 is everywhere.</param>
/// <param name="Sway">How far the wind moves what is one unit high.</param>
/// <param name="Floor">The kind of floor that it stands on; below 0 it stands outside.</param>
/// <param name="Casts">Throws shadows into the rooms: for what stands beside them.</param>
public sealed record Growth(string Model, float Spacing, float Share = 1, float Size = 1, float Away = 1, float Reach = 0, float Sway = 0, int Floor = -1, bool Casts = false);
