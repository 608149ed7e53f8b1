namespace Engine;

internal enum ParticleAim { Forward, Right, Up, Down, Out }
internal enum ParticleSource { Point, Sphere, Box, Ring, Disc }

/// <summary>One kind of particle in an effect: a line of its recipe. Lengths in units, times in seconds, angles in degrees.</summary>
internal sealed class ParticleLayer(ParticleKind kind)
{
    internal readonly ParticleKind Kind = kind;

    // When and how many
    internal float At, For = float.PositiveInfinity, Rate;
    internal Spread Count;

    // Where from and where to
    internal ParticleSource Source;
    internal Vector3 Extent, Shift;
    internal ParticleAim Aim;
    internal float Cone;
    /// <summary>Above the floor, wherever the system stands.</summary>
    internal float? Height;
    internal bool Follow;

    // The flight
    internal Spread Life = 0.5f, Speed, Spin;
    internal float Fall, Sway;
    /// <summary>The share of its speed that it loses with each unit of its way.</summary>
    internal float Drag;
    /// <summary>What is left of the speed after the floor or a wall; below 0 the floor doesn't stop it.</summary>
    internal float Bounce = -1;

    // The look
    internal Spread Size = 1, Turn = (0, 360);
    internal float Long, Trail, Cover = DefaultCover(kind);
    internal bool Flat, Lit;
    internal Curve<float>? Grow;
    internal Curve<Vector4> Colour = new([(0, Vector4.One)], Vector4.Lerp);

    /// <summary>How much it hides of what lies behind it: what only shines hides nothing.</summary>
    private static float DefaultCover(ParticleKind kind) => kind switch
    {
        ParticleKind.Smoke or ParticleKind.Drop or ParticleKind.Chip => 1,
        ParticleKind.Flame => 0.8f,
        _ => 0,
    };

    /// <summary>A place in the source, about its middle.</summary>
    internal Vector3 Place(ref Dice dice)
    {
        switch (Source)
        {
            case ParticleSource.Sphere:
                return dice.InCone(180) * MathF.Cbrt(dice.Next()) * Extent.X;
            case ParticleSource.Box:
                return dice.InBox() * Extent * 0.5f;
            case ParticleSource.Ring or ParticleSource.Disc:
                float turn = dice.Next() * MathF.Tau, radius = Source == ParticleSource.Disc ? MathF.Sqrt(dice.Next()) : 1;
                return new Vector3(MathF.Cos(turn), 0, MathF.Sin(turn)) * radius * Extent.X;
            default:
                return default;
        }
    }

    /// <summary>Where one flies that starts at `place`.</summary>
    internal Vector3 Direction(Vector3 place, Quaternion rotation, ref Dice dice)
    {
        var middle = Aim switch
        {
            ParticleAim.Right => Vector3.Transform(Vector3.UnitX, rotation),
            ParticleAim.Up => Vector3.UnitY,
            ParticleAim.Down => -Vector3.UnitY,
            ParticleAim.Out when place != default => Vector3.Normalize(Vector3.Transform(place, rotation)),
            _ => Vector3.Transform(Vector3.UnitZ, rotation),
        };
        var side = Vector3.Normalize(Vector3.Cross(MathF.Abs(middle.Y) > 0.9f ? Vector3.UnitX : Vector3.UnitY, middle));
        var d = dice.InCone(Cone);
        return side * d.X + Vector3.Cross(middle, side) * d.Y + middle * d.Z;
    }
}
