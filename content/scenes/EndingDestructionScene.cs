/*
 * Builds the film in which a camera looks straight down on the land that FarPlace makes. Build
 * creates the EndingDestruction component and fills its fields with sounds, camera, readouts and
 * the list of camera points, while the playing itself is left to that component. FarPlace.Add has
 * to come before the points, because three of them carry a method of the hill or the place as what
 * happens when they are seen.
 */
namespace Drossen.Content;

/// <summary>The place at night, and the instruments of somebody who watches it from above.</summary>
internal static class EndingDestructionScene
{
    private const float START_HEIGHT = 307;

    [Scene("EndingDestruction")]
    private static void Build()
    {
        var film = new SceneObject("EndingDestruction").Add<EndingDestruction>();
        film._backgroundAudiosource = film.Object.AddChild("Background").Add<AudioSource>();
        film._audioSource = film.Object.AddChild("Sounds").Add<AudioSource>();
        (film._hill, var place) = FarPlace.Add();
        AddCamera(film);
        AddReadouts(film);

        // The first point has no reach time, and all reach and stay times together make 41.4. Only
        // the last follows FarPlace.Hill, here to (142, 46); the others are plain numbers near the
        // halls, the barge and the reactor, and must be changed by hand if those move.
        film._cameraPoints =
        [
            Point(6, 0, reach: 0, stay: 6),                                                                 // all of it
            Point(-122, -36, reach: 6, stay: 3, steps: 3, before: 0.8f, seen: place.LeaveHalls),            // where everybody began
            Point(-80, -138, reach: 5, stay: 2.5f, steps: 1, before: 0.8f),                                 // somebody is still on his way, and not alone
            Point(62, -50, reach: 5, stay: 2.5f, seen: place.LeaveWay),                                     // the power that was asked for
            Point(FarPlace.Hill.X - 8, FarPlace.Hill.Z + 12, reach: 7, stay: 4.4f, steps: 3, before: 1.4f, seen: film._hill.Wake),
        ];
    }

    /// <summary>
    /// Steps, before and seen may be left out, which gives a point without zoom steps, wait or
    /// action. The height stays 0, since a point only names a spot on the ground.
    /// </summary>
    private static EndingDestructionCameraPoint Point(float x, float z, float reach, float stay, int steps = 0, float before = 0, Action? seen = null)
    {
        var o = new SceneObject("Point");
        o.Transform.Position = new(x, 0, z);
        var point = o.Add<EndingDestructionCameraPoint>();
        (point._reachDuration, point._stayDuration, point._zoomSteps, point._waitBeforeZoom, point._seen) = (reach, stay, steps, before, seen);
        return point;
    }

    private static void AddCamera(EndingDestruction film)
    {
        film._cameraObject = new SceneObject("Camera");
        (film._cameraObject.Transform.Position, film._cameraObject.Transform.Angles) = (new(0, START_HEIGHT, 0), new(90, 0, 0));
        Audio.Listener = film._cameraObject;
        // From a height of 307, an angle of 54 degrees spans about 2 * 307 * tan 27 = 313 units of
        // ground.
        film._cameraObject.Add<Camera>().FieldOfView = 54;
        var effects = Services.AddPictureEffects(film._cameraObject);
        effects.DepthOfField.Enabled = effects.Outline.Enabled = false;
        effects.OldTape.Enabled = true;
        film._digitalNoise = effects.DigitalNoise;
    }

    private static void AddReadouts(EndingDestruction film)
    {
        var canvas = new SceneObject("Readouts");
        canvas.Add<Canvas>();
        // Starts with an alpha of 0, so it is there but can't be seen until the film changes its
        // colour.
        film._flash = Terminal.Cover(canvas, Color.Parse("#F4FFF8") with { A = 0 });
        film._afterglow = Color.Parse("#1E4A66");
        Terminal.Glass(canvas);
        AddFrame(canvas);
        // Offsets point inward from the corner, so x is negative on the right and y at the top.
        // Latitude stands 22 above longitude in the same corner. The texts are empty until the
        // film writes them.
        film._recordingTimeText = Line("Recording", Corner.TopLeft, 44, -40);
        film._altitudeText = Line("Altitude", Corner.BottomLeft, 44, 40);
        film._latitudeText = Line("Latitude", Corner.BottomRight, -44, 62);
        film._longitudeText = Line("Longitude", Corner.BottomRight, -44, 40);
        film._dataRight = Line("Data", Corner.TopRight, -44, -40);
        film._malfunctionColor = Hue.Alarm;
        film._blackScreen = Terminal.Cover(canvas, Color.Bytes(17, 17, 17));

        Label Line(string name, Vector2 corner, float x, float y)
        {
            var line = Terminal.Text(canvas, name, "", corner, x, y, Hue.Paper);
            line.Shadow = Hue.Night;
            return line;
        }
    }

    /// <summary>Four corners round the middle, and a cross.</summary>
    private static void AddFrame(SceneObject canvas)
    {
        const float Width = 150, Height = 100, Arm = 22;
        var middle = Terminal.Place(canvas, "Frame", Corner.Center, 0, 0).Object;
        foreach (var (x, y) in new[] { (-1, -1), (-1, 1), (1, -1), (1, 1) })
        {
            // The two bars meet in the corner: for (1, 1) the flat one is centred at 139 and runs
            // from 128 to 150, and the upright one is centred at 89 and runs from 78 to 100.
            Bar((Width - Arm / 2) * x, Height * y, Arm, 1);
            Bar(Width * x, (Height - Arm / 2) * y, 1, Arm);
        }
        Bar(0, 0, 15, 1);
        Bar(0, 0, 1, 15);

        void Bar(float x, float y, float width, float height) =>
            Terminal.Add<Image>(middle, "Bar", Corner.Center, x, y, width, height).Color = Hue.Paper with { A = 0.7f };
    }
}
