namespace Drossen;

/// <summary>Rolls to the player and bursts into a cloud that slows him. The cloud does no damage.</summary>
public sealed class Spore : AbstractSelfDestroyingEnemy
{
    private static readonly Vector3 _gasHeight = new(0, 2, 0);

    protected override float AutoExplodeDuration => 0.75f;

    protected override void OnDeath()
    {
        base.OnDeath();
        MiscPool.Instance.GetFromPool<SporeGasExplosion>("SporeGasExplosion")?.Init(Transform.Position + _gasHeight);
        MiscPool.Instance.GetFromPool<GibsPS>("GibsPS")?.Play(Transform.Position + Vector3.UnitY, Vector3.UnitY);
    }
}
