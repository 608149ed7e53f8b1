namespace Drossen.Tests.Engine;

[Collection("one game at a time")]
public class AudioTests : IDisposable
{
    public AudioTests() => Loop.Reset();

    public void Dispose() => Loop.Reset();

    private static AudioSource Source() => new SceneObject("source").Add<AudioSource>();

    private static AudioClip Clip(float seconds) => new("test", new((int)(seconds * 48000), 48000, 1, false));

    private static void Wait(float seconds)
    {
        for (int i = 0; i < MathF.Round(seconds / 0.02f); i++)
            Loop.Frame(0.02f);
    }

    [Fact]
    public void Without_a_device_sounds_last_as_long_as_they_would()
    {
        var source = Source();
        source.PlayOneShot(Clip(1));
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
}
