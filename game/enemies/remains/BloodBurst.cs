namespace Drossen;

/// <summary>Blood in the air, as dark as on the floor.</summary>
public class BloodBurst : PooledBurst
{
    protected override void OnEnable() => _particles.Tint = Color.White * (SharedMaterials.BloodsplatMaterial.Color.R / SharedMaterials.ORIGINAL_BLOOD.R);
}
