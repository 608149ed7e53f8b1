namespace Drossen.Workbench;

internal static class RangeCommand
{
    private const float FRAME = 1 / 60f;

    /// The moment after a shot, or in the middle of a swing, as the player sees it.
    [Command("range", "WEAPON FILE.png [distance=14] [enemies=3] [frames=2] [size=1280x720]")]
    internal static int Picture(Arguments arguments)
    {
        Studio.Open(arguments.Text("size"));
        var player = Range.Open(arguments[0]);
        float distance = arguments.Number("distance", 14);
        for (int i = 0; i < (int)arguments.Number("enemies", 3); i++)
            Range.AddDummy(Range.Stand + new Vector3((i + 1) / 2 * (i % 2 * 2 - 1) * 5, 0, distance + i));
        Studio.Play(1);
        bool isMelee = player.meleeWeapon != null;
        PointAt(Range.Stand + new Vector3(0, 0, distance));
        if (!isMelee)
        {
            Tap(Key.MouseRight);
            Studio.Play(0.5f);
        }
        Input.Set(Key.MouseLeft, 1);
        for (int i = (int)arguments.Number("frames", isMelee ? 18 : 2); i > 0; i--)
            Loop.Frame(FRAME);
        Studio.Save(arguments[1]);
        return 0;
    }

    internal static void PointAt(Vector3 place)
    {
        var pixel = Camera.Main!.ToScreen(place);
        Input.MoveMouse(new(pixel.X, pixel.Y));
        Loop.Frame(FRAME);
    }

    internal static void Tap(Key key)
    {
        Input.Set(key, 1);
        Loop.Frame(FRAME);
        Input.Set(key, 0);
        Loop.Frame(FRAME);
    }
}
