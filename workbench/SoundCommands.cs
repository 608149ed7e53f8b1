/*
 * Two commands on the recipes in Sounds.Book. Draw renders those whose name fits a pattern, puts
 * them into one SoundPicture and prints their SoundFigures. Check renders all sounds, lists each
 * fault that SoundFigures finds and a table by family, and returns 1 if there was a fault.
 */
using System.Diagnostics;

namespace Drossen.Workbench;

/// <summary>Looks at sounds, and checks all of them.</summary>
internal static class SoundCommands
{
    [Command("sound", "NAME FILE.png   (the name may hold *)")]
    internal static int Draw(Arguments arguments)
    {
        string file = arguments[1];
        string[] parts = arguments[0].Split('*');
        var chosen = Sounds.Book.All.Where(recipe => Matches(recipe.Name, parts)).ToArray();
        if (chosen.Length == 0)
            throw new ArgumentException($"There is no sound {arguments[0]}.");
        var picture = new SoundPicture(chosen.Length);
        Console.WriteLine(SoundFigures.HEAD);
        for (int i = 0; i < chosen.Length; i++)
        {
            float[][] channels = Synth.Render(chosen[i], Sounds.Book);
            // Only the first channel is drawn, at the usual volume. SoundFigures gets the channels
            // as rendered, because it applies the volume itself.
            picture.Draw(i, channels[0].Select(x => x * chosen[i].UsualVolume).ToArray(), chosen[i].Rate);
            Console.WriteLine(new SoundFigures(chosen[i], channels));
        }
        picture.Save(file);
        return 0;
    }

    /// <summary>
    /// With a * the parts must occur in this order, anywhere in the name: Door*Open fits
    /// Sfx/OldDoorOpen2. Without one the name must end with the text: Door fits Sfx/Door, but not
    /// Sfx/Door2.
    /// </summary>
    private static bool Matches(string name, string[] parts)
    {
        int at = 0;
        foreach (string part in parts)
        {
            at = name.IndexOf(part, at, StringComparison.Ordinal);
            if (at < 0)
                return false;
            // Goes on behind the part found, so two parts can't share letters: ab*ba doesn't fit
            // aba.
            at += part.Length;
        }
        return parts.Length > 1 || name.EndsWith(parts[0]);
    }

    [Command("sounds", "  (renders all of them and finds faults)")]
    internal static int Check(Arguments arguments)
    {
        var recipes = Sounds.Book.Sounds.ToArray();
        var watch = Stopwatch.StartNew();
        Sounds.RenderAll(Environment.ProcessorCount).Wait();
        Console.WriteLine($"All effects rendered in {watch.ElapsedMilliseconds} ms.");
        var figures = new SoundFigures[recipes.Length];
        // Each turn writes only its own place, so no lock is needed and the order of the recipes
        // is kept.
        Parallel.For(0, recipes.Length, i => figures[i] = new(recipes[i], Synth.Render(recipes[i], Sounds.Book)));
        int faults = 0;
        foreach (var sound in figures)
            if (sound.Fault is { } fault)
            {
                faults++;
                Console.WriteLine($"{sound}   {fault}");
            }
        Console.WriteLine("family                  sounds  seconds  loudest  median  softest");
        foreach (var family in figures.GroupBy(sound => sound.Family).OrderBy(family => family.Key))
        {
            // Sorted upwards, so the last is the loudest and the first the softest. Of an even
            // number the upper middle one counts as median: the third of four.
            float[] loud = [.. family.Select(sound => sound.Loud).Order()];
            Console.WriteLine($"{family.Key,-24} {loud.Length,5} {family.Sum(sound => sound.Seconds),8:0} {loud[^1],8:0.0} {loud[loud.Length / 2],7:0.0} {loud[0],8:0.0}");
        }
        Console.WriteLine($"{recipes.Length} sounds, {figures.Sum(sound => sound.Seconds):0} s; {faults} faults.");
        return faults == 0 ? 0 : 1;
    }
}
