namespace Drossen;

/// <summary>Shown for the whole fight, with a mark at each share of life at which a new phase begins.</summary>
public sealed class BossHealthBar : Component
{
    internal Image _foreground = null!;
    internal List<Image> _marks = [];
    /// <summary>Covers the bar while the boss can't be hurt, and shrinks until he can.</summary>
    internal Image _plate = null!;
    internal Label _reason = null!;
    private int _startLife;

    protected override void OnCreate() => Object.Active = false;

    public void Init(int life, SceneObject owner, IReadOnlyList<float>? changes = null)
    {
        _startLife = life;
        for (int i = 0; i < _marks.Count; i++)
        {
            _marks[i].Object.Active = i < changes?.Count;
            _marks[i].Anchor = _marks[i].Anchor with { X = changes?.ElementAtOrDefault(i) ?? 0 };
        }
        UpdateLife(life);
        Shut(0);
        Object.Active = true;
    }

    public void UpdateLife(int life) => _foreground.Transform.LocalScale = _foreground.Transform.LocalScale with { X = (float)life / _startLife };

    /// <param name="left">The share of that time that is left, 1 to 0.</param>
    public void Shut(float left)
    {
        _plate.Object.Active = _reason.Object.Active = left > 0;
        _plate.Transform.LocalScale = _plate.Transform.LocalScale with { X = left };
    }

    public void Remove() => Object.Destroy();
}
