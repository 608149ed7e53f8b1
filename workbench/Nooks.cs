/*
 * Finds floor that the player can get to but that lies away from where walkers can go. Find floods
 * a grid of cells from a place in each level part, drops the cells with navigation nearby, and
 * splits the rest into connected patches named after what stands around them. Navigation must have
 * been built before, and as the results come lazily, the level must stand until they are read.
 */
namespace Drossen.Workbench;

/// <summary>Where the player fits in and walkers don't.</summary>
internal static class Nooks
{
    private const float STEP = 0.25f, GIRTH = 1.08f, HEIGHT = 1.6f, APART = 2.8f, SMALLEST = 1;

    private static readonly (int X, int Z)[] _sides = [(1, 0), (-1, 0), (0, 1), (0, -1)];
    /// <summary>
    /// Shared by all calls of Solids, whose result reads it lazily: use up one result before asking
    /// for the next.
    /// </summary>
    private static readonly List<Collider> _near = [];

    /// <summary>In the level that stands there, with its doors open: the thing nearest to each, and its room.</summary>
    internal static IEnumerable<string> Find()
    {
        var starts = Scenes.All<LevelPart>().Select(part => part.Object.Child("Misc/PreviousDeadPlayerTransform")!.Transform.Position);
        var apart = Spread(starts.Select(start => ((int)(start.X / STEP), (int)(start.Z / STEP))), cell => Fits(Place(cell)));
        apart.RemoveWhere(cell => Navigation.Nearest(Place(cell), APART, out _));
        while (apart.Count > 0)
        {
            // Flooding inside `apart` alone gives one connected patch. Taking it out lets the next
            // round find another, and ends the loop.
            var nook = Spread([apart.First()], apart.Contains);
            apart.ExceptWith(nook);
            // An area, not a count: cells of 0.25 by 0.25 make 16 the fewest that are told.
            if (nook.Count * STEP * STEP >= SMALLEST)
                yield return Tell(Place(nook.ElementAt(nook.Count / 2)));
        }
    }

    private static Vector3 Place((int X, int Z) cell) => new(cell.X * STEP, 0, cell.Z * STEP);

    /// <summary>
    /// The starts count as reached without being asked whether they are free.
    /// </summary>
    private static HashSet<(int X, int Z)> Spread(IEnumerable<(int X, int Z)> starts, Func<(int X, int Z), bool> isFree)
    {
        var reached = starts.ToHashSet();
        var next = new Queue<(int X, int Z)>(reached);
        while (next.TryDequeue(out var cell))
            foreach (var (x, z) in _sides)
                if ((cell.X + x, cell.Z + z) is var side && !reached.Contains(side) && isFree(side))
                {
                    reached.Add(side);
                    next.Enqueue(side);
                }
        return reached;
    }

    /// <summary>
    /// The sphere spans heights from 0.52 to 2.68, so lower things do not block. The ray needs a
    /// floor between 1 and -1, which also keeps the flood from running out of the level.
    /// </summary>
    private static bool Fits(Vector3 place) => !Solids(place, GIRTH).Any() && Physics.Ray(place with { Y = 1 }, -Vector3.UnitY, 2, Navigation.Floors, out _);

    /// <summary>What stands in the way for good: no doors, and nothing that can be pushed.</summary>
    private static IEnumerable<Collider> Solids(Vector3 place, float reach)
    {
        Physics.OverlapSphere(place with { Y = HEIGHT }, reach, Layers.All & ~Navigation.Floors, _near);
        return _near.Where(solid => !solid.IsTrigger && Layers.Collide(solid.Object.Layer, Layers.Number("Player")) && solid.Body == null && solid.Object.GetAbove<Door>() == null);
    }

    /// <summary>
    /// Sorted and without repeats, so that the same nook gives the same text in each layout and
    /// TellNooks counts it once.
    /// </summary>
    private static string Tell(Vector3 place) => string.Join(" and ", Solids(place, APART).Select(solid => $"{solid.Object.Name} of {solid.Object.Root.Name}").Distinct().Order());
}
