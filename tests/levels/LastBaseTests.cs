/*
 * Plays the level with the generators, Level9, from the first inspected generator to the ending,
 * mostly by calling game methods and dispatching events, with no player input. The constructor
 * loads the scene afresh for each test case and keeps its generators, whose order in the list the
 * tests rely on. Time passes only in Run, so what needs frames is checked after it, and what
 * happens at once is checked without it. Level9, GameData and EventManager are static state shared
 * by the tests and the game code.
 */
using Drossen.Content;
using Drossen.Workbench;

namespace Drossen.Tests;

/// <summary>
/// xUnit runs the classes of one collection one after another. They share static game state, so
/// running in parallel they would load scenes over each other.
/// </summary>
[Collection("one game at a time")]
public class LastBaseTests : GameFixture
{
    private readonly List<SSLWGenerator> _generators;

    /// <summary>
    /// The generators can only be gathered once the scene is loaded, and it first gets a second of
    /// frames.
    /// </summary>
    public LastBaseTests()
    {
        Contents.Register();
        LevelStage.Prepare("Level9");
        SaveManager.LoadSaveGameData();
        GameData.GeneratedLevelData = null;
        Scenes.Load("Level9");
        Run(1);
        _generators = Scenes.All<SSLWGenerator>();
    }

    /// <summary>
    /// Steps the game by sixtieths until the time is used up: 1 second is about 60 frames, where
    /// rounding can add one. Zero or less runs none.
    /// </summary>
    private static void Run(float seconds)
    {
        for (; seconds > 0; seconds -= 1 / 60f)
            Loop.Frame(1 / 60f);
    }

    [Fact]
    public void Each_generator_has_a_port_that_is_known_once_it_was_inspected()
    {
        // Generator 2 is inspected twice, yet its port may be listed only once, and the list keeps
        // the order of inspection: 2, then 0.
        foreach (int i in new[] { 2, 0, 2 })
            _generators[i].StartInteracting(default);
        Assert.Equal([_generators[2].PortNumber, _generators[0].PortNumber], Level9.InspectedGeneratorsPortNumbers);
        Assert.Equal(3, _generators.Select(generator => generator.PortNumber).Distinct().Count());
        // A port is two digits said twice, such as 4747.
        Assert.All(_generators, generator => Assert.Matches(@"^(\d\d)\1$", generator.PortNumber));
    }

    [Fact]
    public void A_line_leads_to_each_generator_until_that_one_is_known()
    {
        Run(2);
        // Keeps the lines in the order of the generators, so that the flags below can be compared
        // by place.
        var lines = _generators.ConvertAll(generator => Scenes.All<PowerLine>().Find(line => line._end == generator)!);
        Assert.All(lines, line => Assert.InRange(Vector3.Distance(line.Object.Children[^1].Transform.Position, line.Transform.Position), 0, 9));
        _generators[1].StartInteracting(default);
        Assert.Equal([false, true, false], lines.Select(line => line._isDone));
    }

    [Fact]
    public void Ports_stay_known_and_the_same_for_whoever_comes_after_a_death()
    {
        // Keyed by the name of the root object, because loading the scene again makes new
        // generators and the old references are of no use then.
        var known = _generators.Take(2).ToDictionary(generator => generator.Object.Root.Name, generator => generator.PortNumber);
        foreach (var generator in _generators.Take(2))
            generator.StartInteracting(default);
        // Two of the three generators are enough to complete this objective.
        Assert.Contains("InspectGenerators", GameData.ObjectivesIds);
        Assert.True(Scenes.All<POISymbol>().Find(sign => sign._switchListened == _generators[2])!._symbol.Active);       // the other ending needs it
        SaveManager.SaveGameAfterGameOver();
        SaveManager.LoadSaveGameData();
        Scenes.Load("Level9");
        Run(4);
        Assert.Equal(known.Values, Level9.InspectedGeneratorsPortNumbers);
        var again = Scenes.All<SSLWGenerator>();
        Assert.Equal(3, again.Select(generator => generator.PortNumber).Distinct().Count());
        Assert.All(known, port => Assert.Equal(port.Value, again.Find(generator => generator.Object.Root.Name == port.Key)!.PortNumber));
        Assert.Equal("PowerUpSSLWSystem", Objectives.Next?.id);
    }

    /// <summary>What counts is the power at the end of the countdown.</summary>
    [Theory]
    [InlineData(2, GameData.Ending.REBOOT), InlineData(3, GameData.Ending.DESTRUCTION)]
    public void The_power_decides_the_ending(int ports, GameData.Ending ending)
    {
        int completed = 0, over = 0;
        EventManager.OnObjectiveCompleted.Add(id => completed += id == "PowerUpSSLWSystem" ? 1 : 0);
        EventManager.OnLevelComplete.Add(() => over++);
        // No ending has been chosen at -1, so a value left from before can't pass for the result.
        GameData.SaveGameData.ending = (GameData.Ending)(-1);
        foreach (var generator in _generators)
            Level9.Direct(generator.PortNumber, toSystem: true);
        // Sent twice on purpose: the objective still has to be completed just once.
        EventManager.OnConsoleViewActionSuccess.Dispatch("dirpower", "150");
        EventManager.OnConsoleViewActionSuccess.Dispatch("dirpower", "150");
        // With 2 ports the third generator is taken off again after the objective is completed.
        // With 3, Skip leaves nothing and all stay connected.
        foreach (var generator in _generators.Skip(ports))
            Level9.Direct(generator.PortNumber, toSystem: false);
        EventManager.OnSSLWCountdownEnd.Dispatch();
        Run(0.7f);
        Assert.Equal((1, 1, ending), (completed, over, GameData.SaveGameData.ending));
    }

    [Fact]
    public void Those_whom_he_has_missed_come_nearer_until_he_lets_go()
    {
        var surge = Scenes.First<SSLWSurge>()!;
        var hand = Scenes.First<SSLWFinalSwitch>()!.Transform.Position;
        var distances = new List<float>();
        for (int left = SSLWFinalSwitch.TOT_COUNTDOWN_SECONDS; left > 0; left--)
        {
            surge.Rise(left);
            // Only odd seconds are measured, such as 5, 3 and 1. Min throws if nobody is active,
            // so someone has to be there by the first of them.
            if (left % 2 != 0)
                distances.Add(surge._missed.Where(one => one.IsActive).Min(one => Vector3.Distance(one.Transform.Position, hand)));
        }
        // Equal distances in a row pass; a growing one does not.
        Assert.Equal(distances.OrderDescending(), distances);
        Assert.All(surge._missed, one => Assert.True(one.IsActive));
        surge.Fall();
        Assert.All(surge._missed, one => Assert.False(one.IsActive));
    }
}
