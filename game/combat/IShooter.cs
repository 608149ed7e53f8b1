namespace Drossen;

/// <summary>Anything that fires.</summary>
public interface IShooter
{
    Transform ShootStartPoint { get; }
    /// <summary>The heading: 0 points along +z and grows toward +x.</summary>
    float Heading { get; }
    Vector3 AimingDirection { get; }
    SceneObject Object { get; }
    AudioSource AudioSource { get; }
    /// <summary>Warns before it fires, so that its shots count as avoidable: see `Blow.IsHard`.</summary>
    bool IsAnnounced => false;
}
