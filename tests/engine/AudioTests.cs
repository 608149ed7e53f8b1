/*
 * Checks sources and mixer without a sound device, then the recipes from which sounds are
 * synthesized and the mumbling made from diary texts. Playback is moved on in two ways: Wait runs
 * game frames, while Hear renders samples straight from the mixer. Clip gives a constant level, so
 * the loudness at work can be read off a single sample. Loop.Reset before and after keeps sources
 * of one test out of the next.
 */
namespace Drossen.Tests.Engine;

[Collection("one game at a time")]
public class AudioTests : IDisposable
{
    private const int RATE = 48000;

    public AudioTests() => Loop.Reset();

    public void Dispose() => Loop.Reset();

    private static AudioSource Source() => new SceneObject("source").Add<AudioSource>();

    /// <summary>A steady tone: each sample is the level.</summary>
    private static AudioClip Clip(float seconds, float level = 0.1f, bool loops = false)
    {
        var sound = new Sound((int)(seconds * RATE), RATE, 1, loops);
        var samples = new float[sound.Frames];
        Array.Fill(samples, level);
        sound.Fill([samples]);
        return new("test", sound);
    }

    private static void Wait(float seconds)
    {
        // Rounding matters because 0.02 has no exact float: 0.12 s should be 6 frames, whatever
        // the division yields.
        for (int i = 0; i < MathF.Round(seconds / 0.02f); i++)
            Loop.Frame(0.02f);
    }

    /// <summary>The left side of what is heard next.</summary>
    private static float[] Hear(float seconds)
    {
        // Left and right samples alternate, hence twice the length here and the even indexes
        // below.
        var stereo = new float[(int)(seconds * RATE) * 2];
        Audio.Mixer.Render(stereo);
        return [.. stereo.Where((_, i) => i % 2 == 0)];
    }

    /// <summary>
    /// Judges the last of 50 ms, which leaves a change of volume a moment to settle.
    /// </summary>
    private static void AssertLast(float level) => Assert.InRange(Hear(0.05f)[^1], level - 0.002f, level + 0.002f);

