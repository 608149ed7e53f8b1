namespace Drossen;

/// The last base from far above: its lights go out one after the other, then something shines up from below, and it sits down.
public sealed class SinkingHill : Component
{
    private const float FAILING_DURATION = 4.6f, SINKING_DURATION = 6, DEPTH = 22, BRIGHTEST = 9;

    internal List<Renderer> _lamps = [];
    internal Light _shine = null!;
    internal SceneObject _top = null!;
    internal ParticleSystem _dust = null!;

    public void Sink()
    {
        Run(Fail());
        Run(Fall());
    }

    private IEnumerator<Wait> Fail()
    {
        foreach (var lamp in _lamps)
        {
            lamp.Enabled = false;
            yield return Wait.Seconds(FAILING_DURATION / _lamps.Count);
        }
    }

    private IEnumerator<Wait> Fall()
    {
        yield return Wait.Seconds(FAILING_DURATION);
        _dust.Play();
        var start = _top.Transform.LocalPosition;
        yield return Wait.For(Run(Change.Over(SINKING_DURATION, t =>
        {
            _top.Transform.LocalPosition = start - new Vector3(0, DEPTH * t * t, 0);
            _shine.Intensity = BRIGHTEST * t;
        })));
    }
}
