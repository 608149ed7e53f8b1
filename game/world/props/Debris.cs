/*
 * Slides a chip by easing alone: Fly works out the whole way once, and OnFrame moves it along
 * until _slid reaches 1.
 */
namespace Drossen;

/// <summary>A chip that slides along the floor to the next wall, without a body.</summary>
public sealed class Debris : LooseBit
{
    private const float MASS = 3, DRAG = 5, SLIDE_DURATION = 1.2f;

    private Vector3 _start, _way;
    private float _slid;

    protected override (float Min, float Max) Force => (15, 50);

    /// <summary>
    /// The way is the push divided by 15, so a push of 30 carries it 2 units. Setting _slid to 0
    /// starts the slide afresh.
    /// </summary>
    protected override void Fly(Vector3 push)
    {
        (_start, _way, _slid) = (Transform.Position, push / (MASS * DRAG), 0);
        // The ray runs one unit above the start; a wall it meets shortens the way to the distance
        // of the hit.
        if (Physics.Ray(_start + Vector3.UnitY, _way, _way.Length(), Layers.Mask("Environment"), out var wall))
            _way = Misc.Normalize(_way) * wall.Distance;
    }

    protected override void OnFrame()
    {
        if (_slid < 1)
            Slide();
        base.OnFrame();
    }

    private void Slide()
    {
        // Capped at 1, so the last step lands on the end of the way and OnFrame then stops sliding
        // it.
        _slid = Math.Min(_slid + Time.Delta / SLIDE_DURATION, 1);
        Transform.Position = Easing.VectorEaseOutExpo(_start, _start + _way, _slid);
    }
}
