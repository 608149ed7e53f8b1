namespace Drossen;

/// Anything that fires.
public interface IShooter
{
    Transform ShootStartPoint { get; }
    /// The heading: 0 points along +z and grows toward +x.
    float Heading { get; }
    Vector3 AimingDirection { get; }
    SceneObject Object { get; }
    AudioSource AudioSource { get; }
    /// Warns before it fires, so that its shots count as avoidable: see `Blow.IsHard`.
    bool IsAnnounced => false;
}
