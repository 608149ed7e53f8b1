/*
 * Shows a weapon in use: sets up the firing range, places targets, works mouse and keys, and saves
 * the view a few frames after the press. PointAt and Tap change the input and run frames so that
 * the game notices; Skip runs frames without drawing. For a strip, SaveStrip takes turns between a
 * picture and Skip. The pressed and held keys stay down to the end, so a strip shows the action
 * going on.
 */
namespace Drossen.Workbench;

/// <summary>Pictures of a weapon at work.</summary>
internal static class RangeCommand
{
    private const float FRAME = 1 / 60f;
    private const int ACROSS = 4;

    [Command("range", "WEAPON FILE.png [distance=14] [enemies=3] [kind=] [frames=2] [strip=1] [step=2] [ability=] [gadget=] [hold=KEY,KEY] [press=KEY] [aim=1] [size=1280x720]   (strip: so many pictures from close by, every so many frames)")]
    internal static int Picture(Arguments arguments)
    {
        Studio.Open(arguments.Text("size"));
        DataFolder.Use(Path.Combine(Path.GetTempPath(), "drossen-range"));
        var player = FiringRange.Open(arguments[0], arguments.Text("ability"), arguments.Text("gadget"));
        bool isMelee = player.MeleeWeapon != null;
        float distance = arguments.Number("distance", isMelee ? 5 : 14);
        for (int i = 0; i < (int)arguments.Number("enemies", 3); i++)
        {
            // Targets fan out from the middle: numbers 0, 1, 2 and 3 stand at 0, 5, -5 and 10
            // across, each 1 farther away than the one before.
            var place = FiringRange.Stand + new Vector3((i + 1) / 2 * (i % 2 * 2 - 1) * 5, 0, distance + i);
            if (arguments.Text("kind") is { } kind)
                FiringRange.AddEnemy(kind, place);
            else
                FiringRange.AddDummy(place);
        }
        Studio.Play(1);
        PointAt(FiringRange.Stand + new Vector3(0, 0, distance));
        // A tap switches aiming on and it stays on, so the button is not held. Melee weapons skip
        // this.
        if (!isMelee && arguments.Number("aim", 1) == 1)
            Tap(Key.MouseRight);
        foreach (string held in (arguments.Text("hold") ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries))
            Input.Set(Enum.Parse<Key>(held), 1);
        Studio.Play(0.5f);
        Input.Set(Enum.Parse<Key>(arguments.Text("press") ?? "MouseLeft"), 1);
        Skip((int)arguments.Number("frames", isMelee ? 1 : 2));
        int count = (int)arguments.Number("strip", 1);
        if (count == 1)
            Studio.Save(arguments[1]);
        else
            SaveStrip(arguments[1], count, (int)arguments.Number("step", 2));
        return 0;
    }

    private static void Skip(int frames)
    {
        Drawing.IsPaused = true;
        for (; frames > 0; frames--)
            Loop.Frame(FRAME);
        Drawing.IsPaused = false;
    }

    private static void SaveStrip(string file, int count, int step)
    {
        // A cell is a quarter of the screen's width and half its height: at 1280x720, 320x360
        // pixels cut from x 480 and y 90, centred across but above the middle. Rows round up, so 5
        // pictures take 2 rows and three cells stay black.
        int width = Display.Width / ACROSS, height = Display.Height / 2, rows = (count + ACROSS - 1) / ACROSS;
        var strip = new byte[width * ACROSS * height * rows * 3];
        // Skipping comes after each picture, so the first shows the moment Picture had reached.
        for (int i = 0; i < count; i++, Skip(step))
        {
            var picture = Studio.Picture();
            for (int y = 0; y < height; y++)
                Array.Copy(picture, ((y + height / 4) * Display.Width + (Display.Width - width) / 2) * 3, strip, ((i / ACROSS * height + y) * width * ACROSS + i % ACROSS * width) * 3, width * 3);
        }
        Png.Save(file, width * ACROSS, height * rows, strip);
    }

    internal static void PointAt(Vector3 place)
    {
        var pixel = Camera.Main!.ToScreen(place);
        Input.MoveMouse(new(pixel.X, pixel.Y));
        Loop.Frame(FRAME);
    }

    /// <summary>
    /// One frame down and one frame up, so that the game sees both the press and the release.
    /// </summary>
    internal static void Tap(Key key)
    {
        Input.Set(key, 1);
        Loop.Frame(FRAME);
        Input.Set(key, 0);
        Loop.Frame(FRAME);
    }
}
