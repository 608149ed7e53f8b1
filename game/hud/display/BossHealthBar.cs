namespace Drossen;

/// Stays on the screen for the whole fight.
public sealed class BossHealthBar : Component
{
    internal Image _foreground = null!;
    /// While nothing hurts him.
    internal Color _shutColor;
    private Color _openColor;
    private int _startLife;

    protected override void OnCreate()
    {
        _openColor = _foreground.Color;
        Object.Active = false;
    }

    public void Init(int life, SceneObject owner)
    {
        _startLife = life;
        UpdateLife(life);
        Object.Active = true;
    }

    public void UpdateLife(int life) => _foreground.Transform.LocalScale = _foreground.Transform.LocalScale with { X = (float)life / _startLife };

    public void Shut(bool isShut) => _foreground.Color = isShut ? _shutColor : _openColor;

    public void Remove() => Object.Destroy();
}
