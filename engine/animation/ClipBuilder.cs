namespace Engine;

internal sealed record ClipKey(float Time, Ease Ease, PoseText Pose, List<string> Events);

/// <summary>Turns the keys of a text into a `Clip`.</summary>
internal static class ClipBuilder
{
    /// <summary>With `halves`, the second half is the first one on the other side of the body. A clip that loops ends as it began.</summary>
    internal static Clip Build(string name, float length, bool loops, bool halves, List<ClipKey> keys)
    {
        if (halves)
            keys = [.. keys, .. keys.Select(k => k with { Time = k.Time + length / 2, Pose = k.Pose.Flipped() })];
        if (loops && keys.Count > 0 && keys[^1].Time < length)
            keys = [.. keys, keys[0] with { Time = length, Events = [] }];
        string[] bones = [.. keys.SelectMany(k => k.Pose.Bones.Keys).Distinct()];
        return new(name, length, loops)
        {
            Bones = bones,
            Times = [.. keys.Select(k => k.Time)],
            Eases = [.. keys.Select(k => k.Ease)],
            Keys = [.. keys.SelectMany(k => bones.Select(b => k.Pose.Bones.GetValueOrDefault(b, BonePose.Rest)))],
            Events = [.. keys.SelectMany(k => k.Events.Select(e => (k.Time, e)))],
        };
    }
}
