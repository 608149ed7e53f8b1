namespace Drossen;

/// Anything that takes damage. Whoever hurts looks for it on the collider's own object, then on the nearest above.
public interface IKillable
{
    int life { get; }
    SceneObject Object { get; }

    void Take(in Blow blow);

    /// <param name="blast">At its centre; `Fade` tells what is left of it farther out.</param>
    void TakeBlast(in Blow blast, float radius);
}
