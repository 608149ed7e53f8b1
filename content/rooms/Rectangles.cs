/*
 * Splits the cells that a predicate accepts into rectangles that do not overlap, taking from each
 * free cell the longest run to the right and then as many full rows above it as fit.
 */
namespace Drossen.Content;

internal static class Rectangles
{
    /// <summary>Covers the cells with few rectangles, each given by its lowest and highest cell.</summary>
    internal static List<((int X, int Z) Low, (int X, int Z) High)> Cover(int width, int height, Func<int, int, bool> isPart)
    {
        List<((int, int), (int, int))> found = [];
        var isTaken = new bool[width, height];
        for (int z = 0; z < height; z++)
            for (int x = 0; x < width; x++)
            {
                if (!IsFree(x, z))
                    continue;
                int right = x, top = z;
                while (right + 1 < width && IsFree(right + 1, z))
                    right++;
                // A row counts only if it is free over the whole width: with three cells in row 0
                // and the left two in row 1, the result is (0, 0) to (2, 0) and (0, 1) to (1, 1).
                while (top + 1 < height && IsRowFree(x, right, top + 1))
                    top++;
                for (int j = z; j <= top; j++)
                    for (int i = x; i <= right; i++)
                        isTaken[i, j] = true;
                found.Add(((x, z), (right, top)));
            }
        return found;

        bool IsFree(int x, int z) => !isTaken[x, z] && isPart(x, z);

        bool IsRowFree(int from, int to, int z)
        {
            while (from <= to && IsFree(from, z))
                from++;
            return from > to;
        }
    }
}