    [Fact]
    public void Without_a_device_sounds_last_as_long_as_they_would()
    {
        var source = Source();
        source.PlayOneShot(Clip(1));
        // Set after the start, the pitch must still act on the running sound: 1 s at double speed
        // lasts 0.5 s, so it plays at 0.4 s and is over at 0.52 s.
        source.Pitch = 2;
        Wait(0.4f);
        Assert.True(source.IsPlaying);
        Assert.Equal([source], Audio.Sources);
        Wait(0.12f);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_loop_that_is_switched_off_ends_with_its_pass()
    {
        var source = Source();
        (source.Clip, source.Loop) = (Clip(0.5f), true);
        source.Play();
        Wait(0.7f);
        // At 0.7 s the second pass is under way. It ends at 1.0 s, so the source still plays at
        // 0.9 s and is silent at 1.04 s.
        source.Loop = false;
        Wait(0.2f);
        Assert.True(source.IsPlaying);
        Wait(0.14f);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void An_inactive_source_is_silent()
    {
        var source = Source();
        source.PlayOneShot(Clip(1));
        source.Object.Active = false;
        Assert.False(source.IsPlaying);
        source.PlayOneShot(Clip(1));
        Assert.Empty(Audio.Sources);
    }

    [Fact]
    public void Volume_acts_at_once_on_the_clip_and_on_one_shots_with_their_own_factors()
    {
        var source = Source();
        (source.Clip, source.Loop) = (Clip(0.1f, loops: true), true);
        source.Play();
        source.PlayOneShot(Clip(5), 4);
        // The clip gives 0.1 and the one-shot 0.1 * 4, together 0.5; halving the source's volume
        // halves both.
        AssertLast(0.5f);
        source.Volume = 0.5f;
        AssertLast(0.25f);
        source.Volume = 4;
        AssertLast(0.5f);           // a source itself is never louder than 1
        source.Stop();
        AssertLast(0);
    }

    [Fact]
    public void A_loop_in_step_with_another_one_begins_where_that_is()
    {
        var (leader, follower) = (Source(), Source());
        var sound = new Sound(RATE, RATE, 1, loops: true);
        sound.Fill([[.. Enumerable.Range(0, RATE).Select(i => 0.3f * i / RATE)]]);
        (leader.Clip, leader.Loop, follower.Clip, follower.Loop, follower.InStepWith) = (new("ramp", sound), true, new("ramp", sound), true, leader);
        leader.Play();
        float alone = Hear(0.4f)[^1];
        follower.Play();
        // The ramp climbs 0.3 in a second: 0.12 after 0.4 s, 0.15 after 0.5 s. In step the two add
        // up to 0.30, which is 2 * 0.12 + 0.06; a follower starting from zero would give just
        // 0.18.
        Assert.InRange(Hear(0.1f)[^1], 2 * alone + 0.05f, 2 * alone + 0.07f);
    }

    [Fact]
    public void A_loop_closes_without_a_gap_at_any_pitch()
    {
        var source = Source();
        (source.Clip, source.Loop, source.Pitch) = (Clip(0.03f, loops: true), true, 1.37f);
        source.Play();
        // Skips the beginning, so that the range below judges the seams alone. A pass of 1440
        // samples at pitch 1.37 ends between two output samples, where a careless loop would leave
        // a dip.
        Hear(0.05f);
        Assert.All(Hear(0.5f), x => Assert.InRange(x, 0.099f, 0.101f));
    }

    [Fact]
    public void Pitch_shortens_what_is_heard()
    {
        var source = Source();
        source.PlayOneShot(Clip(0.4f));
        source.Pitch = 4;
        // 0.4 s at pitch 4 is 0.1 s, or 4800 samples; half the clip's level separates sound from
        // silence.
        int length = Hear(0.5f).Count(x => x > 0.05f);
        Assert.InRange(length, 0.099f * RATE, 0.101f * RATE);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void A_hundred_explosions_at_once_stay_below_full_scale()
    {
        for (int i = 0; i < 100; i++)
            Source().PlayOneShot(Clip(0.5f, 0.8f), 8);
        Assert.All(Hear(0.6f), x => Assert.InRange(x, -0.99f, 0.99f));
    }

    [Theory]
    [InlineData("== a len=1|nois amp=1", "file, line 2: a: there is no tone, and no sound above, that is called nois.")]
    [InlineData("== a len=1|sine f=1 wobble=3", "file, line 2: a: sine knows no wobble.")]
    [InlineData("== a len=1||sine f=low", "file, line 3: a: \"low\" is no number.")]
    [InlineData("== a|sine f=1", "file, line 1: a: a sound needs a length: len=SECONDS, at most 300.")]
    [InlineData("== a like=b", "file, line 1: a: there is no b above it to be like.")]
    public void A_faulty_recipe_is_refused_with_its_line_and_a_tone_stands_in(string text, string message)
    {
        List<string> said = [];
        void Hear(LogLevel level, string line) => said.Add(line);
        Log.Written += Hear;
        var book = new SoundBook();
        // A sound recipe follows the faulty one to show that reading goes on after a refusal.
        book.Read("file", "", (text + "|== good len=0.5|sine f=300").Split('|'));
        Log.Written -= Hear;
        Assert.Equal([message], said);
        Assert.NotEmpty(book.Find("a")!.Layers);
        Assert.Equal(0.5f, book.Find("good")!.Length);
    }

    [Fact]
    public void What_runs_past_the_end_of_a_loop_is_heard_at_its_start()
    {
        var book = new SoundBook();
        book.Read("file", "", ["== a len=1 loop", "sine f=200 at=0.9 hit=0.01,0.6"]);
        float[] samples = Synth.Render(book.Find("a")!, book)[0];
        // The tone starts 0.1 s before the loop ends, so its tail must wrap round into the first
        // samples, and have died away by the middle.
        Assert.True(samples[..2000].Max() > 0.3f * samples.Max());
        Assert.True(samples[30000..40000].Max() < 0.01f * samples.Max());
    }

    [Fact]
    public void A_diary_keeps_the_rhythm_of_its_text_and_silence_outside_quotes()
    {
        static int Syllables(string text) => Mumbling.Of("x", text, 100).Layers.Count(layer => layer.Tone == Tone.Voice);
        // Nine is the number of vowel groups, the last e of "came" included: 3 + 2 + 1 + 1 + 2.
        // The Japanese line has five characters besides its full stop.
        Assert.Equal(9, Syllables("Nobody came up from below."));
        Assert.Equal(5, Syllables("誰もいない。"));
        Assert.Equal(1, Syllables("A long pause. \"No.\""));
        // 300 lies midway between the two pitches given, so two distinct answers mean that the
        // speakers take turns with different voices.
        Assert.Equal(2, Mumbling.Of("x", "— Да?\n— Нет.", 100, 500).Layers.Where(layer => layer.Tone == Tone.Voice).Select(layer => layer.Frequency.At(0, 1) > 300).Distinct().Count());
    }
}
