namespace Engine;

/// <summary>What the player's choice of quality, 0 to 5, means for the picture.</summary>
/// <param name="Shadows">Width of the shadow map of the light that falls everywhere; at 0 only the flashlight throws shadows.</param>
/// <param name="Softness">Samples for the edge of a shadow.</param>
/// <param name="Lamps">Moving and flickering lamps that shine at once.</param>
/// <param name="Scale">Points drawn for each one shown, across and up, where the picture is not pixelated.</param>
/// <param name="Samples">The same where it is: smooth edges in motion.</param>
/// <param name="Particles">Share of the particles that a recipe asks for.</param>
/// <param name="Blocks">Share of the blocks across a pixelated picture.</param>
/// <param name="Plain">Blocks end on whole pixels, the glass over the interface shows no fringes, tapes are new, near and far are as sharp as the ground, bodies are coarse, and nothing glints.</param>
internal sealed record Quality(int Shadows, int Softness, int Lamps, float Scale, int Samples, float Particles, float Blocks = 1, bool Plain = false)
{
    private static readonly Quality[] _levels =
    [
        new(0, 1, 4, 0.5f, 1, 0.35f, Blocks: 0.75f, Plain: true),
        new(512, 1, 10, 0.67f, 1, 0.6f, Plain: true),
        new(512, 1, 16, 0.85f, 1, 0.8f),
        new(896, 1, 24, 1, 1, 1),
        new(896, 1, 32, 1, 1, 1),
        new(2048, 8, 32, 1.4f, 2, 1.25f),
    ];

    internal static Quality Now => _levels[Display.Quality];

    /// <summary>What shaders know of it: none asks at every point for what it could know before.</summary>
    internal string Defines => $"#define EDGE_SAMPLES {Softness}\n{(Shadows > 0 ? "#define KEY_SHADOWS\n" : "")}{(Plain ? "#define PLAIN\n" : "")}";
}
