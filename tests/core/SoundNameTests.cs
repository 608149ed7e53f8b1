/*
 * Checks that sound names found in the sources have a recipe in the book, and that the recipes are
 * read without a word in the log.
 */
using System.Text.RegularExpressions;

namespace Drossen.Tests;

public partial class SoundNameTests
{
    /// <summary>Names of sounds in code: by their folder, or as what is played.</summary>
    [GeneratedRegex("""
        "(?<name>(Abilities|Enemies|Environment|Gadgets|Misc|Player|UI|Weapons)/[a-z][^"{]*)|\b(Play|PlayOneShot|GetFromPool)\([^"\n]*"(?<name>[a-zA-Z][^"{/]*)["{]
        """)]
    private static partial Regex Names();

    /// <summary>A name may go on with a number.</summary>
    [Fact]
    public void Every_sound_that_the_game_names_has_a_recipe()
    {
        string[] known = [.. Sounds.Book.Sounds.Select(sound => sound.Name)];
        var files = new[] { "game", "content" }.SelectMany(folder => Directory.GetFiles(Path.Combine(Resources.Root, folder), "*.cs", SearchOption.AllDirectories));
        var named = files.SelectMany(file => Names().Matches(File.ReadAllText(file))).Select(match => match.Groups["name"].Value).ToHashSet();
        Assert.NotEmpty(named);
        // Comparing by the beginning serves names that the pattern cuts off at a brace:
        // Misc/step{n} is found as Misc/step, and Audio/Sfx/Misc/step3 would do for it.
        Assert.DoesNotContain(named, name => !known.Any(sound => sound.StartsWith("Audio/Sfx/" + name)));
    }

    [Fact]
    public void All_recipes_are_sound()
    {
        List<string> said = [];
        void Hear(LogLevel level, string line) => said.Add(line);
        Log.Written += Hear;
        // A new book, so that the reading happens while Hear listens; one that was read earlier
        // would have nothing more to say.
        var book = new SoundBook();
        book.ReadFolder(Path.Combine(Resources.Root, "content", "sounds"), "Audio/Sfx/");
        book.ReadFolder(Path.Combine(Resources.Root, "content", "music"), "Audio/Music/");
        Log.Written -= Hear;
        Assert.Empty(said);
    }
}
