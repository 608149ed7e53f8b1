/*
 * Checks the text files that describe levels and styles: that the listed levels are complete, that
 * a style can build on another, and that mistakes are reported with file and line. LevelReader
 * takes lines of text and makes their styles known to LevelStyles, where the tests look them up by
 * name. Mistakes are written to the log and not thrown, so ErrorsOf runs an action and gathers
 * what was logged meanwhile.
 */
using Drossen.Content;

namespace Drossen.Tests;

[Collection("one game at a time")]
public class LevelTextTests : GameFixture
{
    public LevelTextTests() => Contents.Register();

    [Fact]
    public void Each_level_of_the_list_is_there_whole()
    {
        var list = GameData.LevelsListData;
        foreach (string id in list.levelsList)
        {
            Assert.True(Scenes.Exists(id), $"{id} has no level.txt");
            Assert.Equal(id, Read<LevelData>("Levels/" + id).id);
            Assert.Contains(GameData.Locale.levels, level => level.id == id);
            // Exactly one of the two has to hold: a level has stored layouts or a room that stands
            // alone. Neither fails, and so does having both.
            Assert.True(Catalogs.HasLayouts(id) != Rooms.Of(id).Any(room => room.IsAlone), $"{id} has no layouts");
            Assert.Empty(ErrorsOf(Levels.Find(id)!.CheckNames));
        }
        Assert.Empty(ErrorsOf(() => Assert.All(LevelStyles.Names, name => Assert.NotNull(LevelStyles.Find(name)))));
        // A way may only join levels that are in the list.
        Assert.All(list.ways, way => Assert.True(list.levelsList.Contains(way.from) && list.levelsList.Contains(way.to), $"{way.from} leads to {way.to}"));
    }

    [Fact]
    public void A_style_changes_what_it_names_in_another_one()
    {
        // Moor starts as a copy of Marsh and then changes it: "straight" takes the roughness away,
        // "~ bank=2" touches only the bank of the pit, and the % line brings the walls from one to
        // two.
        _ = new LevelReader("Marsh", "level.txt", ["style Marsh rough=.5 bare", ". Earth #102030 .1 .8 spread=0", "~ none depth=4", "fill Water #405060 level=1.5", "style Moor like Marsh straight", "~ bank=2", "% Rock #112233"]);
        var (marsh, moor) = (LevelStyles.Find("Marsh")!, LevelStyles.Find("Moor")!);
        Assert.Equal(new Finish(Pattern.Earth, Color.Parse("#102030"), 0.1f, 0.8f, 0), moor.Floors[0]);
        Assert.Equal((0.5f, 1, 0), (marsh.Roughness, marsh.Walls.Length, marsh.Pits[0].Bank));
        Assert.Equal((null, 2, 2), (moor.Roughness, moor.Walls.Length, moor.Pits[0].Bank));
        // Depth, level and water were given only for Marsh, so a pit line that names the bank
        // alone must keep them.
        Assert.Equal((4, 1.5f, Pattern.Water), (moor.Pits[0].Depth, moor.Pits[0].Level, moor.Pits[0].Surface!.Value.Pattern));
    }

    /// <summary>
    /// A bar stands for a line break, and the mistake is in the last line of each row.
    /// </summary>
    [Theory]
    [InlineData("trim Trim #3A2A1E", "\"trim\" means nothing before the first style")]
    [InlineData("style Swamp like Nothing", "there is no style Nothing")]
    [InlineData("style Swamp like Swamp", "there is no style Swamp")]
    [InlineData("style Industrial", "there are two styles Industrial")]
    [InlineData("closings WallWave WallWafe", "there is no closing WallWafe")]
    [InlineData("view Level0Cellar 1,2,3 0,0,0", "there is no part Level0Cellar")]
    [InlineData("style Swamp|. Mud #3A2A1E", "there is no pattern Mud")]
    [InlineData("style Swamp|. Earth brown", "a colour looks like #566062, not \"brown\"")]
    [InlineData("style Swamp|~ depth=deep", "depth should be a number, not \"deep\"")]
    [InlineData("style Swamp|_ depth=2|~ depth=2 colour=3", "~ has no \"colour\"")]
    public void Whatever_is_wrong_is_told_with_its_line(string text, string error)
    {
        string[] lines = text.Split('|');
        var errors = ErrorsOf(() => Read(lines));
        Assert.Contains($"Swamp/level.txt:{lines.Length}: {error}", errors);
    }

    /// <summary>
    /// Goes through reading, the check of names and the lookup of the style, so that a mistake is
    /// caught at whichever of these steps it is reported. The lookup may find nothing; only the log
    /// counts.
    /// </summary>
    private static void Read(string[] lines)
    {
        new LevelReader("Swamp", "Swamp/level.txt", lines).Level.CheckNames();
        LevelStyles.Find("Swamp");
    }

    /// <summary>
    /// Collects messages of any log level, so a mere warning makes an Assert.Empty on the result
    /// fail too. The listener is taken off again, or later messages would still be added to this
    /// list.
    /// </summary>
    private static List<string> ErrorsOf(Action act)
    {
        List<string> errors = [];
        void Listen(LogLevel level, string message) => errors.Add(message);
        Log.Written += Listen;
        act();
        Log.Written -= Listen;
        return errors;
    }
}
