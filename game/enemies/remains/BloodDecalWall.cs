/*
 * Puts blood on a wall, with a material drawn anew on each Init, and hands it to the pool after
 * AUTO_DESTROY_DELAY seconds.
 */
namespace Drossen;

/// <summary>Blood on the wall behind who was hit.</summary>
public sealed class BloodDecalWall : Component
{
    private const int AUTO_DESTROY_DELAY = 30;
    private static readonly Vector3 HEIGHT_FROM_GROUND = new(0, 1.25f, 0);

    internal Decal _projector = null!;

    public void Init(Vector3 position, Vector3 normal, Vector3 direction)
    {
        Transform.Position = position + HEIGHT_FROM_GROUND;
        // The normal points out of the wall, so the decal is turned to look into it.
        Transform.Rotation = Angle.Look(-normal);
        _projector.Material = Rng.Pick(SharedMaterials.BloodDecalWallMaterial);
        Run(AutoDestroy());
    }

    private IEnumerator<Wait> AutoDestroy()
    {
        yield return Wait.Seconds(AUTO_DESTROY_DELAY);
        MiscPool.Instance.AddToPool(Object);
    }
}
