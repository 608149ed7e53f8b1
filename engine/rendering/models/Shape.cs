using System.Runtime.CompilerServices;

namespace Engine;

internal enum Form { Ell, Cap, Box, Cyl, Tor }

/// <summary>What a shape does: melts into the soft body, cuts it, only paints, or stands for itself.</summary>
internal enum Role { Soft, Cut, Paint, Hard }

/// <summary>One part of a recipe.</summary>
internal sealed record Shape
{
    internal Form Form;
    internal Role Role;
    internal int Bone, Slot, Sides;
    internal Vector3 At;
    /// <summary>The other end of a capsule; half sizes of a box or an ellipsoid; two radii and half the height of a cylinder.</summary>
    internal Vector3 Size;
    /// <summary>Radii of a capsule's ends or of a ring; the bevel of a box.</summary>
    internal float Radius, Radius2;
    /// <summary>How wide the top of a box is, in parts of its bottom.</summary>
    internal Vector2 Taper = Vector2.One;
    internal Quaternion Turn = Quaternion.Identity;
    internal float Blend = 0.15f;
    internal Surface Surface = Surface.Plain;

    private Quaternion _back;
    private bool _isTurned;

    /// <summary>The sphere round it.</summary>
    internal Vector3 Center { get; private set; }
    internal float Reach { get; private set; }

    /// <summary>To be called when all values are set.</summary>
    internal Shape Settle()
    {
        _isTurned = Form != Form.Cap && !Turn.IsIdentity;
        _back = Quaternion.Inverse(Turn);
        Center = Form == Form.Cap ? (At + Size) / 2 : At;
        Reach = Form switch
        {
            Form.Ell => MathF.Max(Size.X, MathF.Max(Size.Y, Size.Z)),
            Form.Cap => (Size - At).Length() / 2 + MathF.Max(Radius, Radius2),
            Form.Box => (Size * new Vector3(MathF.Max(1, Taper.X), 1, MathF.Max(1, Taper.Y))).Length(),
            Form.Cyl => new Vector2(MathF.Max(Size.X, Size.Y), Size.Z).Length(),
            _ => Radius + Radius2,
        };
        return this;
    }

    internal Shape Moved(Vector3 by) => (this with { At = At + by, Size = Form == Form.Cap ? Size + by : Size }).Settle();

    internal Shape Turned(Quaternion turn) => (this with
    {
        At = Vector3.Transform(At, turn),
        Size = Form == Form.Cap ? Vector3.Transform(Size, turn) : Size,
        Turn = turn * Turn,
    }).Settle();

    internal Shape Scaled(float by) => (this with { At = At * by, Size = Size * by, Radius = Radius * by, Radius2 = Radius2 * by, Blend = Blend * by }).Settle();

    /// <summary>On the other side of x = 0.</summary>
    internal Shape Mirrored() => (this with
    {
        At = At with { X = -At.X },
        Size = Form == Form.Cap ? Size with { X = -Size.X } : Size,
        Turn = new(Turn.X, -Turn.Y, -Turn.Z, Turn.W),
    }).Settle();

    /// <summary>The box round it, along the model's axes.</summary>
    internal (Vector3 Min, Vector3 Max) Extent
    {
        get
        {
            if (Form == Form.Cap)
                return (Vector3.Min(At - new Vector3(Radius), Size - new Vector3(Radius2)), Vector3.Max(At + new Vector3(Radius), Size + new Vector3(Radius2)));
            var half = Form switch
            {
                Form.Cyl => new(MathF.Max(Size.X, Size.Y), Size.Z, MathF.Max(Size.X, Size.Y)),
                Form.Tor => new(Radius + Radius2, Radius2, Radius + Radius2),
                _ => Size,
            };
            Vector3 x = Vector3.Transform(new(half.X, 0, 0), Turn), y = Vector3.Transform(new(0, half.Y, 0), Turn), z = Vector3.Transform(new(0, 0, half.Z), Turn);
            half = Vector3.Abs(x) + Vector3.Abs(y) + Vector3.Abs(z);
            return (At - half, At + half);
        }
    }

    internal (Vector3 Min, Vector3 Max) RoundExtent(Matrix4x4 moved)
    {
        var center = Vector3.Transform(Center, moved);
        return (center - new Vector3(Reach), center + new Vector3(Reach));
    }

    internal Vector3 ToModel(Vector3 local) => Center + (_isTurned ? Vector3.Transform(local, Turn) : local);
    internal Vector3 DirectionToModel(Vector3 local) => _isTurned ? Vector3.Transform(local, Turn) : local;

    /// <summary>From the surface, negative inside; a good guess only, farther out. Compiled well at once, as all that is hot here: models are made in the first second.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    internal float Distance(Vector3 p)
    {
        if (Form == Form.Cap)
        {
            Vector3 along = Size - At, from = p - At;
            float h = Math.Clamp(Vector3.Dot(from, along) / MathF.Max(along.LengthSquared(), 1e-6f), 0, 1);
            return (from - along * h).Length() - (Radius + (Radius2 - Radius) * h);
        }
        p -= At;
        if (_isTurned)
            p = Vector3.Transform(p, _back);
        return Form switch { Form.Ell => Ellipsoid(p), Form.Box => Box(p), Form.Cyl => Cylinder(p), _ => Ring(p) };
    }

    private float Ellipsoid(Vector3 p)
    {
        var q = p / Size;
        float near = q.Length(), slope = (q / Size).Length();
        return slope < 1e-6f ? -MathF.Min(Size.X, MathF.Min(Size.Y, Size.Z)) : near * (near - 1) / slope;
    }

    private float Box(Vector3 p)
    {
        var half = Size;
        if (Taper != Vector2.One)
        {
            float up = Math.Clamp(p.Y / Size.Y * 0.5f + 0.5f, 0, 1);
            half *= new Vector3(1 + (Taper.X - 1) * up, 1, 1 + (Taper.Y - 1) * up);
        }
        var q = Vector3.Abs(p) - half + new Vector3(Radius);
        return Vector3.Max(q, Vector3.Zero).Length() + MathF.Min(MathF.Max(q.X, MathF.Max(q.Y, q.Z)), 0) - Radius;
    }

    private float Cylinder(Vector3 p)
    {
        float up = Math.Clamp(p.Y / Size.Z * 0.5f + 0.5f, 0, 1);
        float out_ = MathF.Sqrt(p.X * p.X + p.Z * p.Z) - (Size.X + (Size.Y - Size.X) * up), over = MathF.Abs(p.Y) - Size.Z;
        return MathF.Min(MathF.Max(out_, over), 0) + new Vector2(MathF.Max(out_, 0), MathF.Max(over, 0)).Length();
    }

    private float Ring(Vector3 p)
    {
        float from = MathF.Sqrt(p.X * p.X + p.Z * p.Z) - Radius;
        return MathF.Sqrt(from * from + p.Y * p.Y) - Radius2;
    }
}
