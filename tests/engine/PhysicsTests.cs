/*
 * Checks the physics engine from outside, by building small scenes, stepping the loop and
 * comparing positions, velocities, query results and events. Box, Floor and Walker build the usual
 * objects, Step advances time by fixed frames, and the components Ear and Runner record events or
 * push a body from within a step. Loop, Time, Physics and Layers are static state shared between
 * tests, so the collection keeps them from running side by side, and the loop is reset before and
 * after each test. Expected numbers mostly follow from the 0.02 s step and from half sizes, since
 * boxes are placed by their centres.
 */
namespace Drossen.Tests.Engine;

[Collection("one game at a time")]
public class PhysicsTests : IDisposable
{
    /// <summary>
    /// These are layer numbers, not masks; a query needs them shifted, as in 1 &lt;&lt; GHOST.
    /// </summary>
    private const int THING = 1, GHOST = 3;

    public PhysicsTests() => Loop.Reset();

    public void Dispose()
    {
        // Some tests set gravity to zero, so it is put back here.
        Physics.Gravity = new(0, -9.81f, 0);
        Loop.Reset();
    }

    private static void Step(int steps = 1)
    {
        // Fifty steps make one second at normal time scale.
        for (int i = 0; i < steps; i++)
            Loop.Frame(0.02f);
    }

    private static BoxCollider Box(string name, Vector3 place, Vector3 size, bool isTrigger = false, SceneObject? parent = null)
    {
        var o = parent?.AddChild(name) ?? new SceneObject(name);
        // The place is in world space even under a parent. The object exists at its starting place
        // first and is moved here, before the collider is added.
        o.Transform.Position = place;
        var box = o.Add<BoxCollider>();
        box.Size = size;
        box.IsTrigger = isTrigger;
        return box;
    }

    /// <summary>
    /// Centre at -1 and height 2 put the upper face at y = 0, the height on which other objects are
    /// stood.
    /// </summary>
    private static BoxCollider Floor() => Box("floor", new(0, -1, 0), new(200, 2, 200));

    /// <summary>Stands upright and glides, as a player does.</summary>
    private static Body Walker(Vector3 place)
    {
        var o = new SceneObject("walker");
        o.Transform.Position = place;
        var capsule = o.Add<CapsuleCollider>();
        // Half the height above the origin, so the object's position is at the feet and a walker
        // on the floor has y = 0.
        capsule.Center = new(0, 3, 0);
        capsule.Height = 6;
        capsule.Radius = 1.5f;
        var body = o.Add<Body>();
        body.FreezeRotation = Axes.All;
        body.Friction = 0;
        body.Drag = 10;
        body.Mass = 12;
        return body;
    }

    /// <summary>
    /// Writes down what its object is told, in order. Stays are only counted, since they repeat
    /// with each step and would swamp the list.
    /// </summary>
    private sealed class Ear : Component
    {
        internal readonly List<string> _heard = [];
        internal Action<Collider>? _onEnter;
        internal int _stays;

        protected override void OnTriggerEnter(Collider other)
        {
            _heard.Add("enter " + other.Object.Name);
            // Called after the entry is noted, so a test can change the scene from inside the
            // event and still see the event that caused it.
            _onEnter?.Invoke(other);
        }

        protected override void OnTriggerStay(Collider other) => _stays++;
        protected override void OnTriggerExit(Collider other) => _heard.Add("exit " + other.Object.Name);
        protected override void OnContact(Contact contact) => _heard.Add("touch " + contact.Other.Object.Name);
        protected override void OnContactEnd(Collider other) => _heard.Add("part " + other.Object.Name);

        /// <summary>
        /// Empties the list as it reads, so each call tells only what came since the last one.
        /// </summary>
        internal string Heard()
        {
            string all = string.Join(", ", _heard);
            _heard.Clear();
            return all;
        }
    }

    private sealed class Runner : Component
    {
        internal Vector3 _push;
        /// <summary>
        /// Adds the push to the velocity once per physics step, whatever the mass; against the
        /// walker's drag this leads to a steady speed.
        /// </summary>
        protected override void OnPhysics() => Get<Body>()!.Push(_push, Push.Velocity);
    }

