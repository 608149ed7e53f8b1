namespace Engine;

/// <summary>Rotation, shift and size of a bone, relative to the model at rest.</summary>
internal struct BonePose(Quaternion turn, Vector3 shift, float size)
{
    internal static readonly BonePose Rest = new(Quaternion.Identity, default, 1);

    internal Quaternion Turn = turn;
    internal Vector3 Shift = shift;
    internal float Size = size;

    internal static BonePose Lerp(in BonePose a, in BonePose b, float t) =>
        t <= 0 ? a : t >= 1 ? b : new(Quaternion.Lerp(a.Turn, b.Turn, t), Vector3.Lerp(a.Shift, b.Shift, t), a.Size + (b.Size - a.Size) * t);

    /// <summary>Both poses combined, this one first.</summary>
    internal readonly BonePose With(in BonePose other) => new(Turn * other.Turn, Shift + other.Shift, Size * other.Size);

    /// <summary>On the other side of the body.</summary>
    internal readonly BonePose Mirrored() => new(new(Turn.X, -Turn.Y, -Turn.Z, Turn.W), Shift with { X = -Shift.X }, Size);
}
