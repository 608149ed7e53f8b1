namespace Drossen.Content;

/// <summary>One object of a part: what a letter stands for, at one place.</summary>
internal readonly record struct Thing(Meaning Meaning, Vector3 Place, float Yaw)
{
    private const string SEARCHED = "/Lootable";

    /// <summary>Its model, if it is no template.</summary>
    internal Model? Model => Meaning.IsTemplate ? null : Models.Get(Meaning.What);

    /// <summary>The model that is seen, also that of searchable bodies, which are templates.</summary>
    internal Model? Look => Model ?? (Meaning.What.Split(SEARCHED) is [_, var corpse] ? Models.Get(corpse) : null);

    /// <summary>The four corners of the floor that it covers, drawn in by a margin.</summary>
    internal IEnumerable<Vector3> Corners(float margin)
    {
        if (Look is not { } look)
            yield break;
        var (sin, cos) = Angle.SinCos(Yaw);
        float scale = Meaning.Text("scale") is { } text && !text.Contains(',') ? Meaning.Number("scale") : 1;
        Vector3 middle = look.Bounds.Center * scale, half = Vector3.Max(look.Bounds.Size * scale / 2 - new Vector3(margin), default);
        foreach (float x in (float[])[middle.X - half.X, middle.X + half.X])
            foreach (float z in (float[])[middle.Z - half.Z, middle.Z + half.Z])
                yield return Place + new Vector3(x * cos + z * sin, 0, z * cos - x * sin);
    }

    /// <summary>The part of it that blocks the way: the whole model, or the size that `solid=` gives.</summary>
    internal Bounds Body
    {
        get
        {
            var all = Model!.Bounds;
            if (Meaning.Text("solid") is not { Length: > 0 } text)
                return all;
            string[] sizes = text.Split(',');
            float across = Meaning.Line.Parse(sizes[0], "solid") / 2, along = Meaning.Line.Parse(sizes[^1], "solid") / 2;
            return new(new(-across, all.Min.Y, -along), new(across, all.Max.Y, along));
        }
    }

    /// <summary>Whether it stands in the way there.</summary>
    internal bool Blocks(Vector3 point)
    {
        if (Meaning.Text("solid") == null || Model == null)
            return false;
        var (sin, cos) = Angle.SinCos(Yaw);
        var away = point - Place;
        float x = away.X * cos - away.Z * sin, z = away.X * sin + away.Z * cos;
        var (min, max) = Body;
        return x > min.X && x < max.X && z > min.Z && z < max.Z;
    }
}
