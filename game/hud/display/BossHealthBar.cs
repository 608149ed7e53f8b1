namespace Drossen;

/// Stays on the screen for the whole fight, with a mark wherever that will change.
public sealed class BossHealthBar : Component
{
    internal Image _foreground = null!;
    internal List<Image> _marks = [];
    /// While nothing hurts him.
    internal Color _shutColor;
    private Color _openColor;
    private int _startLife;

    protected override void OnCreate()
    {
        _openColor = _foreground.Color;
        Object.Active = false;
    }

    public void Init(int life, SceneObject owner, IReadOnlyList<float>? changes = null)
    {
        _startLife = life;
        for (int i = 0; i < _marks.Count; i++)
        {
            _marks[i].Object.Active = i < changes?.Count;
            _marks[i].Anchor = _marks[i].Anchor with { X = changes?.ElementAtOrDefault(i) ?? 0 };
        }
        UpdateLife(life);
        Object.Active = true;
    }

    public void UpdateLife(int life) => _foreground.Transform.LocalScale = _foreground.Transform.LocalScale with { X = (float)life / _startLife };

    public void Shut(bool isShut) => _foreground.Color = isShut ? _shutColor : _openColor;

    public void Remove() => Object.Destroy();
}
