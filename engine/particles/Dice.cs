namespace Engine;

/// <summary>Random numbers that leave the game's own alone: a seed must repeat a run, seen or unseen.</summary>
internal struct Dice(uint seed)
{
    private uint _state = seed * 0x9E3779B9 + 0x7F4A7C15 | 1;

    /// <summary>0 to 1.</summary>
    internal float Next()
    {
        _state ^= _state << 13;
        _state ^= _state >> 17;
        _state ^= _state << 5;
        return (_state >> 8) / 16777216f;
    }

    internal float In(Spread spread) => spread.Low + (spread.High - spread.Low) * Next();

    /// <summary>-1 to 1 each.</summary>
    internal Vector3 InBox() => new(Next() * 2 - 1, Next() * 2 - 1, Next() * 2 - 1);

    /// <summary>A unit vector within so many degrees of +z; 180 is any direction.</summary>
    internal Vector3 InCone(float degrees)
    {
        float z = 1 - Next() * (1 - MathF.Cos(degrees * MathF.PI / 180)), turn = Next() * MathF.Tau;
        float r = MathF.Sqrt(MathF.Max(0, 1 - z * z));
        return new(MathF.Cos(turn) * r, MathF.Sin(turn) * r, z);
    }
}
