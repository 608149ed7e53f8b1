namespace Drossen;

/// <summary>Fires one of the game's weapons at the enemies that can be seen from somewhere.</summary>
public abstract class ArmedGadget : HuntingGadget
{
    private const float SIGHT_HEIGHT = 3;

    internal Gun _weapon = null!;
    internal ParticleSystem _shootSparks = null!;

    /// <summary>The point from which targets must be visible.</summary>
    protected abstract Vector3 Eye { get; }

    protected override void OnCreate()
    {
        _weapon.OnShoot.Add(_shootSparks.Play);
        _weapon.OnShoot.Add(SpendAmmo);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        _weapon.Init(this, _ammo, isPlayerPrimaryWeapon: false);
    }

    /// <summary>Only walls block the view, so that it also sees an enemy who stands on top of it.</summary>
    protected override bool IsInSight(AbstractEnemy target)
    {
        Vector3 from = Eye with { Y = SIGHT_HEIGHT }, way = target.Transform.Position with { Y = SIGHT_HEIGHT } - from;
        return !Physics.Ray(from, way, way.Length(), Layers.Mask("Environment"), out _);
    }

    protected void HoldTrigger(bool held) => _weapon.HoldTrigger(held);

    protected override void Dismiss()
    {
        HoldTrigger(false);
        base.Dismiss();
    }
}
