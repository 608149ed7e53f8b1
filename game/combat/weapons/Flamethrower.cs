namespace Drossen;

/// <summary>Sets on fire whatever its jet touches.</summary>
public class Flamethrower() : StreamWeapon(0, 0.1f, "Weapons/flamethrower-loop", "Weapons/flamethrower-end")
{
    private FlamethrowerJet _jet = null!;

    /// <summary>How often a victim is burnt after the flames have left it.</summary>
    protected virtual int MaxBurningTimes => 8;
    /// <summary>How soon the air stops the flames.</summary>
    protected virtual float LimitVelocityDrag => 0.075f;

    /// <summary>The jet stays with its owner: whoever burns goes on burning when the weapon is put away.</summary>
    public override void Init(IShooter owner, int ammo, bool isPlayerPrimaryWeapon)
    {
        base.Init(owner, ammo, isPlayerPrimaryWeapon);
        _jet = Object.GetBelow<FlamethrowerJet>(inactive: true) ?? Templates.Create<FlamethrowerJet>("Objects/WeaponsExtra/FlamethrowerJet", Object)!;
        _jet.Init(owner, DamageDealt, MaxBurningTimes, 1 / _data.rateOfFire, LimitVelocityDrag);
    }

    protected override void StartStream() => _jet.StartExecution();
    protected override void StopStream() => _jet.StopExecution();
}
