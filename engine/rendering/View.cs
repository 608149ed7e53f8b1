namespace Engine;

/// <summary>What one camera sees in this frame; the passes draw by it.</summary>
internal sealed class View
{
    internal Camera Camera { get; private set; } = null!;
    internal Vector3 Eye { get; private set; }
    internal Vector3 Right { get; private set; }
    internal Vector3 Up { get; private set; }
    internal Vector3 Forward { get; private set; }
    internal float Near { get; private set; }
    internal float Far { get; private set; }
    /// <summary>From left-handed game space to the picture.</summary>
    internal Matrix4x4 Matrix { get; private set; }
    internal Frustum Frustum { get; private set; }
    /// <summary>The middle of the picture on the floor, and how much floor is seen to either side of it.</summary>
    internal Vector3 Focus { get; private set; }
    internal float Breadth { get; private set; }

    /// <summary>The scene's light; alpha marks characters. With depth. Halves of floats would save memory, but a processor that draws has to turn each of them into a whole one.</summary>
    internal Target Scene { get; } = new(448, 252, Pixel.Exact, depth: true);
    internal int Width => Scene.Width;
    internal int Height => Scene.Height;

    /// <summary>A block is larger than what sets a coarse plant apart from a fine one.</summary>
    internal bool IsPixelated { get; private set; }
    /// <summary>Other things are coarse too.</summary>
    internal bool IsPlain => IsPixelated && Quality.Now.Plain;

    /// <summary>How far the eye stood off the lattice of blocks, in blocks: the finished picture is moved back by it.</summary>
    internal Vector2 Shift { get; private set; }

    /// <summary>`blocks` across the picture, where it is pixelated. The eye moves from one to the next, or the floor would crawl under them.</summary>
    internal void Look(Camera camera, int? blocks)
    {
        Camera = camera;
        var t = camera.Transform;
        var lag = t.Lag;
        Eye = Vector3.Transform(t.Position, lag);
        (Right, Up, Forward) = (Vector3.TransformNormal(t.Right, lag), Vector3.TransformNormal(t.Up, lag), Vector3.TransformNormal(t.Forward, lag));
        (Near, Far) = (camera.Near, camera.Far);
        Frustum = new(camera);
        float toFloor = Forward.Y < -0.2f ? Eye.Y / -Forward.Y : 50;
        Shift = default;
        IsPixelated = blocks != null;
        if (blocks is { } count)
        {
            float block = 2 * toFloor * camera.Reach.X / count;
            var place = new Vector2(Vector3.Dot(Eye, Right), Vector3.Dot(Eye, Up)) / block;
            Shift = place - new Vector2(MathF.Round(place.X), MathF.Round(place.Y));
            Eye -= (Right * Shift.X + Up * Shift.Y) * block;
        }
        Matrix = Look(Eye, Right, Up, Forward) * Project(camera.Reach, Near, Far);
        Focus = Eye + Forward * toFloor;
        Breadth = toFloor * camera.Reach.X;
    }

    /// <summary>How large one of the picture's points is there, in units.</summary>
    internal float PointAt(Vector3 place) => Vector3.Dot(place - Eye, Forward) * 2 * Camera.Reach.X / Width;

    /// <summary>Game space to what stands before an eye: x right, y up, z away.</summary>
    internal static Matrix4x4 Look(Vector3 eye, Vector3 right, Vector3 up, Vector3 forward) => new(
        right.X, up.X, forward.X, 0,
        right.Y, up.Y, forward.Y, 0,
        right.Z, up.Z, forward.Z, 0,
        -Vector3.Dot(right, eye), -Vector3.Dot(up, eye), -Vector3.Dot(forward, eye), 1);

    /// <summary>`reach` is half of what is seen at depth 1. Depth runs from -1 to 1, as OpenGL has it.</summary>
    internal static Matrix4x4 Project(Vector2 reach, float near, float far) => new(
        1 / reach.X, 0, 0, 0,
        0, 1 / reach.Y, 0, 0,
        0, 0, (far + near) / (far - near), 1,
        0, 0, -2 * far * near / (far - near), 0);

    /// <summary>The same without perspective, for a box of this half size.</summary>
    internal static Matrix4x4 Flat(Vector2 half, float near, float far) => new(
        1 / half.X, 0, 0, 0,
        0, 1 / half.Y, 0, 0,
        0, 0, 2 / (far - near), 0,
        0, 0, -(far + near) / (far - near), 1);
}
