namespace Engine;

/// <summary>The space that a camera sees.</summary>
internal readonly struct Frustum
{
    private readonly int _layers;
    private readonly Vector3 _eye, _forward, _right, _up;
    private readonly Vector2 _reach, _lean;
    private readonly float _near, _far;

    internal Frustum(Camera camera) : this(camera.Transform, camera.Reach, camera.Near, camera.Far) => _layers = camera.Layers;

    /// <summary>The space that a spot lights up.</summary>
    internal Frustum(Light light) : this(light.Transform, new(light.Reach), 0, light.Range) => _layers = Layers.All;

    private Frustum(Transform t, Vector2 reach, float near, float far)
    {
        _eye = t.Position;
        (_forward, _right, _up) = (t.Forward, t.Right, t.Up);
        (_reach, _near, _far) = (reach, near, far);
        // A side plane leans outward: a ball reaches over it by more than its radius.
        _lean = new(MathF.Sqrt(1 + _reach.X * _reach.X), MathF.Sqrt(1 + _reach.Y * _reach.Y));
    }

    internal bool Sees(int layer) => (_layers >> layer & 1) != 0;

    internal bool Touches(Vector3 middle, float radius)
    {
        var d = middle - _eye;
        float depth = Vector3.Dot(d, _forward);
        return depth + radius > _near && depth - radius < _far
            && MathF.Abs(Vector3.Dot(d, _right)) < depth * _reach.X + radius * _lean.X
            && MathF.Abs(Vector3.Dot(d, _up)) < depth * _reach.Y + radius * _lean.Y;
    }
}
