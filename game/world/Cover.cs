/*
 * Slows time to half while the player interacts with the cover, and restores time and material
 * when he stops. StartInteracting and StopInteracting of the base class call the two behaviours in
 * pairs.
 */
namespace Drossen;

/// <summary>Time slows down for as long as the player holds on to it.</summary>
public sealed class Cover : AbstractInteractable
{
    private const float SLOW = 0.5f;

    internal Renderer _meshRenderer = null!;
    private Material? _defaultMaterial;

    protected override void OnCreate()
    {
        base.OnCreate();
        _hint = GameData.Locale.useCoverMessage;
        // Kept before the first use swaps the material, so that it can be put back.
        _defaultMaterial = _meshRenderer.Material;
        // StopInteracting returns at once unless this cover is in use, so other covers don't touch
        // the time scale.
        EventManager.OnInGameOverviewHidden.Add(StopInteracting);       // the key may have been released meanwhile
    }

    protected override void InteractingBehaviour(Vector3 interactionPoint)
    {
        _meshRenderer.Material = SharedMaterials.CoverInUseMaterial;
        TimeManager.Instance.ChangeTimeScale(SLOW);
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "Player/dodge", 0.5f);
        EventManager.OnPlayerCoverRequest.Dispatch(interactionPoint);
    }

    protected override void StopInteractingBehaviour()
    {
        _meshRenderer.Material = _defaultMaterial;
        TimeManager.Instance.ChangeTimeScale(1);
        EventManager.OnPlayerCoverCancel.Dispatch();
    }
}
