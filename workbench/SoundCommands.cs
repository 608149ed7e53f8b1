namespace Drossen.Workbench;

/// Looks at sounds, and checks all of them.
internal static class SoundCommands
{
    [Command("sound", "NAME FILE.png   (the name may hold *)")]
    internal static int Draw(Arguments arguments)
    {
        string[] parts = arguments[0].Split('*');
        var chosen = Sounds.Book.All.Where(recipe => Matches(recipe.Name, parts)).ToArray();
        if (chosen.Length == 0)
            throw new ArgumentException($"There is no sound {arguments[0]}.");
        var picture = new SoundPicture(chosen.Length);
        Console.WriteLine(SoundFigures.HEAD);
        for (int i = 0; i < chosen.Length; i++)
        {
            float[][] channels = Synth.Render(chosen[i], Sounds.Book.Find);
            picture.Draw(i, channels[0].Select(x => x * chosen[i].UsualVolume).ToArray(), chosen[i].Rate);
            Console.WriteLine(new SoundFigures(chosen[i], channels));
        }
        picture.Save(arguments[1]);
        return 0;
    }

    private static bool Matches(string name, string[] parts)
    {
        int at = 0;
        foreach (string part in parts)
        {
            at = name.IndexOf(part, at, StringComparison.Ordinal);
            if (at < 0)
                return false;
            at += part.Length;
        }
        return parts.Length > 1 || name.EndsWith(parts[0]);
    }
}
