namespace Drossen;

/// <summary>Floats above an enemy for a moment after each hit.</summary>
public sealed class HealthBar : Component
{
    private const float AUTO_HIDE_DELAY = 1.5f, Y_OFFSET = 80;

    /// <summary>Hidden until it has found its place.</summary>
    internal Element _container = null!;
    internal Element _foreground = null!;
    private SceneObject? _owner;
    private int _startLife;
    private Routine? _autoHide;

    protected override void OnCreate() => EventManager.OnPreLevelScreenAppear.Add(OnPreLevelScreenAppear);

    /// <param name="life">The full bar.</param>
    public void Init(int life, SceneObject owner)
    {
        _owner = owner;
        _startLife = life;
        UpdateLife(life, show: false);
        _container.Object.Active = false;
        Object.Active = false;
    }

    public void UpdateLife(int life, bool show)
    {
        if (show && GameData.EnemiesHealthBar == 1)
        {
            Object.Active = true;
            Stop(_autoHide);
            _autoHide = Run(AutoHide());
        }
        _foreground.Transform.LocalScale = _foreground.Transform.LocalScale with { X = (float)life / _startLife };
    }

    private IEnumerator<Wait> AutoHide()
    {
        yield return Wait.Seconds(AUTO_HIDE_DELAY);
        Object.Active = false;
    }

    protected override void OnLateFrame()
    {
        if (!IsAlive(_owner))
            return;
        _container.Follow(_owner!.Transform, up: Y_OFFSET);
        _container.Object.Active = true;
    }

    public void Remove()
    {
        Stop(_autoHide);
        _owner = null;
        HealthBarsPool.Instance.AddToPool(this);
    }

    /// <summary>Takes back the bars of enemies that were destroyed together with their level.</summary>
    private void OnPreLevelScreenAppear()
    {
        if (_owner != null && !IsAlive(_owner))
            Remove();
    }
}
