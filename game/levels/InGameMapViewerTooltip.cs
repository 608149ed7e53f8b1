namespace Drossen;

/// <summary>A short note on the map, fixed to the floor of a part. It keeps its size on the screen.</summary>
public sealed class InGameMapViewerTooltip : Component
{
    private const float BLINK_CURSOR_INTERVAL = 0.3f, TEXT_MIN_WIDTH = 20, MARGIN = 2, ABOVE_FLOOR = 2;      // the marks of doors lie at 1
    private const int MAX_CHARS = 20;

    internal WorldText _text = null!;
    internal SceneObject _bg = null!;
    internal BoxCollider _boxCollider = null!;
    private Vector3 _originalLocalScale;
    private bool _cursorVisible = true;
    private Routine? _blinkCursor;

    public string Label { get; private set; } = "";

    public void Init(Hit hit, Camera map)
    {
        Object.SetParent(hit.Collider.Object);
        Transform.Position = hit.Point + Vector3.UnitY * ABOVE_FLOOR;
        Transform.Rotation = map.Transform.Rotation;
        _originalLocalScale = Transform.LocalScale;
        UpdateZoom(map.FieldOfView);
        _blinkCursor = Run(BlinkCursor());
        Write();
    }

    public void UpdateZoom(float mapFov) => Transform.LocalScale = _originalLocalScale * (mapFov / InGameMapViewer.DEFAULT_FOV);

    public void UpdateLabel(string character)
    {
        if (Label.Length < MAX_CHARS)
            Label += character;
        Write();
    }

    public void Backspace()
    {
        if (Label != "")
            Label = Label[..^1];
        Write();
    }

    public void ConfirmLabel()
    {
        Stop(_blinkCursor);
        _cursorVisible = false;
        Write();
    }

    private IEnumerator<Wait> BlinkCursor()
    {
        while (true)
        {
            yield return Wait.RealSeconds(BLINK_CURSOR_INTERVAL);
            _cursorVisible = !_cursorVisible;
            Write();
        }
    }

    /// <summary>The text begins at the noted point, and its ground is a little wider: who clicks there again finds it.</summary>
    private void Write()
    {
        _text.Text = Label.ToUpperInvariant() + (_cursorVisible ? "¦" : "");
        float width = MathF.Max(_text.Width, TEXT_MIN_WIDTH) + 2 * MARGIN;
        _text.Transform.LocalPosition = new(_text.Width / 2, 0, 0);
        _bg.Transform.LocalPosition = _boxCollider.Center = new(width / 2 - MARGIN, 0, 0);
        _bg.Transform.LocalScale = _bg.Transform.LocalScale with { X = width / 2 };
        _boxCollider.Size = _boxCollider.Size with { X = width };
    }
}
