namespace Drossen;

/// Blood on the wall behind who was hit.
public sealed class BloodDecalWall : Component
{
    private const int AUTO_DESTROY_DELAY = 30;

    internal Decal _projector = null!;

    public void Init(Vector3 position, Vector3 normal, Vector3 direction)
    {
        Transform.Position = position + GameData.BLOOD_DECAL_WALL_HEIGHT_FROM_GROUND;
        Transform.Rotation = Angle.Look(-normal);
        _projector.Material = Rng.Pick(GameData.bloodDecalWallMaterial);
        Run(AutoDestroy());
    }

    private IEnumerator<Wait> AutoDestroy()
    {
        yield return Wait.Seconds(AUTO_DESTROY_DELAY);
        MiscPool.Instance.AddToPool(Object);
    }
}
