/*
 * Draws a level's scenery at four times the wanted size, shrinks it to dots, reduces their colours
 * to a small palette and writes both as text. Write leads through all of it: Show builds the
 * scene, Shrink averages blocks of the picture, Pick chooses the inks, and Nearest gives each dot
 * its letter. The palette comes first in the file, one ink a line, and then the rows of the
 * picture.
 */
using Drossen.Content;

namespace Drossen.Workbench;

internal static class InkCommand
{
    /// <summary>`#`, `.`, `=` and the blank mean something else in these texts.</summary>
    private const string LETTERS = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789+-*/";

    /// <summary>The view of a level, as its level.txt gives it, becomes a picture that is written as text.</summary>
    [Command("ink", "LEVEL UI/DailyChallengeRooms/PICTURE [width=160]")]
    internal static int Write(Arguments arguments)
    {
        // A width of 160 gives 90 rows, drawn at 640x360, so that each dot has 4 by 4 pixels to
        // average.
        int width = (int)arguments.Number("width", 160), height = width * 9 / 16;
        Studio.Open($"{width * 4}x{height * 4}");
        LevelStage.Prepare(arguments[0]);
        GameData.PixelationAmount.Try(0);
        Scenes.Register("Ink", () => Show(arguments[0]));
        Scenes.Load("Ink");
        Studio.Play(1);
        var dots = Shrink(Studio.Picture(), width, height);
        // One ink for each letter at most, 66 in all, since an ink's index is also its letter's.
        var inks = Pick([.. dots], LETTERS.Length);
        var lines = inks.Select((ink, i) => $"{LETTERS[i]} = #{ink.R:X2}{ink.G:X2}{ink.B:X2}").ToList();
        for (int y = 0; y < height; y++)
            lines.Add(string.Concat(Enumerable.Range(0, width).Select(x => LETTERS[Nearest(inks, dots[y * width + x])])));
        File.WriteAllLines(Path.Combine(Resources.Root, "content", "pictures", arguments[1] + ".txt"), lines);
        return 0;
    }

    /// <summary>
    /// Works only for a level that exists and has Scenery; otherwise the scene fails to build.
    /// </summary>
    private static void Show(string level)
    {
        var o = new SceneObject("Ink");
        o.Add<Canvas>();
        var view = Levels.Find(level)!.Scenery!.Value;
        var picture = Terminal.Add<SceneView>(o, "Scenery", Corner.Center, 0, 0);
        picture.Stretch = Vector2.One;
        Scenery.AddRoom($"Levels/{level}/{view.Room}");
        Scenery.Look(picture, view.From, view.At, 50);
    }

    private static (byte R, byte G, byte B)[] Shrink(byte[] picture, int width, int height)
    {
        var dots = new (byte, byte, byte)[width * height];
        for (int i = 0; i < dots.Length; i++)
            dots[i] = (Mean(i, 0), Mean(i, 1), Mean(i, 2));
        return dots;

        // The mean of one colour over a dot's 16 pixels, with n counting through them row by row.
        // At width 160, dot 161 is row 1, column 1, and reads rows 4 to 7 and columns 4 to 7 of
        // the picture.
        byte Mean(int i, int colour) => (byte)Enumerable.Range(0, 16).Average(n => picture[((i / width * 4 + n / 4) * width * 4 + i % width * 4 + n % 4) * 3 + colour]);
    }

    /// <summary>Halves the most colourful heap until there are enough.</summary>
    private static (byte R, byte G, byte B)[] Pick((byte R, byte G, byte B)[] dots, int count)
    {
        // A heap's rank is its widest colour spread times the root of its size: 400 dots with a
        // spread of 100 score 2000 and go before 100 dots with a spread of 150, at 1500. If the
        // first in rank is a single dot, the search ends with fewer inks.
        List<(byte R, byte G, byte B)[]> heaps = [dots];
        while (heaps.Count < count && heaps.MaxBy(heap => Axes.Max(axis => Spread(heap, axis)) * MathF.Sqrt(heap.Length)) is { Length: > 1 } widest)
        {
            heaps.Remove(widest);
            // Sorted along its widest colour and cut by number, not by value: five dots become two
            // and three. No half is empty, which Spread and Average rely on.
            var sorted = widest.OrderBy(Axes.MaxBy(axis => Spread(widest, axis))!).ToArray();
            heaps.Add(sorted[..(sorted.Length / 2)]);
            heaps.Add(sorted[(sorted.Length / 2)..]);
        }
        return [.. heaps.Select(heap => ((byte)heap.Average(dot => dot.R), (byte)heap.Average(dot => dot.G), (byte)heap.Average(dot => dot.B)))];
    }

    private static readonly Func<(byte R, byte G, byte B), int>[] Axes = [dot => dot.R, dot => dot.G, dot => dot.B];

    private static int Spread((byte R, byte G, byte B)[] heap, Func<(byte R, byte G, byte B), int> axis) => heap.Max(axis) - heap.Min(axis);

    /// <summary>
    /// The smallest squared distance in red, green and blue; of equals, the first ink wins.
    /// </summary>
    private static int Nearest((byte R, byte G, byte B)[] inks, (byte R, byte G, byte B) dot) =>
        Enumerable.Range(0, inks.Length).MinBy(i => Math.Pow(inks[i].R - dot.R, 2) + Math.Pow(inks[i].G - dot.G, 2) + Math.Pow(inks[i].B - dot.B, 2));
}
