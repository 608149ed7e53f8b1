using System.Runtime.InteropServices;

namespace Engine;

/// <summary>One shown thing, as the vertex shader reads it.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct Instance
{
    internal const int ROWS = 7, SIZE = ROWS * 16;

    /// <summary>From the model's own space to the world's, by rows.</summary>
    internal Vector4 X, Y, Z;
    /// <summary>Linear colour, and how far it covers the model's own.</summary>
    internal Vector4 Color;
    /// <summary>Linear light given off (below 0: not even the model's own), and gloss (below 0: the model's own).</summary>
    internal Vector4 Glow;
    /// <summary>First bone (below 0: none), class mark, a number of its own from 0 to 1, opacity.</summary>
    internal Vector4 Extra;
    internal Vector4 Window;

    /// <summary>Black and dull, with no rim: only its own light is seen, whatever falls on it.</summary>
    internal readonly bool IsFlat => Color == Vector4.UnitW && Glow is { X: >= 0, W: 0 } && Extra.Y == 0;

    internal void Place(in Matrix4x4 m)
    {
        X = new(m.M11, m.M21, m.M31, m.M41);
        Y = new(m.M12, m.M22, m.M32, m.M42);
        Z = new(m.M13, m.M23, m.M33, m.M43);
    }

    internal void Wear(Material? material, Color tint)
    {
        if (material == null)
        {
            Color = new(tint.Linear, 0);
            Glow = new(0, 0, 0, -1);
            Extra.W = tint.A;
            return;
        }
        Color = new(tint.Linear * material.Color.Linear, material.Cover);
        Glow = new(material.IsOut ? new(-1) : material.Glow.Linear, material.Gloss ?? -1);
        Extra.W = tint.A * material.Opacity;
    }
}
