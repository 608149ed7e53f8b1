/*
 * Works out everything from two corners at each read; nothing keeps Min below Max, so Width and
 * Height can be negative.
 */
namespace Engine;

/// <summary>A rectangle; y grows upward.</summary>
public readonly record struct Rect(Vector2 Min, Vector2 Max)
{
    public static Rect Of(float x, float y, float width, float height) => new(new(x, y), new(x + width, y + height));

    public Vector2 Size => Max - Min;
    public Vector2 Middle => (Min + Max) / 2;
    public float Width => Max.X - Min.X;
    public float Height => Max.Y - Min.Y;
    public bool IsEmpty => Max.X <= Min.X || Max.Y <= Min.Y;

    /// <summary>
    /// The Min edges belong to it and the Max edges don't, so adjoining rectangles share no point.
    /// </summary>
    public bool Contains(Vector2 point) => point.X >= Min.X && point.Y >= Min.Y && point.X < Max.X && point.Y < Max.Y;

    /// <summary>What lies in both; empty where they don't meet.</summary>
    public Rect Within(Rect other) => new(Vector2.Max(Min, other.Min), Vector2.Min(Max, other.Max));
}
