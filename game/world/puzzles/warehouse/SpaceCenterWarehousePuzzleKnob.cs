namespace Drossen;

/// <summary>Turns a ring of marks. The one at the top can be chosen.</summary>
public sealed class SpaceCenterWarehousePuzzleKnob : Component
{
    private const float ROTATION_DURATION = 0.25f;

    /// <summary>In the order of the ring, clockwise.</summary>
    internal List<SpaceCenterWarehousePuzzleIcon> _icons = [];
    internal SceneObject _grip = null!;
    internal float _radius;
    private int _rotationStep;
    private float _currentRotationAngle;
    private Routine? _rotate;

    public readonly GameEvent<int, string> OnKnobConfirm = new();

    public bool Disabled { get; set; }

    private float AnglePortion => 360f / _icons.Count;

    /// <summary>With the first mark at the top.</summary>
    public void Reset()
    {
        Stop(_rotate);
        (_rotationStep, _currentRotationAngle, Disabled) = (0, 0, false);
        PositionIcons();
    }

    private void PositionIcons()
    {
        for (int i = 0; i < _icons.Count; i++)
        {
            var way = Angle.Direction(i * AnglePortion - _currentRotationAngle);
            _icons[i].MoveTo(new Vector2(way.X, way.Z) * _radius);
        }
        _grip.Transform.LocalAngles = new(0, 0, -_currentRotationAngle);
    }

    protected override void OnFrame()
    {
        if (Disabled)
            return;
        if (MenuKeys.Horizontal is not 0 and var step)
            Turn(step);
        if (Input.Pressed("Confirm"))
            Confirm();
    }

    /// <summary>What is pointed at comes to the top and is chosen.</summary>
    public void Click(SpaceCenterWarehousePuzzleIcon icon)
    {
        if (Disabled)
            return;
        int steps = (_icons.IndexOf(icon) - GetCurrentIconInd() + _icons.Count) % _icons.Count;
        if (steps != 0)
            Turn(steps > _icons.Count / 2 ? steps - _icons.Count : steps);
        Confirm();
    }

    /// <summary>A press while it still turns counts too: it turns on from where it is.</summary>
    private void Turn(int steps)
    {
        _rotationStep += steps;
        Stop(_rotate);
        _rotate = Run(Rotate());
    }

    private IEnumerator<Wait> Rotate()
    {
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Ui, "Misc/beep-select", ignoreMinTimePassed: true);
        float start = _currentRotationAngle, end = _rotationStep * AnglePortion;
        return Change.Over(ROTATION_DURATION, t =>
        {
            _currentRotationAngle = Easing.EaseOutExpo(start, end, t);
            PositionIcons();
        }, inRealTime: true);
    }

    public int GetCurrentIconInd() => (_rotationStep % _icons.Count + _icons.Count) % _icons.Count;

    private void Confirm()
    {
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Ui, "Misc/beep-confirm", 0.25f, ignoreMinTimePassed: true);
        int index = GetCurrentIconInd();
        OnKnobConfirm.Dispatch(index, _icons[index].Sign);
    }
}
