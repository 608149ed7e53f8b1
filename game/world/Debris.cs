namespace Drossen;

/// A chip that slides along the floor to the next wall. It has no body: in a fight there are hundreds.
public sealed class Debris : LooseBit
{
    private const float MASS = 3, DRAG = 5, SLIDE_DURATION = 1.2f;

    protected override (float Min, float Max) Force => (15, 50);

    protected override IEnumerator<Wait> Fly(Vector3 push)
    {
        Vector3 start = Transform.Position, way = push / (MASS * DRAG);
        if (Physics.Ray(start + Vector3.UnitY, way, way.Length(), Layers.Mask("Environment"), out var wall))
            way = Misc.Normalize(way) * wall.Distance;
        for (float t = 0; t < 1; t += Time.Delta / SLIDE_DURATION)
        {
            Transform.Position = Easing.VectorEaseOutExpo(start, start + way, t);
            yield return Wait.Frame;
        }
        yield return Wait.Seconds(AUTO_DESTROY_DELAY - SLIDE_DURATION);
        MiscPool.Instance.AddToPool(Object);
    }
}
