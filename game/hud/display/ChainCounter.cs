/*
 * Raises a multiplier with each kill and drops it to 1 when the bar runs empty. A kill wakes the
 * object, refills the bar and swells the number; OnFrame drains the bar, and Break resets the
 * count and puts the object to sleep until the next kill.
 */
namespace Drossen;

/// <summary>Counts kills that follow each other within two seconds.</summary>
public sealed class ChainCounter : Component
{
    private const float HIGHLIGHT_SCALE = 3, DECREASE_SPEED = 0.5f, HIGHLIGHT_DURATION = 0.5f;

    internal Image _bar = null!;
    internal Label _value = null!;
    private Routine? _highlight;

    public int Multiplier { get; private set; } = 1;

    protected override void OnCreate()
    {
        Object.Active = false;
        EventManager.OnEnemyKilled.Add(OnEnemyKilled);
        EventManager.OnLevelStart.Add(Break);       // kills by turrets of the last volunteer don't count for the next one
    }

    private void Break()
    {
        Multiplier = 1;
        Object.Active = false;
    }

    private void OnEnemyKilled(SceneObject enemy)
    {
        Object.Active = true;
        // The resting value is 1, so the first kill of a chain already shows "x2".
        Multiplier++;
        _bar.Fill = 1;
        _value.Text = "x" + Multiplier;
        Highlight();
    }

    public void Highlight()
    {
        Stop(_highlight);
        _highlight = Run(SwellAndShrink());
    }

    private IEnumerator<Wait> SwellAndShrink()
    {
        foreach (float end in (float[])[HIGHLIGHT_SCALE, 1])
        {
            // Starts from the present size, so a kill during an earlier swell causes no jump.
            float start = _value.Transform.LocalScale.X;
            yield return Wait.For(Change.Over(HIGHLIGHT_DURATION, t => _value.Transform.LocalScale = new(Easing.EaseOutExpo(start, end, t))));
            _value.Transform.LocalScale = new(end);     // text is only sharp at whole sizes
        }
    }

    protected override void OnFrame()
    {
        // A full bar loses 0.5 a second and so lasts 2 seconds.
        _bar.Fill -= DECREASE_SPEED * Time.Delta;
        if (_bar.Fill <= 0)
            Break();
    }
}
