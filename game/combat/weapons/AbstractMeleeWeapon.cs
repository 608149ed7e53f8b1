namespace Drossen;

/// The values of a melee weapon; `PlayerMelee` swings it.
/// <param name="swingSound">Its name below "Weapons/".</param>
public abstract class AbstractMeleeWeapon(string swingSound) : Component
{
    private WeaponVO _data = null!;

    public string id => GetType().Name;
    public int damageDealt { get; private set; }
    public int hitForce => _data.hitForce;
    public float range => _data.range;
    public float swingDuration => _data.swingDuration;
    public AudioClip? sfx { get; private set; }

    protected override void OnCreate()
    {
        _data = GameData.GetWeaponData(id)!;
        sfx = SfxPool.GetFromPool("Weapons/" + swingSound);
        SetDamage();
        EventManager.OnPlayerStatUpdate.Add((_, _) => SetDamage());
    }

    private void SetDamage() => damageDealt = (int)MathF.Ceiling(_data.damageDealt * PlayerStats.meleeDamageMult);
}