    [Fact]
    public void A_walker_reaches_its_steady_speed_glides_along_walls_and_stops_at_them()
    {
        Floor();
        Box("wall", new(30, 5, 0), new(4, 12, 200));
        var walker = Walker(default);
        var runner = walker.Object.Add<Runner>();
        runner._push = new(0, 0, 3.8f);
        Step(100);
        // Each step adds 3.8 and drag then takes 10 * 0.02 = 20%, so the speed settles where v =
        // 0.8 * (v + 3.8), which is 15.2.
        Assert.Equal(15.2f, walker.Velocity.Z, 1f / 50);
        runner._push = new(3, 0, 3);
        Step(200);
        // The wall's face is at 30 - 2 = 28 and the capsule's radius is 1.5, so the walker stops
        // at 26.5. Along the wall it keeps the full 3 * 4 = 12, as friction is 0.
        Assert.Equal(26.5f, walker.Transform.Position.X, 0.1f);
        Assert.Equal(12, walker.Velocity.Z, 0.05f);
        Assert.Equal(0, walker.Transform.Position.Y, 0.1f);
    }

    [Fact]
    public void Queries_see_at_once_what_was_made_moved_switched_or_given_another_layer_also_in_a_pause()
    {
        // Nothing here calls Step, so the queries themselves must take in the changes made since
        // the last one.
        Time.Scale = 0;
        var box = Box("box", new(0, 0, 10), new(2, 2, 2));
        Assert.True(Physics.Ray(default, Vector3.UnitZ, 100, out var hit));
        Assert.Equal((box, 9f, -Vector3.UnitZ, new Vector3(0, 0, 9)), (hit.Collider, hit.Distance, hit.Normal, hit.Point));
        box.Transform.Position = new(0, 0, 20);
        Assert.True(Physics.Ray(default, Vector3.UnitZ, 100, out hit));
        Assert.Equal(19, hit.Distance, 1e-4f);
        Assert.Equal(19, box.Bounds.Min.Z, 1e-4f);
        box.Transform.LocalScale = new(3);
        Assert.True(Physics.SphereCast(default, 1, Vector3.UnitZ, 100, Layers.All, out hit));
        // Scaled by 3, the box reaches 3 towards the start, so its face is at 17. The sphere's
        // centre stops one radius earlier, at 16, while the point of contact stays at 17.
        Assert.Equal(16, hit.Distance, 1e-3f);
        Assert.Equal(17, hit.Point.Z, 1e-3f);
        Assert.Equal(-1, hit.Normal.Z, 1e-3f);
        box.Object.Layer = GHOST;
        Assert.False(Physics.Ray(default, Vector3.UnitZ, 100, ~(1 << GHOST), out _));
        Assert.Same(box, Physics.OverlapSphere(new(0, 0, 15), 3, 1 << GHOST));
        box.Object.Layer = Layers.IgnoreRaycast;
        // Without a mask a ray passes over this layer.
        Assert.False(Physics.Ray(default, Vector3.UnitZ, 100, out _));
        box.Object.Layer = 0;
        box.Object.Active = false;
        Assert.Null(Physics.OverlapSphere(new(0, 0, 20), 5));
        box.Object.Active = true;
        box.Enabled = false;
        Assert.Null(Physics.OverlapSphere(new(0, 0, 20), 5));
    }

    [Fact]
    public void Queries_give_the_nearest_first_then_the_older_and_skip_what_holds_their_start()
    {
        var here = Box("here", default, new(4, 4, 4), isTrigger: true);
        var far = Box("far", new(0, 0, 30), new(2, 2, 2));
        var near = Box("near", new(0, 0, 10), new(2, 2, 2), isTrigger: true);
        var twin = Box("twin", new(0, 0, 10), new(2, 2, 2));
        List<Hit> hits = [];
        // The direction need not have length 1. The start lies inside "here", which is therefore
        // left out; near and twin are equally far, so the one made first leads.
        Physics.RayAll(default, new(0, 0, 5), 100, Layers.All, hits);
        Assert.Equal([near, twin, far], hits.ConvertAll(hit => hit.Collider));
        // The range of 20 ends before far, whose face is at 29. The others are met at 9 - 0.5 =
        // 8.5.
        Physics.SphereCastAll(default, 0.5f, Vector3.UnitZ, 20, Layers.All, hits);
        Assert.Equal([near, twin], hits.ConvertAll(hit => hit.Collider));
        Assert.Equal([8.5f, 8.5f], hits.ConvertAll(hit => MathF.Round(hit.Distance, 3)));
        List<Collider> found = [];
        // An overlap, unlike a ray, does include what holds its centre.
        Physics.OverlapSphere(new(0, 0, 1), 9, Layers.All, found);
        Assert.Equal([here, near, twin], found);
        // The size is given as half extents: 19 ± 12 spans 7 to 31 and takes in all three. Far is
        // older than twin but comes last, because distance from the centre counts before age.
        Physics.OverlapBox(new(0, 0, 19), new(1, 1, 12), Quaternion.Identity, Layers.All, found);
        Assert.Equal([near, twin, far], found);
        // Turned by 90 degrees the long side lies along X, leaving only 19 to 21 in Z, where
        // nothing stands.
        Physics.OverlapBox(new(0, 0, 20), new(1, 1, 12), Angle.About(Vector3.UnitY, 90), Layers.All, found);
        Assert.Empty(found);
    }

