namespace Drossen;

/// <summary>A circle that grows for a second; what it then encloses blows up.</summary>
public sealed class PlantEnemyAttackArea : Component
{
    private const float EXPLOSION_DELAY = 1, RADIUS = 5;
    private const int DAMAGE = 100;

    /// <summary>Shows the area of the explosion.</summary>
    internal SceneObject _circle = null!;
    private Vector3 _circleScale;

    protected override void OnCreate() => _circleScale = _circle.Transform.LocalScale;

    protected override void OnEnable() => Run(Grow());

    private IEnumerator<Wait> Grow()
    {
        for (float t = 0; t < 1; t += Time.Delta / EXPLOSION_DELAY)
        {
            _circle.Transform.LocalScale = _circleScale * t;
            yield return Wait.Frame;
        }
        Explode();
    }

    private void Explode()
    {
        MiscPool.Instance.GetFromPool<Explosion>("Explosion")?.Init(Transform.Position, Object, DAMAGE, RADIUS, contributeToAccuracy: false);
        MiscPool.Instance.AddToPool(Object);
    }
}
