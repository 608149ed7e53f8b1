using System.Runtime.InteropServices;

namespace Engine;

/// What the card needs of one particle: 16 floats, in the order that `particle.vert` reads.
[StructLayout(LayoutKind.Sequential)]
internal struct ParticleQuad
{
    internal Vector3 Position;
    /// Half its width.
    internal float Size;
    /// Half its length, with its direction; zero for what turns towards the eye.
    internal Vector3 Along;
    internal float Turn;
    internal Vector4 Colour;
    /// The number of its kind; `FLAT` and `LIT` are added to it.
    internal float Kind;
    internal float Seed, Age, Cover;

    /// The number of its kind alone.
    internal readonly ParticleKind Look => (ParticleKind)((int)Kind & FLAT - 1);

    internal const int FLAT = 32, LIT = 64, ROWS = 4, SIZE = ROWS * 16;
}