    [Fact]
    public void Every_shape_is_met_where_it_is_also_turned_stretched_and_hung_on_a_body()
    {
        var holder = new SceneObject("holder");
        holder.Transform.Position = new(10, 0, 0);
        holder.Transform.Yaw = 90;
        holder.Add<Body>().IsKinematic = true;
        var o = holder.AddChild("shape");
        o.Transform.LocalPosition = new(0, 0, 10);      // 20, 0, 0 in the world
        o.Transform.LocalScale = new(2, 2, 2);

        // Shoots from x = 40 back towards the shape and gives the x of the first surface met. A
        // miss gives NaN, which fails the comparisons below.
        float Front() => Physics.Ray(new(40, 0, 0), -Vector3.UnitX, 100, out var hit) ? hit.Point.X : float.NaN;

        var capsule = o.Add<CapsuleCollider>();
        capsule.Axis = Axes.Z;
        capsule.Height = 4;
        // The yaw turns the shape's Z to the world's X. Half the height of 4, doubled by the
        // scale, adds 4 to the shape's place at 20.
        Assert.Equal(24, Front(), 1e-2f);
        capsule.Destroy();
        // A capsule still standing would be met at 24 and hide the sphere at 23.
        Step();
        var sphere = o.Add<SphereCollider>();
        sphere.Center = new(0, 0, 1);
        Assert.Equal(23, Front(), 1e-2f);
        sphere.Enabled = false;
        o.Add<HullCollider>().Points = [new(-1, -1, 0), new(1, -1, 0), new(0, 1, 0), new(0, 0, 3)];
        // The tip at 3 is doubled to 6 and so lies at 26. Moving the holder back by 10 must carry
        // it to 16.
        Assert.Equal(26, Front(), 0.1f);
        holder.Transform.Position = new(0, 0, 0);
        Assert.Equal(16, Front(), 0.1f);
    }

    [Fact]
    public void A_mesh_is_met_from_both_sides_and_once()
    {
        var mesh = new SceneObject("mesh").Add<MeshCollider>();
        mesh.Points = [new(-5, 0, -5), new(-5, 0, 5), new(5, 0, 5), new(5, 0, -5)];
        mesh.Triangles = [0, 1, 2, 0, 2, 3];
        mesh.Transform.LocalScale = new(2, 1, 1);
        List<Hit> hits = [];
        foreach (float side in new[] { 1f, -1 })
        {
            // x = 9 lies on the mesh only because the scale stretches its edge from 5 to 10, and
            // 11 misses it. The normal has to face the side the ray comes from.
            Physics.RayAll(new(9, 3 * side, 0), new(0, -side, 0), 10, Layers.All, hits);
            Assert.Equal((mesh, 3f, new Vector3(0, side, 0)), (hits.Single().Collider, hits[0].Distance, hits[0].Normal));
        }
        Assert.False(Physics.Ray(new(11, 3, 0), -Vector3.UnitY, 10, out _));
        List<Collider> found = [];
        // The origin lies on the diagonal shared by both triangles, yet the collider may be listed
        // only once.
        Physics.OverlapSphere(default, 4, Layers.All, found);
        Assert.Single(found);
        var ear = Box("zone", default, Vector3.One, isTrigger: true).Object.Add<Ear>();
        ear.Object.Add<Body>().IsKinematic = true;
        Step(3);
        // Three steps give one enter and then two stays; the step of entering does not count as a
        // stay.
        Assert.Equal(("enter mesh", 2), (ear.Heard(), ear._stays));
    }

