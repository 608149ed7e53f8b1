/*
 * Throws a pooled set of bodies apart and gives it back after GIBS_DURATION. OnCreate notes where
 * each piece sits, and Init puts the pieces back there before the throw, so the set can be used
 * again.
 */
namespace Drossen;

/// <summary>What it was made of, thrown apart.</summary>
public sealed class BloatedZombiePieces : Component
{
    private const float GIBS_DURATION = 10, SPEED = 15, LIFT = 11, SPIN = 12;

    internal List<Body> _rigidbodies = [];
    private readonly List<Vector3> _startPositions = [];

    protected override void OnCreate()
    {
        // The two lists share their index, so _rigidbodies must be filled before this and not grow
        // later.
        foreach (var body in _rigidbodies)
            _startPositions.Add(body.Transform.LocalPosition);
    }

    public void Init(Vector3 place)
    {
        Transform.Position = place;
        Transform.Yaw = Rng.Range(0, 360);
        for (int i = 0; i < _rigidbodies.Count; i++)
        {
            var body = _rigidbodies[i];
            body.Transform.LocalPosition = _startPositions[i];
            body.Stop();
            body.Wake();
            // Level with the place, so only LIFT sends the piece up: 9 to 18 outward, 7.7 to 13.2
            // upward.
            var away = Misc.Direction(place, body.Transform.Position with { Y = place.Y });
            body.Push(away * (SPEED * Rng.Range(0.6f, 1.2f)) + new Vector3(0, LIFT * Rng.Range(0.7f, 1.2f), 0), Push.Velocity);
            body.Spin(Rng.InSphere * SPIN, Push.Velocity);
        }
        Run(Return());
    }

    private IEnumerator<Wait> Return()
    {
        yield return Wait.Seconds(GIBS_DURATION);
        MiscPool.Instance.AddToPool(Object);
    }
}
