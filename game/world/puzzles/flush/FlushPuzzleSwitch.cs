namespace Drossen;

/// A lever that adds its value to the pressure while it is up.
public sealed class FlushPuzzleSwitch : Component, IFocusable
{
    private const float TILT = 42, SPEED = 14;

    internal Label _labelValue = null!;
    internal Element _selector = null!;
    internal SceneObject _lever = null!, _lamp = null!;
    private float _angle = TILT;

    public readonly GameEvent OnStatusChange = new();

    public bool on { get; private set; }
    public int value { get; private set; }
    public bool IsFocused { get => _selector.Enabled; set => _selector.Enabled = value; }

    public void Init(int value)
    {
        this.value = value;
        _labelValue.Text = $"{value}";
    }

    public void SetStatus(bool statusOn) => _lamp.Active = on = statusOn;

    public void Flip()
    {
        SetStatus(!on);
        OnStatusChange.Dispatch();
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.ui, "Environment/switch-on-off-alt", 0.5f, ignoreMinTimePassed: true);
    }

    protected override void OnFrame()
    {
        if (IsFocused && Input.Pressed("Confirm"))
            Flip();
        _angle += ((on ? -TILT : TILT) - _angle) * Math.Min(1, SPEED * Time.RealDelta);
        _lever.Transform.LocalAngles = new(_angle, 0, 0);
    }
}
