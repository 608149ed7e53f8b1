/*
 * Compares each pair of solid colliders in the loaded scene and prints those whose gap, seen from
 * above, has an awkward width and nothing standing in it.
 */
namespace Drossen.Workbench;

/// <summary>Where a volunteer might get jammed: a little too narrow to walk through, and wide enough to be pushed into.</summary>
internal static class Gaps
{
    private const float NARROWEST = 1.7f, WIDEST = 2.7f, LOWEST = 0.5f, HIGHEST = 3;

    internal static void Tell()
    {
        int floors = Layers.Number("FloorRoof");
        // Only what reaches into the band between 0.5 and 3 above the ground can jam a walker;
        // floors and triggers can't.
        var solids = Scenes.All<Collider>().Where(solid => !solid.IsTrigger && solid.Object.Layer != floors && solid.Bounds.Min.Y < HIGHEST && solid.Bounds.Max.Y > LOWEST).ToList();
        for (int i = 0; i < solids.Count; i++)
            for (int j = i + 1; j < solids.Count; j++)
            {
                var (a, b) = (solids[i].Bounds, solids[j].Bounds);
                // The gap along each axis, negative where the two overlap. Boxes at x 0 to 4 and 6
                // to 10 that share some z are 2 apart, and are told.
                var apart = Vector3.Max(a.Min - b.Max, b.Min - a.Max);
                if (MathF.Min(apart.X, apart.Z) < 0 && MathF.Max(apart.X, apart.Z) is > NARROWEST and < WIDEST && !solids.Exists(IsBetween))
                    Console.WriteLine($"Too narrow: between {solids[i].Object.Name} at {a.Center:0} and {solids[j].Object.Name} at {b.Center:0}");

                // Whether another solid fills the middle of the gap, x = 5 in that case. Neither a
                // nor b can hold that point, so searching the whole list does no harm.
                bool IsBetween(Collider other)
                {
                    var middle = (Vector3.Max(a.Min, b.Min) + Vector3.Min(a.Max, b.Max)) / 2;
                    return other.Bounds.Min.X < middle.X && other.Bounds.Max.X > middle.X && other.Bounds.Min.Z < middle.Z && other.Bounds.Max.Z > middle.Z;
                }
            }
    }
}
