namespace Drossen;

/// Anything that fires.
public interface IShooter
{
    Transform shootStartPoint { get; }
    /// The heading: 0 points along +z and grows toward +x.
    float angle { get; }
    Vector3 aimingDirection { get; }
    SceneObject Object { get; }
    AudioSource audioSource { get; }
    /// One sees in time that it is about to fire.
    bool isAnnounced => false;
}
