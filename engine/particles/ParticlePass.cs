namespace Engine;

/// <summary>Draws all particles of a view into its scene, in one call for each group of kinds: blended, depth tested, not written.</summary>
internal static class ParticlePass
{
    /// <summary>The first kind of each group, by what they cost. One shader for all kinds would take every branch at every point, where a processor draws; one for each kind takes long to make.</summary>
    private static readonly ParticleKind[] _groups = [ParticleKind.Glow, ParticleKind.Smoke, ParticleKind.Drop, ParticleKind.Cone, ParticleKind.Light];
    private static readonly int _groupCount = _groups.Length - 1;
    private static readonly Shader[] _shaders = [.. _groups.Zip(_groups.Skip(1), (first, next) => new Shader("particle.vert", "particle.frag", $"FIRST {(int)first}", $"LAST {(int)next - 1}"))];
    private static readonly GpuBuffer _buffer = new();
    private static readonly VertexArray _layout = new(Describe);

    private const int USUAL = 4096;

    private static ParticleQuad[] _quads = new ParticleQuad[USUAL], _sorted = new ParticleQuad[USUAL];
    private static int _solid, _shining;
    /// <summary>Where each group of what hides others ends among the sorted ones, then each group of what only shines.</summary>
    private static readonly int[] _ends = new int[_groupCount * 2];
    private static Quality? _warm;

    internal static void Draw(View view)
    {
        int count = _solid + _shining;
        if (count == 0 && _warm == Quality.Now)
            return;
        _layout.Bind();
        _sorted[count] = default;       // nothing is seen of it
        _buffer.Write<ParticleQuad>(_sorted.AsSpan(0, count + 1));
        Gpu.Blend(Blending.Premultiplied);
        Gpu.Depth(test: true, write: false);
        for (int i = 0, start = 0; i < _ends.Length; start = _ends[i++])
            if (_ends[i] > start)
                Draw(view, _shaders[i % _groupCount], start, _ends[i] - start);
        if (_warm == Quality.Now)
            return;
        // Drivers finish a shader when it first draws: the first shot would be felt.
        foreach (var shader in _shaders)
            Draw(view, shader, count, 1);
        _warm = Quality.Now;
    }

    private static void Draw(View view, Shader shader, int start, int count)
    {
        shader.Use();
        shader.Set("matrix", view.Matrix);
        Drawing.SetLight(shader, view);
        shader.Set("right", view.Right);
        shader.Set("up", view.Up);
        shader.Set("pixel", 2 / (new Vector3(view.Matrix.M12, view.Matrix.M22, view.Matrix.M32).Length() * view.Height));
        shader.Set("noise", Noise.Texture, 0);
        for (uint row = 0; row < ParticleQuad.ROWS; row++)
            VertexArray.Move(row, 4, ParticleQuad.SIZE, start * ParticleQuad.SIZE + (int)row * 16);
        Gpu.DrawSquares(count);
    }

    /// <summary>Once a frame, for all views. What gives light lights up the scene.</summary>
    internal static void Collect()
    {
        _solid = _shining = 0;
        int count = Rays.Most;
        foreach (var system in Particles.Playing)
            count += system.Alive.Length;
        if (count >= _quads.Length)
            (_quads, _sorted) = (new ParticleQuad[count * 2], new ParticleQuad[count * 2]);
        foreach (var system in Particles.Playing)
            if (!system.Rests)
                foreach (ref readonly var particle in system.Alive)
                    Add(particle, system.Recipe.Layers[particle.Layer], system.Factor);
        Rays.Collect();
        Sort();
    }

    /// <summary>What hides others comes first, then what only shines: it was filled in from the end.</summary>
    private static void Sort()
    {
        ReadOnlySpan<ParticleQuad> solid = _quads.AsSpan(0, _solid), shining = _quads.AsSpan(_quads.Length - _shining);
        Array.Clear(_ends);
        Count(solid, 0);
        Count(shining, _groupCount);
        for (int i = 0, sum = 0; i < _ends.Length; i++)
            (_ends[i], sum) = (sum, sum + _ends[i]);
        Place(solid, 0);
        Place(shining, _groupCount);
    }

    private static void Count(ReadOnlySpan<ParticleQuad> quads, int first)
    {
        foreach (ref readonly var quad in quads)
            _ends[first + GroupOf(quad)]++;
    }

    private static int GroupOf(in ParticleQuad quad)
    {
        int group = 0;
        while (quad.Look >= _groups[group + 1])
            group++;
        return group;
    }

    /// <summary>Each group's end grows from its start.</summary>
    private static void Place(ReadOnlySpan<ParticleQuad> quads, int first)
    {
        foreach (ref readonly var quad in quads)
            _sorted[_ends[first + GroupOf(quad)]++] = quad;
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
        for (uint row = 0; row < ParticleQuad.ROWS; row++)
            VertexArray.Floats(row, 4, ParticleQuad.SIZE, (int)row * 16, perInstance: true);
    }
}
