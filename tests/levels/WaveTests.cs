/*
 * Plays waves of enemies on a hand-driven clock and checks when enemies appear and what is
 * announced. Start takes the phases of a test, builds one wave with one spawn point, hangs
 * listeners on the events and triggers it. The test then alternates Run, which lets frames pass,
 * with KillAll or another way of losing enemies. What the listeners hear gathers in _told, while
 * Alive asks the scene anew at every use. Events and scene are shared by the whole process, hence
 * the collection.
 */
namespace Drossen.Tests;

[Collection("one game at a time")]
public class WaveTests : GameFixture
{
    private readonly List<string> _told = [];

    private static void Run(float seconds)
    {
        // A remainder above zero costs one more whole frame, so at least the time asked for is
        // played.
        for (; seconds > 0; seconds -= 1 / 60f)
            Loop.Frame(1 / 60f);
    }

    private void Start(params WavePhaseVO[] phases)
    {
        Templates.Register("Objects/Enemies/Dummy", o => o.Add<Puppet>());
        GameData.LevelData = new() { waves = [new() { id = "siege", phases = [.. phases] }] };
        var wave = new SceneObject("Wave").Add<Wave>();
        wave.Id = "siege";
        wave.DynamicUpdateSpawnPoints([new("Gate")]);
        // The wave gets its first few frames before anyone listens or triggers it.
        Run(0.05f);
        // The count is taken while the event is being told, so _told also shows how many stood at
        // that moment.
        EventManager.OnWaveNinetyPercent.Add(id => _told.Add($"nearly {id} {Alive.Count}"));
        EventManager.OnWaveEnd.Add(id => _told.Add($"end {id}"));
        EventManager.OnWaveTriggered.Dispatch("another");
        EventManager.OnWaveTriggered.Dispatch("siege");
    }

    private static List<Puppet> Alive => Scenes.All<Puppet>();

    private static void KillAll()
    {
        // Switched off first, reported second: a listener called by the report no longer finds the
        // dead one in Alive.
        foreach (var enemy in Alive)
        {
            enemy.Object.Active = false;
            EventManager.OnEnemyKilled.Dispatch(enemy.Object);
        }
    }

    /// <summary>
    /// The second number is how many stand when the end is near: 1 of 10, 3 of 25 (a tenth, rounded
    /// up), and 0 of 1, whose single death brings both messages.
    /// </summary>
    [Theory]
    [InlineData(10, 1)]
    [InlineData(25, 3)]
    [InlineData(1, 0)]
    public void A_wave_tells_when_few_are_left_and_when_none(int amount, int few)
    {
        Start(new WavePhaseVO { enemyTypes = ["Dummy"], amount = amount });
        // No more than 14 may stand at once, so 25 need at least two rounds.
        for (int round = 0; round < 3; round++)
        {
            Run(1);
            Assert.InRange(Alive.Count, 0, 14);
            KillAll();
        }
        Assert.Equal([$"nearly siege {few}", "end siege"], _told);
    }

    [Fact]
    public void A_wave_waits_for_a_place_to_come_from()
    {
        Start(new WavePhaseVO { enemyTypes = ["Dummy"], amount = 2 });
        var wave = Scenes.First<Wave>()!;
        wave.DynamicUpdateSpawnPoints([]);
        EventManager.OnWaveTriggered.Dispatch("siege");
        // Measured and not taken for zero, since the wave was already triggered before it lost its
        // spawn points.
        int before = Alive.Count;
        Run(1);
        Assert.Equal(before, Alive.Count);
        wave.DynamicUpdateSpawnPoints([new("Door")]);
        Run(1);
        Assert.True(Alive.Count > before);
    }

    [Fact]
    public void Who_is_gone_without_a_death_ends_a_wave_too()
    {
        Start(new WavePhaseVO { enemyTypes = ["Dummy"], amount = 2 }, new() { enemyTypes = ["Nobody"], amount = 1 });
        Run(1);
        // The puppets stay active and no frame follows: the event alone has to end the wave,
        // though a second phase named an enemy without a template.
        foreach (var enemy in Alive)
            EventManager.OnEnemyPurged.Dispatch(enemy.Object);
        Assert.Contains("end siege", _told);
        ExpectWarning("Nobody");        // an enemy that doesn't exist is what this phase is about
    }

    /// <summary>Destroyed, or thrown to where nobody can reach it: neither is killed any more.</summary>
    [Fact]
    public void Who_is_lost_keeps_no_wave_from_ending()
    {
        Start(new WavePhaseVO { enemyTypes = ["Dummy"], amount = 2 });
        var gate = Scenes.Find("Gate")!;
        Run(1);
        var two = Alive;
        two[0].Object.Destroy();
        two[1].Transform.Position = new(900, -40, 0);
        Run(4);
        // The destroyed one is written off and the one thrown away is back at the gate, so a
        // single kill is enough to end the wave.
        Assert.Equal(gate.Transform.Position, Assert.Single(Alive).Transform.Position);
        KillAll();
        Assert.Contains("end siege", _told);
    }

    [Fact]
    public void The_big_one_comes_when_all_others_are_dead()
    {
        Templates.Register("Objects/Enemies/Big", o => o.Add<Puppet>());
        // Listed first and without a delay, the big one still has to wait for a phase that begins
        // a second later.
        Start(new WavePhaseVO { enemyTypes = ["Big"], amount = 1, comesLast = true }, new() { enemyTypes = ["Dummy"], amount = 2, startAfterSeconds = 1 });
        Run(2);
        Assert.All(Alive, enemy => Assert.Equal("Dummy", enemy.Object.Name));
        KillAll();
        Run(0.1f);
        Assert.Equal("Big", Assert.Single(Alive).Object.Name);
    }

    [Fact]
    public void Nobody_waits_for_the_next_ones_once_all_are_dead()
    {
        Start(new WavePhaseVO { enemyTypes = ["Dummy"], amount = 1 }, new() { enemyTypes = ["Dummy"], amount = 1, startAfterSeconds = 30 });
        Run(1);
        KillAll();
        Run(0.1f);
        Assert.Single(Alive);
    }

    /// <summary>Whoever kills them too must not be told a second time that the wave is over: another countdown would begin.</summary>
    [Fact]
    public void Those_who_come_afterwards_end_nothing()
    {
        Start(new WavePhaseVO { enemyTypes = ["Dummy"], amount = 1 }, new() { enemyTypes = ["Dummy"], amount = 2, comesAfterwards = true });
        Run(1);
        Assert.Single(Alive);
        for (int round = 0; round < 3; round++)
        {
            KillAll();
            Run(1);
        }
        Assert.Equal("end siege", Assert.Single(_told, told => told.StartsWith("end")));
    }

    [Fact]
    public void Phases_run_side_by_side()
    {
        // The first phase spawns at about 0, 2 and 4 seconds, the second at 3 and 3.5. That makes
        // 1 after 1 second, 2 after 2.5 and 5 after 4.5.
        Start(new WavePhaseVO { enemyTypes = ["Dummy"], amount = 3, spawnFrequence = 2 }, new() { enemyTypes = ["Dummy"], amount = 2, startAfterSeconds = 3, spawnFrequence = 0.5f });
        Run(1);
        Assert.Single(Alive);
        Run(1.5f);
        Assert.Equal(2, Alive.Count);
        Run(2);
        Assert.Equal(5, Alive.Count);
    }
}
