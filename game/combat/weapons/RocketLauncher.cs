namespace Drossen;

public sealed class RocketLauncher : AbstractWeapon
{
    protected override void Fire()
    {
        Take<Rocket>("Rocket")?.Init(_owner);
        SfxManager.Instance.PlayOneShot(_owner.audioSource, "Weapons/rocket-launcher-shot");
    }
}