    [Fact]
    public void Triggers_tell_both_objects_and_the_objects_of_their_bodies()
    {
        var zone = Box("zone", default, new(10, 10, 10), isTrigger: true).Object.Add<Ear>();
        var root = new SceneObject("beast");
        root.Transform.Position = new(20, 0, 0);
        var body = root.Add<Body>();
        body.UseGravity = false;
        var beast = root.Add<Ear>();
        var claw = Box("claw", new(20, 0, 0), Vector3.One, isTrigger: true, root).Object.Add<Ear>();
        Step(2);
        Assert.Equal("", zone.Heard() + beast.Heard() + claw.Heard());
        root.Transform.Position = default;
        Step(3);
        // The claw has no body of its own but belongs to that of its parent, so the beast hears
        // the zone as well. The zone hears only the claw, the collider that touched it.
        Assert.Equal(("enter claw", "enter zone", "enter zone"), (zone.Heard(), beast.Heard(), claw.Heard()));
        Assert.Equal((2, 2, 2), (zone._stays, beast._stays, claw._stays));
        root.Transform.Position = new(20, 0, 0);
        Step();
        Assert.Equal(("exit claw", "exit zone", "exit zone"), (zone.Heard(), beast.Heard(), claw.Heard()));
    }

    [Fact]
    public void What_is_switched_off_inside_a_trigger_leaves_without_a_word_and_enters_again()
    {
        var zone = Box("zone", default, new(10, 10, 10), isTrigger: true).Object.Add<Ear>();
        var walker = Walker(default);
        // There is no floor here, so with gravity the walker would drop out of the zone.
        walker.UseGravity = false;
        Step();
        Assert.Equal("enter walker", zone.Heard());
        walker.Object.Active = false;
        Step(2);
        Assert.Equal("", zone.Heard());
        walker.Object.Active = true;
        Step();
        Assert.Equal("enter walker", zone.Heard());
        walker.Object.Destroy();
        Step(2);
        Assert.Equal("", zone.Heard());
    }

    [Fact]
    public void A_trigger_that_is_switched_off_by_one_event_gets_no_other()
    {
        Box("one", default, Vector3.One);
        Box("two", default, Vector3.One);
        var shot = Box("shot", new(5, 0, 0), Vector3.One, isTrigger: true).Object.Add<Ear>();
        // Both boxes are entered in the same step. The first event switches the shot off, and the
        // second must then not be delivered.
        shot._onEnter = _ => shot.Object.Active = false;
        Step();
        shot.Transform.Position = default;
        Step();
        Assert.Single(shot._heard);
    }

    [Fact]
    public void What_is_made_and_placed_in_one_go_touches_nothing_where_it_was_made()
    {
        var zone = Box("zone", default, new(4, 4, 4), isTrigger: true).Object.Add<Ear>();
        // Box makes the part inside the zone, and only this assignment takes it away. No step runs
        // in between, so the zone may not notice.
        Box("part", default, Vector3.One, isTrigger: true).Transform.Position = new(50, 0, 0);
        Walker(default).Transform.Position = new(60, 0, 0);
        Step(2);
        Assert.Equal("", zone.Heard());
    }

    [Fact]
    public void A_solid_is_touched_once_while_others_slide_stand_and_sleep_on_it()
    {
        var floor = Floor().Object.Add<Ear>();
        var walker = Walker(new(0, 0.5f, 0));
        var runner = walker.Object.Add<Runner>();
        runner._push = new(2, 0, 0);
        for (int i = 0; i < 200; i++)
        {
            // Turning by hand moves the transform at each step while the body slides. Neither this
            // nor falling asleep later may end the contact and start it again.
            walker.Transform.Turn(0, 10, 0);
            Step();
        }
        runner.Enabled = false;
        Step(200);
        Assert.Equal("touch walker", floor.Heard());
        walker.Transform.Position += new Vector3(0, 20, 0);
        Step(5);
        Assert.Equal("part walker", floor.Heard());
    }

