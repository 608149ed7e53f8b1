namespace Drossen;

/// <summary>Adds the sound of the floor to steps.</summary>
public static class Ground
{
    private const float REACH = 4;

    /// <summary>Heard with the step of whoever treads there.</summary>
    public static void Answer(AudioSource source, Vector3 place, float volume = 1, bool ignoreMinTimePassed = false)
    {
        bool isCarried = Physics.Ray(place + Vector3.UnitY, -Vector3.UnitY, REACH, Layers.Mask("FloorRoof"), out var hit);
        if ((isCarried ? hit.Collider.GetAbove<LevelShape>() : Scenes.First<LevelShape>()) is { } shape)       // floors in the ending scenes have no colliders
            SfxManager.Instance.PlayOneShot(source, "Ground/" + Name(shape.GroundAt(place)), volume, ignoreMinTimePassed);
    }

    private static string Name(Pattern pattern) => pattern switch
    {
        Pattern.Plates => "plates",
        Pattern.Grate or Pattern.Lattice => "grating",
        Pattern.Water => "water",
        Pattern.Earth => "leaves",
        Pattern.Sand => "sand",
        Pattern.Ballast => "gravel",
        Pattern.Flesh => "flesh",
        Pattern.Carpet or Pattern.Roof => "carpet",
        Pattern.Boards => "boards",
        _ => "concrete",
    };
}
