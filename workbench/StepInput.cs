namespace Drossen.Workbench;

/// <summary>Keys and pointer for the steps of `play` and `live`. The robot has `Hands`.</summary>
internal static class StepInput
{
    internal const float TAP = 0.05f;
    /// <summary>The share of the distance to its target that the pointer moves in each frame; and how near it must be for a shot, in pixels.</summary>
    private const float PULL = 0.15f, SURE = 90;

    private static Vector2 _pointer;

    internal static Key Named(string name) => Enum.TryParse<Key>(name, out var key) ? key : throw new ArgumentException($"There is no key {name}.");

    internal static void Hold(string name, float seconds)
    {
        var key = Named(name);
        Input.Set(key, 1);
        Input.Type(new(key));
        Studio.Play(seconds);
        Input.Set(key, 0);
        Studio.Play(TAP);
    }

    /// <param name="keys">A letter each; + is Shift, _ the blank.</param>
    internal static void With(string keys, Action act)
    {
        Key[] held = [.. keys.Where(sign => sign != '-').Select(sign => sign switch { '+' => Key.LeftShift, '_' => Key.Space, _ => Named(sign.ToString()) })];
        foreach (var key in held)
            Input.Set(key, 1);
        act();
        foreach (var key in held)
            Input.Set(key, 0);
    }

    /// <summary>From the upper left corner, as pictures are read.</summary>
    internal static void Point(float x, float y) => Move(new(x, Display.Height - y));

    private static void Move(Vector2 pixel) => Input.MoveMouse(_pointer = pixel);

    internal static void Click(float x, float y)
    {
        Point(x, y);
        Studio.Play(0.1f);
        Hold(nameof(Key.MouseLeft), TAP);
    }

    /// <summary>Follows the nearest enemy with the pointer, about as fast as a person does.</summary>
    internal static void Hunt(float seconds, string? keys, bool shoots)
    {
        With(keys ?? "", () =>
        {
            for (; seconds > 0; seconds -= 1 / 60f)
            {
                bool isSure = false;
                if (FindTarget() is { } target)
                {
                    Move(Vector2.Lerp(_pointer, target, PULL));
                    isSure = Vector2.Distance(_pointer, target) < SURE;
                }
                Input.Set(Key.MouseLeft, shoots && isSure ? 1 : 0);
                Studio.Frame();
            }
            Input.Set(Key.MouseLeft, 0);
        });
        Studio.Play(TAP);
    }

    /// <summary>The pixel of the nearest enemy in the picture whom no wall hides.</summary>
    private static Vector2? FindTarget()
    {
        if (PlayerMain.Current is not { } player)
            return null;
        var (eye, nearest, pixel) = (player.Transform.Position + new Vector3(0, 3, 0), float.MaxValue, default(Vector2?));
        foreach (var enemy in Scenes.All<AbstractEnemy>())
        {
            var way = enemy.Transform.Position - player.Transform.Position;
            var place = Camera.Main!.ToScreen(enemy.Transform.Position);
            if (enemy.Life > 0 && enemy.Object.IsActive && way.Length() < nearest && place.X >= 0 && place.Y >= 0 && place.X <= Display.Width && place.Y <= Display.Height
                && !Physics.Ray(eye, way, way.Length(), Layers.Mask("Environment"), out _))
                (nearest, pixel) = (way.Length(), new(place.X, place.Y));
        }
        return pixel;
    }
}
