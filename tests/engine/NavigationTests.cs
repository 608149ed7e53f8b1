/*
 * Runs walkers through a small world to test the grid, the ways found on it and the steering of
 * Agent. The constructor sets up floor and wall, but each test calls Navigation.Build itself,
 * because what happens before it matters too. Box, Door and Walker furnish the world, Step lets
 * time pass in frames of 0.02 seconds, and IsIn judges where a walker ended. Later changes to the
 * world must reach the grid without a second Build.
 */
namespace Drossen.Tests.Engine;

/// <summary>Two rooms of 40 x 40 side by side; the wall between them, at x = 0, has a gap of 8 at its upper end.</summary>
[Collection("one game at a time")]
public class NavigationTests : IDisposable
{
    private static readonly Vector3 _left = new(-20, 0, -10), _right = new(20, 0, -10), _gap = new(0, 4, 14);

    /// <summary>
    /// Field initialisers run before the constructor's body, so this keeps the value from before
    /// the test for Dispose to put back.
    /// </summary>
    private readonly int _floors = Navigation.Floors;

    public NavigationTests()
    {
        Loop.Reset();
        Navigation.Floors = 1;
        // The floor's top lies at y = 0 and spans x from -40 to 40 and z from -20 to 20. The wall
        // covers z from -20 to 10, which leaves the way open above that.
        Box("floor", new(0, -1, 0), new(80, 2, 40));
        Box("wall", new(0, 4, -5), new(2, 10, 30)).Object.Layer = 1;
    }

    public void Dispose()
    {
        Navigation.Floors = _floors;
        Loop.Reset();
    }

    private static BoxCollider Box(string name, Vector3 place, Vector3 size)
    {
        var o = new SceneObject(name);
        o.Transform.Position = place;
        var box = o.Add<BoxCollider>();
        box.Size = size;
        return box;
    }

    private static BoxCollider Door()
    {
        var door = Box("door", _gap, new(2, 8, 12));
        // The Body sets a door apart from a plain Box: its collider does not close the grid, and
        // only an Obstacle on it does.
        door.Object.Add<Body>().IsKinematic = true;
        return door;
    }

    private static Agent Walker(Vector3 place)
    {
        var o = new SceneObject("walker");
        o.Transform.Position = place;
        var body = o.Add<Body>();
        (body.Mass, body.UseGravity, body.FreezeRotation) = (50, false, Axes.All);
        var agent = o.Add<Agent>();
        (agent.Speed, agent.StoppingDistance) = (12, 2);
        return agent;
    }

    private static void Step(float seconds, Action? check = null)
    {
        // A broken number of frames is rounded up: 0.59 seconds are 29.5, so 30 frames run. The
        // check comes after each frame.
        for (int i = 0; i < seconds * 50; i++)
        {
            Loop.Frame(0.02f);
            check?.Invoke();
        }
    }

    private static bool IsIn(Agent agent, Vector3 place, float distance = 3) => Vector3.Distance(agent.Transform.Position, place) < distance;

    [Fact]
    public void A_walker_waits_for_the_grid_goes_round_the_wall_and_stops_before_its_goal()
    {
        var agent = Walker(_left);
        agent.Destination = _right;
        Step(0.5f);
        Assert.False(agent.IsOnGrid);
        // Without a grid the distance is the straight line from x = -20 to 20, and the walker
        // stays put but remembers its goal.
        Assert.Equal(40, agent.RemainingDistance);
        Assert.Equal(_left, agent.Transform.Position);
        Navigation.Build();
        Step(0.3f);
        Assert.True(agent.IsOnGrid);
        // Round the wall's end it is about 30 to the gap and 30 back down, near 60 in all; at
        // speed 12 the 7 seconds below are enough.
        Assert.InRange(agent.RemainingDistance, 50, 75);
        // On each frame the walker has to be on the grid or within 0.8 of it.
        Step(7, () => Assert.True(Navigation.EdgeDistance(agent.Transform.Position) > 0 || Navigation.Nearest(agent.Transform.Position, 0.8f, out _)));
        Assert.Equal(2, Vector3.Distance(agent.Transform.Position, _right), 0.2f);
        Assert.Equal(0, agent.Velocity.Length(), 0.5f);
        // Yaw may come out near 180 or near -180, hence the absolute value.
        Assert.Equal(180, Math.Abs(Angle.Delta(0, agent.Transform.Yaw)), 50f);      // it came down along the wall
    }

