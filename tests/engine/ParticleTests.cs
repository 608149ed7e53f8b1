/*
 * Runs particle recipes through the real engine loop and checks what a system reports: playing or
 * not, touching, entered counts and hits. The constructor resets the loop and registers two small
 * recipes under "test", so a test asks for them as "test/burst" or "test/jet". Make hangs a system
 * on a new object, and Run then feeds the loop fixed frames. The last two tests need no loop and
 * read recipe text directly through ParticleReader.
 */
namespace Drossen.Tests.Engine;

/// <summary>
/// Loop, Time and Display are static and shared, and xUnit does not run tests of one collection in
/// parallel.
/// </summary>
[Collection("one game at a time")]
public class ParticleTests : IDisposable
{
    private const float FRAME = 1 / 50f;

    public ParticleTests()
    {
        Loop.Reset();
        ParticleEffect.Add("""
            == burst
            spark count=10 life=0.2
            smoke count=3 at=0.1 life=0.5

            == jet loop time=1
            smoke rate=50 speed=10 life=0.4
            """, "test");
    }

    public void Dispose()
    {
        // Display.Quality is changed by the theory on the watched collider, so it is set back
        // here.
        Display.Quality = 4;
        Loop.Reset();
    }

    private static ParticleSystem Make(string effect)
    {
        var system = new SceneObject("effect").Add<ParticleSystem>();
        system.Effect = effect;
        return system;
    }

    private static void Run(float seconds)
    {
        // Stopping at half a frame absorbs the rounding error of repeated subtraction: 0.1 s gives
        // five frames, not four or six.
        for (; seconds > FRAME / 2; seconds -= FRAME)
            Loop.Frame(FRAME);
    }

    [Fact]
    public void A_burst_lasts_as_long_as_its_particles()
    {
        var burst = Make("test/burst");
        // The layer that ends last decides: smoke starts at 0.1 and lives 0.5, which makes 0.6,
        // while spark is over at 0.2.
        Assert.Equal(0.6f, burst.Duration, 3);
        Assert.False(burst.IsPlaying);
        burst.Play();
        Run(0.5f);
        Assert.True(burst.IsPlaying);
        Run(0.2f);
        Assert.False(burst.IsPlaying);
    }

    [Fact]
    public void A_loop_plays_until_it_is_stopped_and_its_last_particles_have_gone()
    {
        var jet = Make("test/jet");
        jet.Play();
        Run(3);
        jet.Stop();
        // Smoke lives 0.4 s, so particles born just before the stop are still there after 0.3 s
        // and gone after 0.5 s.
        Run(0.3f);
        Assert.True(jet.IsPlaying);
        Run(0.2f);
        Assert.False(jet.IsPlaying);
        jet.Play();
        Run(0.1f);
        jet.Clear();
        Assert.False(jet.IsPlaying);
    }

    [Fact]
    public void Nothing_moves_while_game_time_stands_still()
    {
        var burst = Make("test/burst");
        burst.Play();
        Run(0.1f);
        Time.Scale = 0;
        Run(5);
        Assert.True(burst.IsPlaying);
        // Five seconds at scale 0 did not use up the 0.6 s burst; in real time one second is
        // enough.
        burst.InRealTime = true;
        Run(1);
        Assert.False(burst.IsPlaying);
    }

    /// <summary>However few are drawn: a flame must not burn less on an old machine.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    public void It_counts_what_enters_the_watched_collider_and_knows_what_is_in_it(int quality)
    {
        Display.Quality = quality;
        var player = new SceneObject("player").Add<CapsuleCollider>();
        player.Transform.Position = new(0, 0, 2);
        var jet = Make("test/jet");
        (jet.Watched, jet.Rate) = (player, 100);
        int entered = 0;
        jet.OnEntered += count => entered += count;
        jet.Play();
        Run(1);
        Assert.True(jet.IsTouching);
        // About 100 particles leave in the second, and the latest have not yet arrived. Counting
        // one again in each frame it stays would break the upper bound.
        Assert.InRange(entered, 70, 100);           // each once, though it stays for some frames
        player.Transform.Position = new(0, 0, 50);
        Run(0.1f);
        Assert.False(jet.IsTouching);
    }

    [Fact]
    public void It_tells_of_each_object_hit_once_a_frame_and_only_on_the_layers_asked_for()
    {
        var wall = new SceneObject("wall").Add<BoxCollider>();
        wall.Size = new(10, 10, 1);
        wall.Transform.Position = new(0, 0, 2);
        var jet = Make("test/jet");
        (jet.CollidesWith, jet.Rate) = (1 << Layers.Default, 500);
        List<(long, SceneObject)> hits = [];
        jet.OnHit += hit => hits.Add((Time.Frame, hit));
        jet.Play();
        Run(1);
        // The wall's face is at 1.5, which takes about 0.15 s at speed 10, so some 42 of the 50
        // frames can have a hit. Ten particles leave per frame, so reports per particle would far
        // exceed 50.
        Assert.InRange(hits.Count, 35, 50);
        Assert.Equal(hits.Count, hits.Distinct().Count());
        Assert.All(hits, hit => Assert.Same(wall.Object, hit.Item2));
        hits.Clear();
        wall.Object.Layer = Layers.Interface;
        Run(1);
        Assert.InRange(hits.Count, 0, 1);
    }

    [Fact]
    public void All_recipes_of_the_game_can_be_read()
    {
        foreach (string file in Directory.GetFiles(Path.Combine(Resources.Root, "content", "particles"), "*.txt"))
            Assert.NotEmpty(ParticleReader.Read(File.ReadAllText(file), Path.GetFileNameWithoutExtension(file)));
    }

    [Theory]
    [InlineData("== a\nspark size=2\nspark siz=2", "line 3: a layer has no setting \"siz\"")]
    [InlineData("== a\nspork size=2", "line 2: \"spork\" is none of glow, streak")]
    [InlineData("== a // fine\n\nspark size=big", "line 3: \"big\" is no number")]
    [InlineData("== a\nspark colour=red", "line 2: \"red\" is no colour like #ff8040")]
    [InlineData("spark size=2", "line 1: a layer stands before the first")]
    public void A_faulty_recipe_is_refused_with_its_place(string text, string fault)
    {
        // The second argument is the bare recipe name, from which the message builds its path.
        // Lines count from 1 and blank ones count too, as the third case shows.
        var refusal = Assert.Throws<FormatException>(() => ParticleReader.Read(text, "weapons"));
        Assert.Contains("particles/weapons.txt, " + fault, refusal.Message);
    }
}
