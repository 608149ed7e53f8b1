/*
 * Lays out a random level of 5 by 4 rooms on a grid of cells and turns it into colliders. The
 * constructor does it all, and the order matters: rooms and corridors are carved into _floor
 * first, and only the finished grid becomes floor and wall boxes, since walls are found from the
 * floor beside them. Doors and props follow, at places taken from _doors and Rooms. The random
 * choices come from Rng, so they depend on its state when the constructor is called.
 */
namespace Drossen.Workbench;

/// <summary>A level of plain rooms, corridors with doors, and props at any angle, to measure bodies and walkers in.</summary>
internal sealed class CrowdArena
{
    private const int CELL = 4, ACROSS = 5, UP = 4, PITCH = 30;        // cells from room to room

    /// <summary>
    /// 152 by 122 cells. Room middles lie at 15, 45 and so on, and no half size passes 13, so
    /// carving stays within 2 to 148 across and 2 to 118 up, which leaves cells around it for the
    /// walls.
    /// </summary>
    private readonly bool[,] _floor = new bool[ACROSS * PITCH + 2, UP * PITCH + 2];
    /// <summary>
    /// Y is no height here but the direction: 1 for a corridor along x, 0 for one along z.
    /// BuildDoor reads it and then puts the real height in its place.
    /// </summary>
    private readonly List<Vector3> _doors = [];
    internal readonly List<Vector3> Rooms = [];

    internal CrowdArena()
    {
        for (int x = 0; x < ACROSS; x++)
            for (int z = 0; z < UP; z++)
                AddRoom(x, z);
        for (int x = 0; x < ACROSS; x++)
            for (int z = 0; z < UP; z++)
            {
                // The row z = 0 and the column x = 2 are joined without a draw, so their rooms
                // always hang together; the other joins are left to chance.
                if (x + 1 < ACROSS && (z == 0 || Rng.Chance(0.75f)))
                    Join(x, z, 1, 0);
                if (z + 1 < UP && (x == 2 || Rng.Chance(0.6f)))
                    Join(x, z, 0, 1);
            }
        BuildFloorAndWalls();
        foreach (var door in _doors)
            BuildDoor(door);
        // 26 units are 6.5 cells, less than the smallest half size of 7, so the middle of a prop
        // lies inside its room.
        foreach (var room in Rooms)
            for (int i = Rng.Range(6, 12); i > 0; i--)
                BuildProp(room + new Vector3(Rng.Range(-26f, 26f), 0, Rng.Range(-26f, 26f)));
    }

    private static (int X, int Z) Middle(int x, int z) => (x * PITCH + PITCH / 2, z * PITCH + PITCH / 2);

    /// <summary>
    /// The middle of a cell in the world, at floor height: cell 75, 45 lies at 302, 182.
    /// </summary>
    private static Vector3 Place(float x, float z) => new((x + 0.5f) * CELL, 0, (z + 0.5f) * CELL);

    private void Carve(int left, int low, int right, int high)
    {
        for (int x = left; x <= right; x++)
            for (int z = low; z <= high; z++)
                _floor[x, z] = true;
    }

    private void AddRoom(int x, int z)
    {
        var (mx, mz) = Middle(x, z);
        int halfWidth = Rng.Range(7, 13), halfDepth = Rng.Range(7, 13);
        Carve(mx - halfWidth, mz - halfDepth, mx + halfWidth, mz + halfDepth);
        Rooms.Add(Place(mx, mz));
    }

    /// <summary>Three cells wide, with a door half way.</summary>
    private void Join(int x, int z, int dx, int dz)
    {
        var (mx, mz) = Middle(x, z);
        // One of dx and dz is 1 and the other 0. Each widens the strip by a cell on both sides
        // across the other's direction, while the strip runs from one room's middle to the next.
        Carve(mx - dz, mz - dx, mx + dx * PITCH + dz, mz + dz * PITCH + dx);
        _doors.Add(Place(mx + dx * PITCH / 2f, mz + dz * PITCH / 2f) with { Y = dx });
    }

    private void BuildFloorAndWalls()
    {
        // Neighbouring cells of one kind in a row become a single box. Cells 3 to 7 give a middle
        // at cell 5 and a length of 20, which covers 12 to 32 in the world.
        for (int z = 0; z < _floor.GetLength(1); z++)
            for (int x = 0, from = 0; x < _floor.GetLength(0); x++)
                if (x + 1 == _floor.GetLength(0) || Kind(x + 1, z) != Kind(x, z))
                {
                    if (Kind(x, z) is { } layer)
                        Solid(layer, Place((from + x) / 2f, z) + new Vector3(0, layer == "FloorRoof" ? -1 : 4, 0), new((x - from + 1) * CELL, layer == "FloorRoof" ? 2 : 9, CELL));
                    from = x + 1;
                }
    }

    /// <summary>Floor, the wall around it, or nothing.</summary>
    private string? Kind(int x, int z)
    {
        if (_floor[x, z])
            return "FloorRoof";
        // Diagonal neighbours count too, so the walls close at the corners.
        for (int nx = Math.Max(0, x - 1); nx <= Math.Min(_floor.GetLength(0) - 1, x + 1); nx++)
            for (int nz = Math.Max(0, z - 1); nz <= Math.Min(_floor.GetLength(1) - 1, z + 1); nz++)
                if (_floor[nx, nz])
                    return "Environment";
        return null;
    }

    private static BoxCollider Solid(string layer, Vector3 place, Vector3 size, float yaw = 0)
    {
        var o = new SceneObject(layer) { Layer = Layers.Number(layer) };
        o.Transform.Position = place;
        o.Transform.Yaw = yaw;
        var box = o.Add<BoxCollider>();
        box.Size = size;
        return box;
    }

    private static void BuildProp(Vector3 place)
    {
        if (Rng.Chance(0.7f))
            Solid("Environment", place + new Vector3(0, 3, 0), new(Rng.Range(2f, 10), 6, Rng.Range(2f, 8)), Rng.Chance(0.5f) ? 0 : Rng.Range(0f, 180));
        else
        {
            var o = new SceneObject("pillar") { Layer = Layers.Number("Environment") };
            o.Transform.Position = place + new Vector3(0, 3, 0);
            var capsule = o.Add<CapsuleCollider>();
            (capsule.Radius, capsule.Height) = (Rng.Range(1f, 3), 10);
        }
    }

    /// <summary>Every third one is a gate that shuts the way now and then; the others open for whoever comes.</summary>
    private void BuildDoor(Vector3 place)
    {
        bool isAcross = place.Y > 0;
        var leaf = Solid("Environment", place with { Y = 4 }, isAcross ? new(1, 8, 12) : new(12, 8, 1));
        if (_doors.IndexOf(place) % 3 == 2)
        {
            leaf.Object.Add<CrowdGate>();
            return;
        }
        leaf.Object.Add<Body>().IsKinematic = true;
        // The zone has an object of its own, so it stays in place while the leaf slides 12 units
        // aside, the full width of the corridor.
        var sensor = new SceneObject("sensor") { Layer = Layers.IgnoreRaycast };
        sensor.Transform.Position = place with { Y = 4 };
        var zone = sensor.Add<BoxCollider>();
        (zone.Size, zone.IsTrigger) = (new(20, 8, 20), true);
        var door = sensor.Add<CrowdDoor>();
        (door._leaf, door._way) = (leaf.Transform, isAcross ? new(0, 0, 12) : new(12, 0, 0));
    }
}