    [Fact]
    public void A_floor_that_becomes_a_trigger_or_leaves_the_layers_that_meet_lets_what_lay_on_it_fall()
    {
        var floor = Floor();
        var crate = Box("crate", new(0, 1, 0), new(2, 2, 2)).Object.Add<Body>();
        Step(150);
        Assert.True(crate.IsSleeping);
        floor.IsTrigger = true;
        // Half a second of free fall is about 1.2 units, enough to bring the crate from 1 to below
        // 0.
        Step(25);
        Assert.True(crate.Transform.Position.Y < 0);
        floor.IsTrigger = false;
        crate.Transform.Position = new(0, 1, 0);
        // The crate still has the speed of its fall, which moving it back does not take away.
        crate.Stop();
        Step(150);
        Assert.Equal(1, crate.Transform.Position.Y, 0.1f);
        Layers.SetCollide(THING, GHOST, false);
        crate.Object.Layer = THING;
        floor.Object.Layer = GHOST;
        Step(25);
        // Put back before the assertion, because a failing one throws and would skip the lines
        // after it.
        Layers.SetCollide(THING, GHOST, true);
        Assert.True(crate.Transform.Position.Y < 0);
    }

    [Theory]
    [InlineData(15, true)]
    [InlineData(15, false)]
    [InlineData(40, false)]
    public void What_moves_by_position_pushes_a_walker_along(float speed, bool hasBody)
    {
        Floor();
        var walker = Walker(new(6, 0, 0));
        var door = Box("door", new(0, 4, 0), new(2, 8, 8));
        if (hasBody)
            door.Object.Add<Body>().IsKinematic = true;
        Step(2);
        // The door travels 12 units in either case: 40 steps of 0.3 at speed 15, or 15 steps of
        // 0.8 at speed 40.
        for (int i = 0; i < 600 / speed; i++)
        {
            door.Transform.Position += new Vector3(speed * 0.02f, 0, 0);
            Step();
        }
        // The distance from the door's front to the walker's near side, 3.5 at the start. A walker
        // left standing would end at -8.5; the range allows a little overlap or a short slide
        // ahead.
        float gap = walker.Transform.Position.X - 1.5f - (door.Transform.Position.X + 1);
        Assert.InRange(gap, -0.9f, 2);
        // Read as motion, 50 units in one step would be a speed of 2500, so the walker's speed
        // must stay near the door's.
        door.Transform.Position += new Vector3(50, 0, 0);       // a leap pushes nothing
        Step();
        Assert.True(walker.Velocity.X <= speed + 1);
    }

    [Fact]
    public void A_barricade_that_never_moves_hears_the_machine_that_drives_into_it()
    {
        Floor();
        var barricade = Box("barricade", new(20, 4, 0), new(2, 8, 8)).Object.Add<Ear>();
        var body = barricade.Object.Add<Body>();
        (body.FreezePosition, body.FreezeRotation) = (Axes.All, Axes.All);
        var machine = Box("machine", new(0, 4, 0), new(4, 6, 6));
        Step(150);
        // Whether resting on the floor is reported does not matter here, so that entry is removed.
        // Reading also empties the list for the check on the machine.
        Assert.Equal("", barricade.Heard().Replace("touch floor", ""));
        for (int i = 0; i < 100; i++)
        {
            // The machine has no body and is moved by its transform alone. It goes 20 units, so
            // its front passes from 2 to 22, beyond the barricade's face at 19.
            machine.Transform.Position += new Vector3(0.2f, 0, 0);
            Step();
        }
        Assert.Equal("touch machine", barricade.Heard());
        Assert.Equal(20, barricade.Transform.Position.X);
    }

    [Fact]
    public void A_body_can_be_taken_off_and_leaves_a_solid_that_stands()
    {
        Floor();
        var crate = Box("crate", new(0, 10, 0), new(2, 2, 2));
        var body = crate.Object.Add<Body>();
        var weld = Box("lamp", new(0, 12, 0), Vector3.One).Object;
        weld.Add<Body>();
        weld.Add<Weld>().To = body;
        Step(5);
        body.Destroy();
        Step(50);
        // Five steps of falling cost only about 0.06; after that the crate must hang where it lost
        // its body, though there is nothing under it.
        Assert.InRange(crate.Transform.Position.Y, 9, 10);
        Assert.Null(crate.Body);
        Assert.True(Physics.Ray(new(0, crate.Transform.Position.Y, -9), Vector3.UnitZ, 20, out var hit) && hit.Collider == crate);
        // The weld's other end is already destroyed, so taking this one away and stepping once
        // more must still go through.
        weld.Destroy();
        Step();
    }

