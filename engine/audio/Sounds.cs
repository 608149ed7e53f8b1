using System.Collections.Concurrent;

namespace Engine;

/// <summary>Every sound of the game by path: recipes from content/, rendered in the background in the order they stand in, or at once when asked for.</summary>
internal static class Sounds
{
    /// <summary>Longer ones, and all music, are rendered when they are asked for and let go when nothing holds them.</summary>
    private const float LONG = 20;
    private const string MUSIC = "Audio/Music/";
    /// <summary>The first screens are being made at the same time, and need the processor more.</summary>
    internal static readonly int WORKERS = Math.Max(1, Environment.ProcessorCount / 4);

    private static readonly Dictionary<string, Sound> _short = [];
    private static readonly Dictionary<string, WeakReference<Sound>> _long = [];

    internal static readonly SoundBook Book = ReadBook();

    private static SoundBook ReadBook()
    {
        var book = new SoundBook();
        string content = Path.Combine(Resources.Root, "content");
        book.ReadFolder(Path.Combine(content, "sounds"), "Audio/Sfx/");
        book.ReadFolder(Path.Combine(content, "music"), MUSIC);
        foreach (var recipe in book.Sounds)
            if (recipe.Length <= LONG && !recipe.Name.StartsWith(MUSIC))
                _short[recipe.Name] = Make(recipe);
        return book;
    }

    internal static Sound Make(SoundRecipe recipe)
    {
        var sound = Make(recipe, 0);
        if (recipe.Takes > 1)
            sound.SetTakes([.. Enumerable.Range(1, recipe.Takes - 1).Select(take => Make(recipe, take))]);
        return sound;
    }

    private static Sound Make(SoundRecipe recipe, int take) =>
        new(Synth.Frames(recipe), recipe.Rate, recipe.IsStereo ? 2 : 1, recipe.Loops, () => Synth.Render(recipe, Book, take)) { UsualVolume = recipe.UsualVolume, IsDry = recipe.IsDry || recipe.Reverb != null, Strays = !recipe.IsDry && !recipe.IsTuned };

    internal static Sound? Find(string path)
    {
        if (_short.TryGetValue(path, out var sound) || _long.TryGetValue(path, out var kept) && kept.TryGetTarget(out sound))
            return sound;
        if (Book.Find(path) is not { } recipe)
            return null;
        _long[path] = new(sound = Make(recipe));
        return sound;
    }

    /// <summary>All but those; one after the other, and by `workers` at once.</summary>
    internal static Task RenderAll(int workers)
    {
        var sounds = new ConcurrentQueue<Sound>(_short.Values);
        return Task.WhenAll(Enumerable.Range(0, workers).Select(_ => Task.Run(() =>
        {
            while (sounds.TryDequeue(out var sound))
                sound.Render();
        })));
    }
}
