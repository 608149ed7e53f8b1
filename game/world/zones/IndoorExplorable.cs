/*
 * Swaps the roof's material when the player enters or leaves, then tells its listeners. The roof's
 * own material is kept at creation, before a visit can replace it, so that leaving can restore it.
 */
namespace Drossen;

/// <summary>One looks through its roof while the player is below it.</summary>
public sealed class IndoorExplorable : PlayerZone
{
    internal Renderer _roofMeshRenderer = null!;
    private Material? _defaultRoofMaterial;
    public readonly GameEvent OnEnter = new(), OnExit = new();

    protected override void OnCreate() => _defaultRoofMaterial = _roofMeshRenderer.Material;

    protected override void Enter()
    {
        _roofMeshRenderer.Material = SharedMaterials.TransparentRoofMaterial;
        OnEnter.Dispatch();
    }

    protected override void Exit()
    {
        _roofMeshRenderer.Material = _defaultRoofMaterial;
        OnExit.Dispatch();
    }
}
