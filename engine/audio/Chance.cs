namespace Engine;

/// <summary>The random numbers of one sound: the same each time it is rendered.</summary>
internal struct Chance
{
    private uint _state;

    internal Chance(string seed)
    {
        _state = 2166136261;
        foreach (char c in seed)
            _state = (_state ^ c) * 16777619;
        _state |= 1;
        Next();
    }

    /// <summary>Numbers of their own for something that sounds beside this: the next ones would only be its echo.</summary>
    internal Chance Fork()
    {
        Next();
        uint state = _state;
        state = (state ^ state >> 16) * 0x85EBCA6B;
        state = (state ^ state >> 13) * 0xC2B2AE35;
        return new() { _state = (state ^ state >> 16) | 1 };
    }

    /// <summary>-1 to 1.</summary>
    internal float Next()
    {
        _state ^= _state << 13;
        _state ^= _state >> 17;
        _state ^= _state << 5;
        return (int)_state * (1f / 2147483648f);
    }

    internal float Range(float from, float to) => from + (to - from) * (0.5f + 0.5f * Next());
}