    [Fact]
    public void Ways_and_places_are_told()
    {
        Assert.False(Navigation.Nearest(_left, 5, out _));
        Navigation.Build();
        Assert.True(Navigation.CanWalk(_left, new(-5, 0, 10)));
        Assert.False(Navigation.CanWalk(_left, _right));
        List<Vector3> way = [];
        Assert.True(Navigation.Way(_left, _right, way));
        // The way ends at the goal itself. Its few corners can each be reached in a straight line
        // from the one before, and one of them clears the wall's end at z = 10.
        Assert.Equal(_right, way[^1]);
        Assert.InRange(way.Count, 2, 6);
        Assert.Contains(way, corner => corner.Z > 11);
        var at = _left;
        foreach (var corner in way)
        {
            Assert.True(Navigation.CanWalk(at, corner));
            at = corner;
        }
        // The floor ends 10 away at z = 20, but the grid stops short of it by about 1.5. For the
        // same reason the nearest place below is near z = -18 and not -20.
        Assert.Equal(8.5f, Navigation.EdgeDistance(new(-20, 0, 10)), 0.5f);
        Assert.Equal(0, Navigation.EdgeDistance(new(0, 0, -10)));
        Assert.True(Navigation.Nearest(new(-3, 0, -25), 10, out var nearest));
        Assert.Equal(new(-3, 0, -18), nearest, (a, b) => Vector3.Distance(a, b) < 1);
        Assert.False(Navigation.Nearest(new(-3, 0, -25), 3, out _));
        Assert.False(Navigation.Way(_left, new(300, 0, 0), way));
    }

    [Fact]
    public void A_gap_between_things_that_leads_nowhere_catches_nobody()
    {
        // The four crates meet only at their corners and leave a pocket of 4 x 4 round the start.
        // A way must be found both out of it and to a goal inside it.
        foreach (var aside in new[] { new Vector3(4, 2, 0), new(-4, 2, 0), new(0, 2, 4), new(0, 2, -4) })
            Box("crate", _left + aside, new(4, 4, 4));
        Navigation.Build();
        Assert.True(Navigation.Way(_left, _right, []));
        Assert.True(Navigation.Way(_right, _left + new Vector3(1.5f, 0, 1.5f), []));
    }

    [Fact]
    public void A_door_lets_the_crowd_through_until_it_is_an_obstacle()
    {
        var door = Door();
        var bolt = door.Object.Add<Obstacle>();
        Navigation.Build();
        var agent = Walker(_left);
        agent.Destination = _right;
        Step(2);
        // Infinity tells that there is no way to the goal.
        Assert.Equal(float.PositiveInfinity, agent.RemainingDistance);
        Assert.True(IsIn(agent, _left));
        // The collider of the door is still there; only the obstacle has gone.
        bolt.Enabled = false;
        Step(8);
        Assert.True(IsIn(agent, _right));
    }

    [Fact]
    public void What_is_switched_on_or_off_closes_and_frees_the_way_and_frees_whoever_it_caught()
    {
        Navigation.Build();
        var caught = Walker(_gap with { Y = 0 });
        var agent = Walker(_left);
        agent.Destination = _right;
        Step(0.1f);
        // Having no Body, the gate closes the grid by itself some time after Build. It appears
        // right on top of the caught walker, which must be moved clear of its half thickness of 1.
        var gate = Box("gate", _gap, new(2, 8, 12));
        Step(2);
        Assert.True(Navigation.EdgeDistance(caught.Transform.Position) >= 0 && MathF.Abs(caught.Transform.Position.X) > 2);
        Assert.Equal(float.PositiveInfinity, agent.RemainingDistance);
        gate.Object.Destroy();
        Step(8);
        Assert.True(IsIn(agent, _right));
    }

    [Fact]
    public void A_switched_off_walker_takes_every_call_quietly_and_a_stopped_one_stands()
    {
        Navigation.Build();
        var agent = Walker(_left);
        agent.Enabled = false;
        agent.Stopped = true;
        agent.Destination = _right;
        agent.Velocity = Vector3.One;
        // This comes after the first goal was set, so the goal is given again once the agent is
        // back on.
        agent.ClearPath();
        agent.Warp(new(-10, 0, 0));
        Step(1);
        Assert.True(IsIn(agent, new(-10, 0, 0), 1));
        agent.Enabled = true;
        agent.Destination = _right;
        Step(1);
        // Stopped was set while the agent was off and has to hold after it is switched on.
        Assert.True(IsIn(agent, new(-10, 0, 0), 1));
        agent.Stopped = false;
        Step(1);
        Assert.False(IsIn(agent, new(-10, 0, 0), 5));
    }

