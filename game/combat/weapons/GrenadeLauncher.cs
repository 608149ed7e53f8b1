/*
 * Fire puts a grenade at the owner's muzzle, at height 1.5, before initialising it; if Take gives
 * none, only the sound plays.
 */
namespace Drossen;

public sealed class GrenadeLauncher : AbstractWeapon
{
    private const float HEIGHT_FROM_GROUND = 1.5f;

    internal override float BlastRadius => Grenade.EXPLOSION_RADIUS;

    protected override void Fire()
    {
        if (Take<Grenade>("Grenade") is { } grenade)
        {
            grenade.Transform.Position = Walls.Muzzle(_owner, HEIGHT_FROM_GROUND);
            grenade.Init(_owner);
        }
        SfxManager.Instance.PlayOneShot(_owner.AudioSource, "Weapons/grenade-launcher-shot");
    }
}
