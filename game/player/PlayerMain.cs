namespace Drossen;

public sealed partial class PlayerMain : Component
{
    private static PlayerMain? _instance;

    public static PlayerMain Instance => Single.Of(ref _instance, "Objects/Player0");

    /// Where the player looks, for the camera to lean to.
    public Vector3 sightIncrement { get; private set; }
    public bool usingTurret { get; private set; }
    public int life { get; private set; } = 100;
    public int armor { get; private set; }

    /// For each attempt at a level.
    public void Reset(Vector3 position)
    {
        Object.Active = true;
        Transform.Position = position;
        Transform.Rotation = Quaternion.Identity;
    }
}
