/*
 * Checks what cameras and renderers report: points turned into pixels and back, the choice of the
 * main camera, the messages on entering and leaving the view, lists of materials, and baked light
 * in a frame that is read back. Scenes, window and output are shared by the whole process, so the
 * constructor resets the loop before each test, Dispose closes the window and resets it again, and
 * the collection keeps these tests from running beside others of its name. The tests build their
 * own objects, get cameras from LookDown and step Loop.Frame where something has to happen over
 * time.
 */
namespace Drossen.Tests.Engine;

/// <summary>What the game learns from its cameras, and one drawn frame.</summary>
[Collection("one game at a time")]
public class RenderingTests : IDisposable
{
    public RenderingTests() => Loop.Reset();

    public void Dispose()
    {
        Window.Close();
        Loop.Reset();
    }

    private static Camera LookDown(Vector3 from, float pitch = 90)
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.Transform.Position = from;
        camera.Transform.Angles = new(pitch, 0, 0);
        return camera;
    }

    [Fact]
    public void A_camera_turns_points_into_pixels_and_back()
    {
        var camera = LookDown(new(10, 40, -5), 72);
        camera.Transform.Yaw = 0;
        // A point 7 units straight ahead must land in the middle of the display with 7 as its Z:
        // the third number is the depth along the view.
        var middle = camera.ToScreen(camera.Transform.Position + camera.Transform.Forward * 7);
        Assert.Equal(new Vector3(Display.Width / 2f, Display.Height / 2f, 7), middle, (a, b) => Vector3.Distance(a, b) < 0.01f);

        Vector3 floor = new(10, 0, 8), right = camera.ToScreen(floor + Vector3.UnitX), up = camera.ToScreen(floor + Vector3.UnitZ), here = camera.ToScreen(floor);
        Assert.True(right.X > here.X && up.Y > here.Y, "+x lies to the right, +z up the screen");
        // The depth that ToScreen gave goes back in, since a pixel alone stands for a whole ray of
        // points.
        Assert.True(Vector3.Distance(floor, camera.ToWorld(new(here.X, here.Y), here.Z)) < 0.001f);
        var ray = camera.Ray(new(here.X, here.Y));
        // The floor is at y = 0, which the ray meets at t = -From.Y / Direction.Y: from a height
        // of 40 with a slope of -0.8 that is t = 50.
        Assert.True(Vector3.Distance(floor, ray.At(-ray.From.Y / ray.Direction.Y)) < 0.001f);
    }

    [Fact]
    public void The_last_camera_of_the_screen_is_the_main_one()
    {
        Assert.Null(Camera.Main);
        var game = LookDown(default);
        var map = LookDown(default);
        (map.Order, LookDown(default).Target) = (-1, new(8, 8));
        // The third camera was made last but draws into a target of its own, so it does not count;
        // the order of -1 puts map behind game.
        Assert.Same(game, Camera.Main);
        map.Order = 1;
        Assert.Same(map, Camera.Main);
        map.Object.Active = false;
        Assert.Same(game, Camera.Main);
    }

    /// <summary>
    /// Writes down each message in the order of arrival, so that a missing, doubled or misplaced
    /// one changes the text.
    /// </summary>
    private sealed class Watcher : Component
    {
        internal string _seen = "";

        protected override void OnStart() => _seen += "start ";
        protected override void OnVisible() => _seen += "visible ";
        protected override void OnInvisible() => _seen += "invisible ";
    }

    [Fact]
    public void What_comes_into_view_is_told_and_told_anew_when_it_is_used_again()
    {
        LookDown(new(0, 40, 0));
        var o = new SceneObject("Enemy");
        o.Add<Renderer>().Mesh = Marks.Quad;
        var watcher = o.Add<Watcher>();
        // Runs two frames, so a message repeated in the second would show, then empties the
        // record: each call sees only what came since the last one.
        void Expect(string seen)
        {
            Loop.Frame(0.02f);
            Loop.Frame(0.02f);
            Assert.Equal(seen, watcher._seen);
            watcher._seen = "";
        }

        Expect("start visible ");
        o.Transform.Position = new(200, 0, 0);
        Expect("invisible ");
        o.Transform.Position = default;
        Expect("visible ");
        // Switching off says nothing, but switching on tells "visible" anew, and without a second
        // "start".
        o.Active = false;
        Expect("");
        o.Active = true;
        Expect("visible ");
        // The object stays where it is; its layer alone takes it out of this camera's view.
        o.Layer = Layers.Interface;
        Expect("invisible ");
    }

    [Fact]
    public void Materials_are_shared_but_their_list_is_not()
    {
        Material dark = new(), bright = new();
        var renderer = new SceneObject("Lamp").Add<Renderer>();
        renderer.Materials = [dark, dark];
        // Two separate reads: were they one array, the write to changed[1] would show up in
        // before[1] too.
        var before = renderer.Materials;
        var changed = renderer.Materials;
        changed[1] = bright;
        renderer.Materials = changed;
        Assert.Same(bright, renderer.Materials[1]);
        Assert.Same(dark, before[1]);
        Assert.Same(dark, renderer.Material);
    }

    /// <summary>Two rooms with a wall between them, a lamp in the right one.</summary>
    [Fact]
    public void A_lamp_lights_its_own_room_and_not_the_next_one()
    {
        // Without a window there is nothing to draw with, and the test ends here as passed.
        if (!Window.OpenUnseen())
            return;
        var cells = new CellMap(13, 7);
        // Counts row by row: i = 19 is column 6 of row 1, a piece of the wall between the rooms.
        for (int i = 0; i < 13 * 7; i++)
            cells[i % 13, i / 13] = new(i % 13 is 0 or 6 or 12 || i / 13 is 0 or 6 ? CellKind.Wall : CellKind.Floor);
        Templates.Build(() => new SceneObject("Rooms").Add<LevelShape>().Cells = cells);
        // The rooms are found as the last root, so this has to come before the lamp is made.
        Scenes.Roots[^1].Activate();
        var lamp = new SceneObject("Lamp").Add<Light>();
        lamp.Transform.Position = new(13, 5, 0);
        (lamp.Baked, lamp.Intensity) = (true, 2);
        LookDown(new(0, 50, 0));

        Drawing.Output = new(96, 54, Pixel.Color);
        // Waits for the baked light, so that the frame below is drawn with it.
        LightPlan.Update(wait: true);
        Loop.Frame(0.02f);
        var pixels = Drawing.Output.Read();
        Drawing.Output = Target.Window;
        // Four values a pixel, of which the first three are summed: (62, 27) starts at (62 + 27 *
        // 96) * 4 = 10616.
        int Brightness(int x, int y) => pixels[(x + y * 96) * 4] + pixels[(x + y * 96) * 4 + 1] + pixels[(x + y * 96) * 4 + 2];
        int lit = 0, dark = 0;
        // Nine pixels on a diagonal in each room, 14 columns to either side of the middle column
        // 48.
        for (int i = -4; i <= 4; i++)
            (lit, dark) = (lit + Brightness(62 + i, 27 + i), dark + Brightness(34 + i, 27 + i));
        Assert.True(Gpu.IsReady, "no pass has failed");
        // The dark room must be above 0, or a picture that is black there would pass.
        Assert.True(dark > 0 && lit > dark * 2, $"{lit} in the lamp's room, {dark} in the other");
    }
}
