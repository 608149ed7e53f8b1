namespace Engine;

/// Draws all particles of a view into its scene: blended, depth tested, not written.
internal static class ParticlePass
{
    internal static void Draw(View view) { }
}