    [Fact]
    public void A_knock_pushes_it_aside_for_a_moment_but_never_through_a_wall()
    {
        Navigation.Build();
        var agent = Walker(_left);
        Step(0.1f);
        agent.Get<Body>()!.Push(new(0, 0, 500), Push.Impulse);
        Step(0.5f);
        // The knock starts at speed 10 and would carry 5 in half a second; the agent brakes it to
        // about 0.9.
        Assert.Equal(0.9f, agent.Transform.Position.Z - _left.Z, 0.3f);
        for (int i = 0; i < 3; i++)
        {
            // At 200 a single step of 0.02 seconds covers 4, twice the wall's thickness, so a
            // check of the end point alone could miss the wall.
            agent.Get<Body>()!.Push(new(200, 0, 0), Push.Velocity);
            Step(0.5f);
        }
        Assert.InRange(agent.Transform.Position.X, -10, -2);
        // The push that comes with death carries the body on.
        agent.Get<Body>()!.Push(new(0, 0, 500), Push.Impulse);
        agent.Enabled = false;
        float z = agent.Transform.Position.Z;
        Step(0.5f);
        // Nothing brakes the body once the agent is off: 10 * 0.5 = 5.
        Assert.Equal(z + 5, agent.Transform.Position.Z, 0.2f);
    }

    [Fact]
    public void Moved_by_position_it_comes_along_stays_on_the_floor_and_is_left_alone_in_the_air()
    {
        Navigation.Build();
        var agent = Walker(_left);
        agent.Stopped = true;
        // 75 frames of 0.6 ask for 45, which would end at x = 25; the wall has to hold the walker
        // on its left side.
        Step(1.5f, () => agent.Transform.Position += new Vector3(0.6f, 0, 0));
        Assert.InRange(agent.Transform.Position.X, -4, -1.5f);
        agent.Transform.Position = _right;
        Step(0.1f);
        Assert.True(IsIn(agent, _right, 0.1f));
        float t = 0;
        // 30 frames of 1/30 bring t to 1. The arc is 5 high at its middle, lower than the wall's
        // top at 9, so it crosses only if the agent leaves airborne movement alone.
        Step(0.59f, () => agent.Transform.Position = Vector3.Lerp(_right, _left, t += 1 / 30f) + new Vector3(0, 20 * (t - t * t), 0));
        Step(0.1f);
        Assert.True(IsIn(agent, _left, 0.5f));
        Assert.Equal(0, agent.Transform.Position.Y);
    }

    [Fact]
    public void An_animation_sets_the_pace()
    {
        Navigation.Build();
        var agent = Walker(_left);
        agent.Destination = new(-20, 0, 15);
        // The velocity is given anew each frame and wins over Speed: 2 seconds at 3 make 6, not
        // 24.
        Step(2, () => agent.Velocity = new(0, 0, 3));
        Assert.Equal(_left.Z + 6, agent.Transform.Position.Z, 0.5f);
        Assert.Equal(3, agent.Velocity.Length(), 0.1f);
    }

    [Fact]
    public void A_crowd_keeps_apart_and_out_of_the_players_circle()
    {
        Navigation.Build();
        var player = new SceneObject("player");
        player.Transform.Position = _right;
        player.Add<Body>().UseGravity = false;
        player.Add<Obstacle>();
        var crowd = new List<Agent>();
        // Five rows of six, 3.2 apart; i / 6 is a whole division and gives the row.
        for (int i = 0; i < 30; i++)
            crowd.Add(Walker(new(-30 + i % 6 * 3.2f, 0, -15 + i / 6 * 3.2f)));
        // With a stopping distance of 0 they all press for the same point, so only their avoidance
        // keeps them off the player and each other.
        crowd.ForEach(agent => (agent.Destination, agent.StoppingDistance) = (_right, 0));
        Step(15);
        Assert.Equal(_right, player.Transform.Position);
        foreach (var agent in crowd)
        {
            Assert.True(agent.Transform.Position.X > 0);
            Assert.False(IsIn(agent, _right, 2.5f));
            Assert.DoesNotContain(crowd, other => other != agent && IsIn(agent, other.Transform.Position, 2.2f));
        }
    }

    [Fact]
    public void A_floor_may_be_a_mesh_whichever_way_its_triangles_turn()
    {
        var mesh = new SceneObject("more floor").Add<MeshCollider>();
        mesh.Points = [new(39, 0, -20), new(39, 0, 20), new(80, 0, 20), new(80, 0, -20)];
        // The two triangles turn in opposite directions and share a diagonal. The mesh overlaps
        // the floor by 1 at x = 39 to 40, and both walks below pass over both triangles.
        mesh.Triangles = [0, 1, 2, 0, 3, 2];
        Navigation.Build();
        Assert.True(Navigation.CanWalk(_right, new(70, 0, 10)));
        Assert.True(Navigation.CanWalk(_right, new(50, 0, -15)));
    }
}
