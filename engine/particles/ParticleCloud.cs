/*
 * Keeps the living particles packed at the front of an array rented from the shared pool, with
 * _count as their end. Send adds one at the end, Fly ages and moves them all and fills each gap
 * with the last one, and Watch compares them with a collider. Their order therefore changes, and
 * an index means nothing after Fly. Clear gives the array back.
 */
using System.Buffers;

namespace Engine;

/// <summary>The living particles of one system.</summary>
internal sealed class ParticleCloud(ParticleSystem system)
{
    private const float FLOOR = 0.06f, CLEARANCE = 0.05f;

    private Particle[] _particles = [];
    private int _count;
    /// <summary>
    /// Not readonly: Dice is a struct that changes itself, and a readonly field would roll the same
    /// number from a copy each time.
    /// </summary>
    private Dice _dice = new(Particles.NextSeed());

    internal ReadOnlySpan<Particle> Alive => _particles.AsSpan(0, _count);
    /// <summary>What was hit in this frame, each object once.</summary>
    internal readonly List<SceneObject> Touched = [];

    /// <summary>Others take its space: hundreds of bursts play in a fight, few at a time.</summary>
    internal void Clear()
    {
        // Must be zero before Move, or the living ones wouldn't fit into the empty array.
        _count = 0;
        Move([]);
    }

    private void Move(Particle[] space)
    {
        // Copied before the return, since the pool may hand the old array to somebody else at
        // once. The new space must hold _count particles.
        Alive.CopyTo(space);
        if (_particles.Length > 0)
            ArrayPool<Particle>.Shared.Return(_particles);
        _particles = space;
    }

    /// <summary>How many a burst sends.</summary>
    internal int Draw(Spread count) => (int)MathF.Round(_dice.In(count));

    /// <summary>Sends one that left within the last `seconds`, in which the system has `moved`. Returns how long it lives.</summary>
    internal float Send(int number, float seconds, Vector3 moved)
    {
        var layer = system.Recipe.Layers[number];
        // `ago` is the share of the time since it left, which spreads a frame's particles along
        // the way. With 0.02 seconds and 0.5, it starts half of `moved` back, has flown for 0.01
        // seconds and has that age.
        float life = _dice.In(layer.Life), ago = _dice.Next();
        if (!system.IsSimulated)
            return life;
        var transform = system.Transform;
        float scale = transform.Scale.X;
        var place = layer.Place(ref _dice);
        // The least speed keeps a direction in the velocity even when the recipe's speed is 0.
        var velocity = layer.Direction(place, transform.Rotation, ref _dice) * MathF.Max(_dice.In(system.SpeedOf(layer)) * scale, 1e-3f);
        var position = transform.Position + Vector3.Transform((place + layer.Shift) * scale, transform.Rotation) - moved * ago + velocity * seconds * ago;
        if (layer.Height is { } height)
            position.Y = height;
        // The source's extent or the way already flown can put the start behind a wall, so a ray
        // from the system looks for one.
        if (system.CollidesWith != 0 && Physics.Ray(transform.Position, position - transform.Position, Vector3.Distance(transform.Position, position), system.CollidesWith, out var between))
            position = between.Point + between.Normal * CLEARANCE;      // which it meets first
        // Rent may give more than was asked for, so the array's own length tells when it is full.
        if (_count == _particles.Length)
            Move(ArrayPool<Particle>.Shared.Rent(Math.Max(16, _count * 2)));
        _particles[_count++] = new()
        {
            Position = position,
            Velocity = velocity,
            Age = seconds * ago,
            Life = life,
            Size = _dice.In(system.SizeOf(layer)) * scale,
            Turn = _dice.In(layer.Turn) * MathF.PI / 180,
            Spin = _dice.In(layer.Spin) * MathF.PI / 180,
            Seed = _dice.Next(),
            Layer = (byte)number,
        };
        return life;
    }

    internal void Fly(float seconds, Vector3 moved)
    {
        var layers = system.Recipe.Layers;
        Touched.Clear();
        // Backward, so that the last particle, moved into a dead one's place, has already had its
        // turn in this call.
        for (int i = _count - 1; i >= 0; i--)
        {
            ref var p = ref _particles[i];
            p.Age += seconds;
            if (p.Age >= p.Life)
            {
                p = _particles[--_count];
                continue;
            }
            var layer = layers[p.Layer];
            p.Turn += p.Spin * seconds;
            if (layer.Follow)
                p.Position += moved;
            p.Velocity.Y -= layer.Fall * seconds;
            // Dividing slows without ever reversing, however long the frame: drag 1, speed 10 and
            // 0.1 seconds give 10 / 2 = 5.
            if (layer.Drag is > 0 and var drag)
                p.Velocity /= 1 + drag * p.Velocity.Length() * seconds;
            if (layer.Sway > 0)
                p.Velocity += Sway(p) * layer.Sway * seconds;
            // Before the move, because the ray looks along the way that this step is about to
            // take.
            if (system.CollidesWith != 0 && !p.HasHit)
                Touch(ref p, layer, seconds);
            p.Position += p.Velocity * seconds;
            if (layer.Bounce >= 0 && p.Position.Y < FLOOR)
                Land(ref p, layer.Bounce);
        }
    }

    private static Vector3 Sway(in Particle p)
    {
        // The seed shifts the phase, so that neighbours don't sway together.
        float phase = p.Seed * 50 + p.Age * 3;
        return new(MathF.Sin(phase), MathF.Sin(phase * 0.7f + 2) * 0.5f, MathF.Cos(phase * 1.3f));
    }

    private static void Land(ref Particle p, float bounce)
    {
        p.Position.Y = FLOOR;
        p.Velocity *= new Vector3(bounce, -bounce, bounce);
        // Too slow to rise again, it rests: with bounce 0.5, a fall at 4 rises at 2, but one at
        // 1.5 would rise at 0.75 and stops.
        if (p.Velocity.Y < 1)
            (p.Velocity, p.Spin) = (default, 0);
    }

    /// <summary>A particle slides off the first thing that it meets, and tells of no other.</summary>
    private void Touch(ref Particle p, ParticleLayer layer, float seconds)
    {
        float speed = p.Velocity.Length();
        // The speed test also keeps the division from zero.
        if (speed < 0.1f || !Physics.Ray(p.Position, p.Velocity / speed, speed * seconds + p.Size / 4, system.CollidesWith, out var hit))
            return;
        p.HasHit = true;
        // Bounce 0 takes away just the part into the surface, 1 mirrors it; then half the speed is
        // lost. On a floor without bounce, (4, -2, 0) becomes (2, 0, 0).
        p.Velocity = (p.Velocity - hit.Normal * Vector3.Dot(p.Velocity, hit.Normal) * (1 + MathF.Max(layer.Bounce, 0))) * 0.5f;
        if (!Touched.Contains(hit.Collider.Object))
            Touched.Add(hit.Collider.Object);
    }

    /// <summary>How many have entered the collider since the last look, and whether one is in it.</summary>
    internal (int Entered, bool IsTouching) Watch(Collider collider)
    {
        var body = Capsule.Round(collider);
        var (entered, isTouching) = (0, false);
        foreach (ref var p in _particles.AsSpan(0, _count))
        {
            bool isInside = body.Holds(p.Position, p.Size / 2);
            // Counts only the change from outside to inside; the flag is one per particle, so it
            // serves a single watched collider.
            if (isInside && !p.IsInside)
                entered++;
            p.IsInside = isInside;
            isTouching |= isInside;
        }
        return (entered, isTouching);
    }
}
