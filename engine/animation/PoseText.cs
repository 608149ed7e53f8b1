namespace Engine;

/// <summary>A pose by bone names: "chest 8,14,6  hips by 0,-.4,0  heart size 1.2  legs* -20".</summary>
internal sealed class PoseText
{
    internal readonly Dictionary<string, BonePose> Bones = [];

    internal void Take(PoseText other, bool isFlipped)
    {
        foreach (var (bone, pose) in other.Bones)
            if (isFlipped)
                Bones[Opposite(bone)] = pose.Mirrored();
            else
                Bones[bone] = pose;
    }

    internal PoseText Flipped()
    {
        var flipped = new PoseText();
        flipped.Take(this, true);
        return flipped;
    }

    /// <summary>Reads what stands behind the name of a bone; a star behind the name means both sides.</summary>
    internal void Read(TextLine line, string bone)
    {
        var pose = BonePose.Rest;
        if (line.IsAtNumber)
            pose.Turn = Angle.Rotation(line.Triple(line.Word(""), bone));
        if (line.Take("by"))
            pose.Shift = line.Triple(line.Word("the way"), "the way");
        if (line.Take("size"))
            pose.Size = line.Number("the size");
        if (!bone.EndsWith('*'))
            Bones[bone] = pose;
        else
        {
            Bones[bone[..^1] + "R"] = pose;
            Bones[bone[..^1] + "L"] = pose.Mirrored();
        }
    }

    internal static string Opposite(string bone) => bone[^1] switch { 'R' => bone[..^1] + "L", 'L' => bone[..^1] + "R", _ => bone };
}
