/*
 * Searches the C# sources under game and content for names given as text and compares them with
 * what templates, rooms, animations, key bindings, types and catalogs offer.
 * Every_name_leads_to_something takes a kind and a pattern, Known lists the names that exist for
 * that kind, and END tells a whole name from the beginning of one. The other tests do the same for
 * data: items in crates, ids in levels and the methods that clips call. Tests that look up
 * templates or items call Contents.Register first.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using Drossen.Content;

namespace Drossen.Tests;

/// <summary>Names that code gives as text. Those that it comes upon the robot tells by itself; this finds the rest. Sounds have a test of their own.</summary>
[Collection("one game at a time")]
public class NameTests : GameFixture
{
    /// <summary>Where a name doesn't end here ("Objects/Enemies/" + kind) one must begin like it.</summary>
    private const string END = """(?<end>(?<!/)"(?! \+))?""";

    /// <summary>
    /// Read once, when the class is first used. Lines that are wholly comment are dropped, so that
    /// a name mentioned there isn't taken for one in use; a comment behind code on the same line
    /// stays in.
    /// </summary>
    private static readonly string _code = string.Join('\n', new[] { "game", "content" }
        .SelectMany(folder => Directory.GetFiles(Path.Combine(Resources.Root, folder), "*.cs", SearchOption.AllDirectories))
        .SelectMany(File.ReadLines)
        .Where(line => !line.TrimStart().StartsWith("//")));

    /// <summary>
    /// END is put behind each pattern, so a pattern has to stop right after its name, before the
    /// closing quote. The pooled one refuses a name followed by a slash, which leaves out paths
    /// with a folder. The one for ids looks back over earlier alternatives, so that in id is "a1"
    /// or "b2" both are found.
    /// </summary>
    [Theory]
    [InlineData("template", """(?<!Template\()"(?<name>Objects/[\w/]*)|Single\.Of\(ref \w+, "(?<name>UI/\w+)""")]
    [InlineData("pooled template", """GetFromPool(<\w+>)?\((\w+ \? )?"(?<name>[A-Z]\w*)(?![\w/])""")]
    [InlineData("action", """Input\.\w+\("(?<name>\w+)""")]
    [InlineData("word of an animator", """nimator\??\.(Set|Trigger|GetFlag)\([^",)\n]*"(?<name>\w+)""")]
    [InlineData("text", """(locale\.Text\(|Terminal\.Static\([^"\n]*)"(?<name>\w+)""")]
    [InlineData("thing", """Scenes\.Find\("(?<name>\w+)""")]
    [InlineData("boss", """IsBossAlreadyDefeated\("(?<name>\w+)""")]
    [InlineData("id", """(?<=(\b[iI]d|Id) (==|!=|is) ("\w+" or )*|(HasModifier|gameplayModifiers\.Contains|IsAbilityInExecution|Objectives\.Complete|objectivesIds\.Contains)\()"(?<name>[A-Za-z]\w+)""")]
    public void Every_name_leads_to_something(string kind, string pattern)
    {
        Contents.Register();
        string[] known = [.. Known(kind)];
        var names = Regex.Matches(_code, $"({pattern}){END}").Select(match => (Text: match.Groups["name"].Value, IsWhole: match.Groups["end"].Success)).ToArray();
        // Guards the pattern itself: if it matched nothing, the check below would pass on an empty
        // list.
        Assert.NotEmpty(names);
        Assert.All(names, name => Assert.True(known.Any(one => name.IsWhole ? one == name.Text : one.StartsWith(name.Text)), $"There is no {kind} {name.Text}."));
    }

    [Fact]
    public void Crates_of_rooms_hold_what_exists()
    {
        Contents.Register();
        // The text has the form type:id,type:id. Things without it give null and drop out at
        // OfType. Distinct has to come before the split at the colon, because arrays are compared
        // by reference and would all count as different.
        var items = Rooms.All.SelectMany(room => room.Things).Select(thing => thing.Meaning.Text("items")).OfType<string>().SelectMany(text => text.Split(',')).Distinct().Select(text => text.Split(':')).ToList();
        Assert.All(items, item => Assert.True(new InventoryLootItemVO(Enum.Parse<InventoryLootItemVO.ItemType>(item[0]), item[1], 1).IsKnown, item[1]));
    }

    [Fact]
    public void Levels_hold_what_exists() => Assert.All(GameData.LevelsListData.levelsList, name =>
    {
        Contents.Register();
        var level = Read<LevelData>("Levels/" + name);
        string[] enemies = [.. level.enemiesSpawns.Select(row => row.id), .. level.wallWaves.Select(wave => wave.enemyId), .. level.waves.SelectMany(wave => wave.phases).SelectMany(phase => phase.enemyTypes)];
        string[] between = [.. level.doorVariants, .. level.hollowPassagesVariants, .. level.destructibleWallsVariants];
        // A bare id becomes a template path by its use: enemies lie under Objects/Enemies, doors,
        // hollow passages and destructible walls under Objects/Misc.
        Assert.All(enemies.Select(id => "Objects/Enemies/" + id).Concat(between.Select(id => "Objects/Misc/" + id)), path => Assert.True(Templates.Exists(path), path));
        var loot = level.cratesLoots.Concat(level.secretLoots).ToList();
        loot.ForEach(row => row.ParseType());
        Assert.All(loot, row => Assert.True(row.IsKnown, row.id));
    });

    /// <summary>Clips call methods by their names: one that is renamed, or taken away as unused, would be missed by nobody but the player.</summary>
    [Fact]
    public void Clips_call_what_exists()
    {
        // Instance methods without parameters, private ones too, that the subclasses of Component
        // declare themselves. They go into one set, so a call passes if some component has such a
        // method, not necessarily the one beside the animation.
        var methods = typeof(PlayerMain).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Component)))
            .SelectMany(type => type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            .Where(method => method.GetParameters().Length == 0).Select(method => method.Name).ToHashSet();
        foreach (string name in Animations.Names)
            foreach (var clip in Animations.Get(name).Clips.Values)
                Assert.All(clip.Events, call => Assert.True(methods.Contains(call.Name), $"{name}.{clip.Name} calls {call.Name}, which no component has."));
    }

    /// <summary>
    /// Paths are cut after their last slash for pooled names: Objects/Misc/TestSpark gives
    /// TestSpark. A thing may go by such a name too, or by that of a room or of a thing in one. The
    /// last arm serves the kind "text", but any misspelt kind would land there as well and be
    /// compared with the fields of Locale.
    /// </summary>
    private static IEnumerable<string> Known(string kind) => kind switch
    {
        "template" => Templates.Paths,
        "pooled template" => Templates.Paths.Select(path => path[(path.LastIndexOf('/') + 1)..]),
        "thing" => [.. Known("pooled template"), .. Rooms.All.Select(room => room.Name), .. Rooms.All.SelectMany(room => room.Things).Select(thing => thing.Meaning.Text("name") ?? "")],
        "action" => DefaultKeys.ALL.Select(binding => binding.Action),
        "word of an animator" => Animations.Names.SelectMany(name => Animations.Get(name).Words),
        "boss" => typeof(AbstractBoss).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(AbstractBoss))).Select(type => type.Name),
        "id" => GameData.Locale.levels.SelectMany(level => level.objectives).Select(objective => objective.id).Concat(Records.SelectMany(catalog => catalog).Select(record => record.id)),
        _ => typeof(Locale).GetFields().Select(field => field.Name),
    };
}
