namespace Engine;

/// <summary>What a part is made of: colour as on a screen, own light, and shine from 0 to 1. It may wear the pattern of a level.</summary>
internal readonly record struct Surface(Vector3 Color, float Glow, float Gloss, Pattern Pattern = Pattern.None)
{
    internal static readonly Surface Plain = new(new(0.5f), 0, 0.25f);
}
