/*
 * Reads the weapon's values and swing sound once, and recomputes the damage at each change of the
 * player's stats.
 */
namespace Drossen;

/// <summary>The values of a melee weapon; `PlayerMelee` swings it.</summary>
/// <param name="swingSound">Its name below "Weapons/".</param>
public abstract class AbstractMeleeWeapon(string swingSound) : Component
{
    private WeaponVO _data = null!;

    /// <summary>
    /// The class name is the key into the weapon data, so renaming a subclass changes what OnCreate
    /// looks up.
    /// </summary>
    public string Id => GetType().Name;
    public int DamageDealt { get; private set; }
    public int HitForce => _data.hitForce;
    public float Range => _data.range;
    public float SwingDuration => _data.swingDuration;
    public AudioClip? Sfx { get; private set; }

    protected override void OnCreate()
    {
        _data = GameData.GetWeaponData(Id)!;
        Sfx = SfxPool.GetFromPool("Weapons/" + swingSound);
        SetDamage();
        EventManager.OnPlayerStatUpdate.Add((_, _) => SetDamage());
    }

    /// <summary>
    /// Rounds up: 10 at a multiplier of 1.25 gives 12.5, hence 13.
    /// </summary>
    private void SetDamage() => DamageDealt = (int)MathF.Ceiling(_data.damageDealt * PlayerStats.MeleeDamageMult);
}
