using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What the card needs of one particle: 16 floats, in the order that `particle.vert` reads.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct ParticleQuad
{
    internal Vector3 Position;
    /// <summary>Half its width.</summary>
    internal float Size;
    /// <summary>Half its length, with its direction; zero for what turns towards the eye.</summary>
    internal Vector3 Along;
    internal float Turn;
    internal Vector4 Colour;
    /// <summary>The number of its kind; `FLAT` and `LIT` are added to it.</summary>
    internal float Kind;
    internal float Seed, Age, Cover;

    /// <summary>The number of its kind alone.</summary>
    internal readonly ParticleKind Look => (ParticleKind)((int)Kind & FLAT - 1);

    internal const int FLAT = 32, LIT = 64, ROWS = 4, SIZE = ROWS * 16;
}
