namespace Engine;

/// <summary>Headings in degrees: 0 is +z, 90 is +x.</summary>
public static class Angle
{
    private const float Degrees = 180 / MathF.PI;

    /// <summary>The short way from one heading to the other, -180 to 180.</summary>
    public static float Delta(float from, float to)
    {
        float d = (to - from) % 360;
        return d > 180 ? d - 360 : d < -180 ? d + 360 : d;
    }

    public static float Lerp(float from, float to, float t) => from + Delta(from, to) * Math.Clamp(t, 0, 1);

    /// <summary>Toward `to`, by at most `step` degrees.</summary>
    public static float Toward(float from, float to, float step) => from + Math.Clamp(Delta(from, to), -step, step);

    public static float Of(Vector3 direction) => MathF.Atan2(direction.X, direction.Z) * Degrees;

    public static Vector3 Direction(float yaw)
    {
        var (sin, cos) = SinCos(yaw);
        return new(sin, 0, cos);
    }

    /// <summary>Exact at quarter turns.</summary>
    public static (float Sin, float Cos) SinCos(float degrees)
    {
        float turns = degrees / 90;
        if (turns == MathF.Floor(turns))
            return (((int)turns % 4 + 4) % 4) switch { 0 => (0, 1), 1 => (1, 0), 2 => (0, -1), _ => (-1, 0) };
        return MathF.SinCos(degrees / Degrees);
    }

    /// <summary>About z, then x, then y.</summary>
    public static Quaternion Rotation(Vector3 angles)
    {
        if (angles.X == 0 && angles.Z == 0)
            return About(Vector3.UnitY, angles.Y);
        return About(Vector3.UnitY, angles.Y) * About(Vector3.UnitX, angles.X) * About(Vector3.UnitZ, angles.Z);
    }

    public static Quaternion About(Vector3 axis, float degrees)
    {
        var (sin, cos) = SinCos(degrees % 720 / 2);
        return new(axis * sin, cos);
    }

    /// <summary>The shortest turn from one direction to another.</summary>
    public static Quaternion Between(Vector3 from, Vector3 to)
    {
        (from, to) = (Vector3.Normalize(from), Vector3.Normalize(to));
        float cos = Vector3.Dot(from, to);
        return cos < -0.9999f ? About(Vector3.UnitY, 180) : Quaternion.Normalize(new(Vector3.Cross(from, to), 1 + cos));
    }

    /// <summary>0 to 360 about each axis; quarter turns come back exactly. Where x is a quarter turn, y holds all the turning.</summary>
    public static Vector3 Of(Quaternion q)
    {
        float sinX = Math.Clamp(2 * (q.W * q.X - q.Y * q.Z), -1, 1);
        Vector3 angles;
        if (MathF.Abs(sinX) > 0.99999f)
            angles = new(MathF.CopySign(90, sinX), 2 * MathF.Atan2(q.Y, q.W) * Degrees, 0);
        else
            angles = new(
                MathF.Asin(sinX) * Degrees,
                MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y)) * Degrees,
                MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z)) * Degrees);
        return new(Tidy(angles.X), Tidy(angles.Y), Tidy(angles.Z));
    }

    private static float Tidy(float degrees)
    {
        float quarter = MathF.Round(degrees / 90) * 90;
        if (MathF.Abs(degrees - quarter) < 0.002f)
            degrees = quarter;
        degrees %= 360;
        return degrees < 0 ? degrees + 360 : degrees + 0f;
    }

    /// <summary>Looks along `direction`, upright; none for a zero vector.</summary>
    public static Quaternion Look(Vector3 direction)
    {
        if (direction.LengthSquared() < 1e-10f)
            return Quaternion.Identity;
        float flat = MathF.Sqrt(direction.X * direction.X + direction.Z * direction.Z);
        return Rotation(new(-MathF.Atan2(direction.Y, flat) * Degrees, flat < 1e-5f ? 0 : Of(direction), 0));
    }
}
