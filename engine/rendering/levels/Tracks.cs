namespace Engine;

/// <summary>Rails and sleepers in the bed of a railway: a track lies in the middle of three cells, and the next one four cells on. It runs where the bed is longer.</summary>
internal static class Tracks
{
    private static readonly Finish _steel = new(Pattern.Trim, Color.Parse("#9A9C98"), 0.9f), _wood = new(Pattern.Concrete, Color.Parse("#4A5250"), 0.4f, 1);

    internal static void Add(MeshBuilder builder, CellMap cells, LevelStyle style, Pit bed, int x, int z)
    {
        const float GAUGE = 2.5f, RAIL = 0.2f, SLEEPER = 4.2f;
        bool isAcross = Count(1, 0) + Count(-1, 0) >= Count(0, 1) + Count(0, -1);
        if ((isAcross ? Count(0, -1) : Count(-1, 0)) % 4 != 1)
            return;
        Vector3 along = isAcross ? Vector3.UnitX : Vector3.UnitZ, across = isAcross ? Vector3.UnitZ : Vector3.UnitX, up = Vector3.UnitY;
        var ground = cells.Middle(x, z) - up * bed.Depth;
        foreach (float place in (ReadOnlySpan<float>)[-1, 1])
        {
            builder.Box(ground + along * (place - 0.5f) - across * SLEEPER, ground + along * (place + 0.5f) + across * SLEEPER + up * 0.35f, _wood);
            var rail = ground + across * place * GAUGE;
            builder.Box(rail - along * CellMap.SIZE / 2 - across * RAIL, rail + along * CellMap.SIZE / 2 + across * RAIL + up * 0.8f, _steel);
        }

        int Count(int i, int j)
        {
            int count = 0;
            while (cells.IsPit(x + i * (count + 1), z + j * (count + 1)) && style.PitOf(cells[x + i * (count + 1), z + j * (count + 1)]) == bed)
                count++;
            return count;
        }
    }
}
