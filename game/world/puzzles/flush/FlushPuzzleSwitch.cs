/*
 * One lever of the flush puzzle. FlushPuzzleView gives it a value and a first position through
 * Init and SetStatus; Flip, called by the view's Click or by Confirm while focused, changes the
 * position and tells the view to sum again. OnFrame only lets the drawn lever catch up with On.
 */
namespace Drossen;

/// <summary>A lever that adds its value to the pressure while it is up.</summary>
public sealed class FlushPuzzleSwitch : Component, IFocusable
{
    private const float TILT = 42, SPEED = 14;

    internal Label _labelValue = null!;
    internal Element _selector = null!;
    internal SceneObject _lever = null!, _lamp = null!;
    private float _angle = TILT;

    public readonly GameEvent OnStatusChange = new();

    public bool On { get; private set; }
    public int Value { get; private set; }
    public bool IsFocused { get => _selector.Enabled; set => _selector.Enabled = value; }

    public void Init(int value)
    {
        Value = value;
        _labelValue.Text = $"{value}";
    }

    /// <summary>
    /// Raises no event and makes no sound, so the view can set up its levers without starting a
    /// recount.
    /// </summary>
    public void SetStatus(bool statusOn) => _lamp.Active = On = statusOn;

    public void Flip()
    {
        SetStatus(!On);
        // Dispatched after On has changed, because the view's listener sums the levers by their
        // On.
        OnStatusChange.Dispatch();
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Ui, "Environment/switch-on-off-alt", 0.5f, ignoreMinTimePassed: true);
    }

    protected override void OnFrame()
    {
        if (IsFocused && Input.Pressed("Confirm"))
            Flip();
        // Eases towards -42 when on and 42 when off, by about 23% of the gap in a frame of 1/60
        // second; Math.Min prevents overshooting.
        _angle += ((On ? -TILT : TILT) - _angle) * Math.Min(1, SPEED * Time.RealDelta);
        _lever.Transform.LocalAngles = new(_angle, 0, 0);
    }
}