    [Fact]
    public void What_sleeps_on_a_lift_goes_along_and_falls_when_it_is_gone()
    {
        var lift = Box("lift", new(0, 9, 0), new(10, 2, 10));
        var crate = Box("crate", new(0, 11, 0), new(2, 2, 2)).Object.Add<Body>();
        Step(150);
        Assert.True(crate.IsSleeping);
        for (int i = 0; i < 100; i++)
        {
            lift.Transform.Position -= new Vector3(0, 0.05f, 0);
            Step();
        }
        // The lift sinks by 100 * 0.05 = 5, so its upper face goes from 10 to 5 and the crate's
        // centre to 6.
        Assert.Equal(6, crate.Transform.Position.Y, 0.2f);
        lift.Transform.Position += new Vector3(0, 0.05f, 0);
        // The result is not used. The query makes the engine take in the lift's last move, so that
        // the lift is destroyed between that and the next step.
        Physics.Ray(default, Vector3.UnitY, 100, out _);
        lift.Object.Destroy();
        Step(60);
        Assert.True(crate.Transform.Position.Y < 4);
    }

    [Fact]
    public void Pushes_weigh_by_their_kind_and_count_the_same_in_slow_motion()
    {
        Physics.Gravity = default;
        var body = Box("thing", default, Vector3.One).Object.Add<Body>();
        body.Mass = 4;
        body.Push(new(1000, 0, 0));
        // With no kind given, a push is a force lasting one step: 1000 * 0.02 / 4 = 5. An impulse
        // is divided by the mass only, and a velocity is added as it is.
        Assert.Equal(5, body.Velocity.X, 1e-4f);
        body.Push(new(20, 0, 0), Push.Impulse);
        Assert.Equal(10, body.Velocity.X, 1e-4f);
        body.Push(new(5, 0, 0), Push.Velocity);
        Assert.Equal(15, body.Velocity.X, 1e-4f);
        body.Stop();
        Time.Scale = 0.4f;
        // At distance 5 of 10 half the force is left: 2000 * 0.02 / 4 = 10. The full 0.02 counts
        // in spite of the time scale, while the movement below uses 0.02 * 0.4 = 0.008.
        body.PushFrom(new(-5, 0, 0), 4000, 10);
        Assert.Equal(10, body.Velocity.X, 1e-4f);
        Step();
        Assert.Equal(10 * 0.008f, body.Transform.Position.X, 1e-4f);
        body.Spin(new(0, 10, 0), Push.Impulse);
        // A cube with side 1 and mass 4 has a moment of inertia of 4 / 6, so an impulse of 10
        // gives a spin of 15.
        Assert.Equal(10 / (4 / 6f), body.AngularVelocity.Y, 0.01f);
    }

    [Fact]
    public void Locked_axes_hold_and_a_body_switched_off_comes_back_at_rest()
    {
        var body = Box("thing", default, Vector3.One).Object.Add<Body>();
        // The lock also keeps gravity from adding speed, without which the comparisons with zero
        // at the end could not hold.
        body.FreezePosition = Axes.Y;
        body.FreezeRotation = Axes.X | Axes.Z;
        body.Push(new(10, 10, 0), Push.Velocity);
        body.Spin(new(3, 3, 3), Push.Velocity);
        Step(5);
        Assert.Equal(0, body.Transform.Position.Y);
        Assert.Equal(1, body.Transform.Position.X, 0.01f);
        Assert.Equal((0f, 0f), (body.AngularVelocity.X, body.AngularVelocity.Z));
        Assert.True(body.AngularVelocity.Y > 2);
        body.Object.Active = false;
        // A push given while the object is off must not be stored up and let loose when it
        // returns.
        body.Push(new(10, 0, 0), Push.Velocity);
        body.Object.Active = true;
        Step();
        Assert.Equal((Vector3.Zero, Vector3.Zero), (body.Velocity, body.AngularVelocity));
        body.Push(new(10, 0, 0), Push.Velocity);
        body.IsKinematic = true;
        Step();
        body.IsKinematic = false;
        Step();
        Assert.Equal(Vector3.Zero, body.Velocity);
    }

