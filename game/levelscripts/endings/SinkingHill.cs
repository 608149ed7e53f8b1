/*
 * Animates the hill in two acts that other code starts: Wake opens the lids after a delay, and
 * Sink puts out the lamps while the pupil widens. Both return at once and leave the work to
 * routines.
 */
namespace Drossen;

/// <summary>The hill over the last base: it opens an eye when the view is close enough; then its lamps fail and it sinks.</summary>
public sealed class SinkingHill : Component
{
    private const float
        WAKING_DELAY = 1, WAKING_DURATION = 1.5f, OPEN = 84, FAILING_DURATION = 1.6f, WIDENING_DURATION = 2.4f, WIDEST = 2,
        SINKING_DURATION = 4.6f, DEPTH = 16, BRIGHTEST = 5, GLARE = 4;

    internal readonly List<Renderer> _lamps = [];
    internal readonly List<SceneObject> _lids = [];
    internal SceneObject _top = null!, _pupil = null!, _glare = null!;
    internal Light _shine = null!;

    protected override void OnCreate() => _glare.Active = false;

    public void Wake() => Run(LookUp());
    public void Sink()
    {
        // The two run side by side: the lamps are out after 1.6 seconds, the pupil is wide after
        // 2.4, and only then does the hill go down.
        Run(Fail());
        Run(Burst());
    }

    private IEnumerator<Wait> LookUp()
    {
        yield return Wait.Seconds(WAKING_DELAY);
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "UI/ending-destruction-eye");
        Run(Change.Over(WAKING_DURATION, t =>
        {
            foreach (var lid in _lids)
                lid.Transform.LocalAngles = lid.Transform.LocalAngles with { X = Easing.EaseInOutSine(0, OPEN, t) };
        }));
    }

    private IEnumerator<Wait> Fail()
    {
        foreach (var lamp in _lamps)
        {
            lamp.Enabled = false;
            // Shares the time among the lamps, so 8 of them fail 0.2 seconds apart. An empty list
            // never gets to the division.
            yield return Wait.Seconds(FAILING_DURATION / _lamps.Count);
        }
    }

    private IEnumerator<Wait> Burst()
    {
        yield return Wait.For(Change.Over(WIDENING_DURATION, t => _pupil.Transform.LocalScale = Wide(Easing.EaseInOutSine(1, WIDEST, t))));
        _glare.Active = true;
        var start = _top.Transform.LocalPosition;
        Run(Change.Over(SINKING_DURATION, t =>
        {
            // The square makes a slow start: halfway, the glare is at 1.01 of its final 4.01 and
            // the hill 4 of its 16 units down.
            _glare.Transform.LocalScale = Wide(GLARE * t * t + 0.01f);
            _shine.Intensity = BRIGHTEST * t;
            _top.Transform.LocalPosition = start - new Vector3(0, DEPTH * t * t, 0);
        }));
    }

    private static Vector3 Wide(float scale) => new(scale, 1, scale);
}
