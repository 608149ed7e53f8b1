namespace Drossen.Content;

/// What stands in one place of a part.
internal readonly record struct Thing(Sign Sign, Vector3 Place, float Yaw)
{
    /// Its model, where it is nothing but one.
    internal Model? Model => Sign.IsTemplate ? null : Models.Get(Sign.What);

    /// Whether it stands in the way there.
    internal bool Blocks(Vector3 point)
    {
        if (Sign.Text("solid") == null || Model is not { } model)
            return false;
        var (sin, cos) = Angle.SinCos(Yaw);
        var away = point - Place;
        float x = away.X * cos - away.Z * sin, z = away.X * sin + away.Z * cos;
        var (min, max) = (model.Bounds.Min, model.Bounds.Max);
        return x > min.X && x < max.X && z > min.Z && z < max.Z;
    }
}
