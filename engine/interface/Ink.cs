using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A corner of something flat: where it is on the screen, which dot of the atlas or picture lies there, and its colour.</summary>
[StructLayout(LayoutKind.Sequential)]
internal readonly record struct Ink(Vector2 At, Vector2 Dot, uint Color)
{
    internal const int Size = 20;
}
