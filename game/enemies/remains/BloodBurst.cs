namespace Drossen;

/// Blood in the air, as dark as on the floor.
public class BloodBurst : PooledBurst
{
    protected override void OnEnable() => _particles.Tint = Color.White * (SharedMaterials.BloodsplatMaterial.Color.R / SharedMaterials.ORIGINAL_BLOOD.R);
}
