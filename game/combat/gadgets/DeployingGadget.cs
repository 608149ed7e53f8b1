/*
 * Spends one, takes the object named by `type` from the pool and moves it to `Place`. `OnDeployed`
 * comes last, so that a subclass can hand over the owner to an object that already stands in
 * position.
 */
namespace Drossen;

/// <summary>Each use puts one of a kind into the world.</summary>
public abstract class DeployingGadget(string type, string sound = "Gadgets/auto-turret-deploy") : AbstractGadget
{
    protected virtual Vector3 Place => _owner.Object.Transform.Position;

    public override void Use()
    {
        base.Use();
        if (GadgetsPool.Instance.GetFromPool(type) is not { } deployed)
            return;
        deployed.Transform.Position = Place;
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, sound);
        OnDeployed(deployed);
    }

    protected virtual void OnDeployed(SceneObject deployed) { }
}