    /// <summary>With these seeds one of the barrels once came to rest nowhere at all, and the game with it.</summary>
    [Theory]
    [InlineData(24)]
    [InlineData(93)]
    public void What_cannot_rise_may_lean_on_a_wall(int seed)
    {
        var chance = new Random(seed);
        Floor();
        for (int i = 0; i < 200; i++)
        {
            // Lays the walls out in 20 columns and 10 rows, 10 units apart; i / 20 is a
            // whole-number division and gives the row.
            var place = new Vector3(i % 20 * 10 - 95, 0, i / 20 * 10 - 45);
            var wall = Box("wall", place, new(4, 8, 8)).Transform;
            wall.Yaw = chance.NextSingle() * 360;
            var barrel = new SceneObject("barrel");
            var shape = barrel.Add<CapsuleCollider>();
            (shape.Center, shape.Radius, shape.Height) = (new(0, 2, 0), 1.2f, 4);
            // Half the wall's thickness and the barrel's radius make 3.2, so barrel and wall start
            // 0.1 apart.
            barrel.Transform.Position = place + wall.Right * 3.3f;
            var body = barrel.Add<Body>();
            (body.Mass, body.Drag, body.UseGravity, body.FreezePosition, body.FreezeRotation) = (25, 4, false, Axes.Y, Axes.X | Axes.Z);
            body.Push(new Vector3(chance.NextSingle() - 0.5f, 0, chance.NextSingle() - 0.5f) * 20, Push.Velocity);
        }
        Step(12);
        // The height is compared exactly, since a locked axis may not drift at all. The check for
        // finite numbers catches a position that has become NaN or infinite.
        Assert.All(Scenes.All<Body>(), body => Assert.Equal((true, 0f), (float.IsFinite(body.Transform.Position.X), body.Transform.Position.Y)));
    }

    [Theory]
    [InlineData(80)]
    [InlineData(300)]
    public void Fast_debris_does_not_pass_through_a_thin_wall(float speed)
    {
        Box("wall", new(20, 0, 0), new(1, 20, 20));
        var body = Box("debris", default, new(0.5f)).Object.Add<Body>();
        body.UseGravity = false;
        // In one step the debris covers 1.6 or 6 units. Wall and debris together are 1.5 thick, so
        // testing only the places at the ends of a step could miss the wall.
        body.Push(new(speed, 0, 0), Push.Velocity);
        Step(60);
        Assert.True(body.Transform.Position.X < 20);
    }

    [Fact]
    public void A_welded_chain_follows_its_head_and_keeps_its_links_together()
    {
        Physics.Gravity = default;
        var head = new SceneObject("head").Add<Body>();
        head.IsKinematic = true;
        List<Body> links = [head];
        for (int i = 1; i <= 12; i++)
        {
            var o = new SceneObject("link" + i);
            o.Transform.Position = new(-2 * i, 0, 0);
            var link = o.Add<Body>();
            (link.Mass, link.Drag, link.AngularDrag, link.UseGravity, link.FreezePosition) = (10, 2, 2, false, Axes.Y);
            // links[^1] is still the link before, because the new one is added to the list only
            // afterwards.
            o.Add<Weld>().To = links[^1];
            links.Add(link);
        }
        for (int i = 0; i < 300; i++)
        {
            // Halfway the head is off for one step; the distances checked below must hold after
            // its return too.
            if (i == 150)
            {
                head.Object.Active = false;
                Step();
                head.Object.Active = true;
            }
            head.Transform.Yaw += 0.4f;
            head.Transform.Position += head.Transform.Right * 0.3f;
            Step();
            for (int n = 1; n < links.Count; n++)
                Assert.Equal(2, Vector3.Distance(links[n].Transform.Position, links[n - 1].Transform.Position), 0.3f);
        }
        Assert.True(Angle.Delta(links[^1].Transform.Yaw, head.Transform.Yaw) > 10);     // it bends
    }

    [Fact]
    public void A_step_makes_no_garbage()
    {
        Floor();
        for (int i = 0; i < 30; i++)
            Box("crate", new(i * 3, 3, 0), Vector3.One).Object.Add<Body>();
        var zone = Box("zone", default, new(10, 10, 10), isTrigger: true);
        zone.Object.Add<Body>().IsKinematic = true;
        zone.Object.Add<Ear>();
        List<Collider> found = [];
        void Run(int steps)
        {
            for (int i = 0; i < steps; i++)
            {
                zone.Transform.Position = new(i % 50, 0, 0);
                Physics.OverlapSphere(new(i % 50, 0, 0), 8, Layers.All, found);
                Physics.Ray(new(0, 1, 0), Vector3.UnitX, 50, out _);
                Step();
            }
        }
        // An unmeasured first run, so that lists reach their size and code is compiled before
        // counting starts. Both runs sweep the zone over the same 50 places four times.
        Run(200);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Run(200);
        // The mean per step in bytes, counted for this thread only. It is not held to zero, as the
        // Ear itself makes a string for each enter and exit.
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - before) / 200, 0, 300);
    }
}
