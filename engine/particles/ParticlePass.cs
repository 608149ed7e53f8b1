namespace Engine;

/// Draws all particles of a view into its scene, in one call: blended, depth tested, not written.
internal static class ParticlePass
{
    private static readonly Shader _shader = new("particle.vert", "particle.frag");
    private static readonly GpuBuffer _buffer = new();
    private static readonly VertexArray _layout = new(Describe);

    private static ParticleQuad[] _quads = new ParticleQuad[1024];
    private static int _solid, _shining;

    internal static void Draw(View view)
    {
        if (_solid + _shining == 0)
            return;
        _layout.Bind();
        _buffer.Write<ParticleQuad>(_quads.AsSpan(0, _solid + _shining));
        Gpu.Blend(Blending.Premultiplied);
        Gpu.Depth(test: true, write: false);
        _shader.Use();
        _shader.Set("matrix", view.Matrix);
        Drawing.SetLight(_shader, view);
        _shader.Set("right", view.Right);
        _shader.Set("up", view.Up);
        _shader.Set("pixel", 2 / (new Vector3(view.Matrix.M12, view.Matrix.M22, view.Matrix.M32).Length() * view.Height));
        _shader.Set("noise", Noise.Texture, 0);
        Gpu.DrawSquares(_solid + _shining);
    }

    /// Once a frame, for all views. What gives light lights up the scene.
    internal static void Collect()
    {
        _solid = _shining = 0;
        int count = Rays.Most;
        foreach (var system in Particles.Playing)
            count += system.Alive.Length;
        if (count > _quads.Length)
            _quads = new ParticleQuad[count * 2];
        foreach (var system in Particles.Playing)
            if (!system.Rests)
                foreach (ref readonly var particle in system.Alive)
                    Add(particle, system.Recipe.Layers[particle.Layer], system.Factor);
        Rays.Collect();
        // What hides others comes first, then what only shines: it was filled in from the end.
        _quads.AsSpan(_quads.Length - _shining).CopyTo(_quads.AsSpan(_solid));
    }

    internal static void AddShining(in ParticleQuad quad) => _quads[^++_shining] = quad;

    private static void Add(in Particle p, ParticleLayer layer, Vector4 tint)
    {
        float age = p.Age / p.Life, size = p.Size / 2 * (layer.Grow?[age] ?? 1);
        var colour = layer.Colour[age] * tint;
        if (colour.W <= 0 || size <= 0)
            return;
        if (layer.Kind == ParticleKind.Light)
        {
            Lamps.Flash(p.Position, size * 2, new Vector3(colour.X, colour.Y, colour.Z) * colour.W);
            return;
        }
        ref var quad = ref layer.Cover > 0 ? ref _quads[_solid++] : ref _quads[^++_shining];
        quad.Position = p.Position;
        quad.Size = size;
        quad.Along = Along(p, layer, size);
        quad.Turn = p.Turn;
        quad.Colour = colour;
        quad.Kind = (int)layer.Kind + (layer.Flat ? ParticleQuad.FLAT : 0) + (layer.Lit ? ParticleQuad.LIT : 0);
        (quad.Seed, quad.Age, quad.Cover) = (p.Seed, age, layer.Cover);
    }

    private static Vector3 Along(in Particle p, ParticleLayer layer, float size)
    {
        if (layer.Long == 0 && layer.Trail == 0)
            return default;
        float speed = p.Velocity.Length();
        return speed < 1e-5f ? default : p.Velocity / speed * (size * MathF.Max(layer.Long, 1) + speed * layer.Trail / 2);
    }

    private static void Describe()
    {
        _buffer.Bind();
        for (uint i = 0; i < 4; i++)
            VertexArray.Floats(i, 4, ParticleQuad.FLOATS * 4, (int)i * 16, perInstance: true);
    }
}
