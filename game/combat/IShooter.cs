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
    /// Warns before it fires, so that its shots count as avoidable: see `Blow.IsHard`.
    bool isAnnounced => false;
}
