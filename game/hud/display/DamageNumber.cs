using System.Globalization;

namespace Drossen;

/// <summary>The damage of several quick hits on one victim as a single number, on the side away from the player. A number for each hit would hide him.</summary>
public sealed class DamageNumber : Component
{
    private const float STAY = 0.5f, AWAY = 115, RISE = 40;

    internal Label _label = null!;
    internal Color _color, _criticalColor;
    private SceneObject? _victim;
    private float _sum, _age, _lastHit;
    private bool _critical;

    public bool Counts(SceneObject victim) => IsActive && _victim == victim;

    public void Begin(SceneObject victim)
    {
        (_victim, _sum, _age, _critical) = (victim, 0, 0, false);
        _label.Color = _color;
        Place();
    }

    public void Add(float damage, bool critical)
    {
        _sum += damage;
        _lastHit = _age;
        _label.Text = _sum < 0.5f ? "" : _sum.ToString("N0", CultureInfo.InvariantCulture);     // no "0" for hits at the edge of an explosion
        if (!critical || _critical)
            return;
        _critical = true;
        _label.Color = _criticalColor;
        EventManager.OnCriticalFloatingNotificationRequest.Dispatch(_victim!);
    }

    protected override void OnLateFrame()
    {
        _age += Time.Delta;
        if (!IsAlive(_victim) || _age >= _lastHit + STAY)
        {
            DamageNumbersPool.Instance.AddToPool(this);
            return;
        }
        Place();
    }

    private void Place()
    {
        var away = Misc.Direction(PlayerMain.Instance.Transform.Position, _victim!.Transform.Position) * AWAY;
        _label.Follow(_victim.Transform, away.X, away.Z + Easing.EaseOutExpo(0, RISE, Math.Min(_age / STAY, 1)));
    }
}
