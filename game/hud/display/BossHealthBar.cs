namespace Drossen;

/// Stays on the screen for the whole fight.
public sealed class BossHealthBar : Component
{
    internal Element _foreground = null!;
    private int _startLife;

    protected override void OnCreate() => Object.Active = false;

    public void Init(int life, SceneObject owner)
    {
        _startLife = life;
        UpdateLife(life);
        Object.Active = true;
    }

    public void UpdateLife(int life) => _foreground.Transform.LocalScale = _foreground.Transform.LocalScale with { X = (float)life / _startLife };

    public void Remove() => Object.Destroy();
}
